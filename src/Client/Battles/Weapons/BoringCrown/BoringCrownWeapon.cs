/*
 * Each emission starts a volley with the level's crown count and interval, and Shoot then launches
 * the crowns one at a time.
 */
namespace Gloamfield.Client.Battles.Weapons.BoringCrown;

/// <summary>Sends crowns that drill through everybody and turn back at walls.</summary>
public sealed class BoringCrownWeapon : BaseWeapon
{
    private const float FasterBy = 1.3f;

    public BoringCrownData data = null!;

    public override WeaponType GetWeaponType() => WeaponType.BoringCrown;

    protected override void GetData()
    {
        InitBaseData(data);
        Amount = data.Amount[Level];
    }

    protected override void SpecialEffect1() => speedModify = FasterBy;

    protected override void Emitter() => StartVolley(Amount, data.Interval[Level]);

    /// <summary>
    /// The direction passed in is overwritten by the out argument before Launch reads it; a null
    /// result launches nothing.
    /// </summary>
    protected override void Shoot(int index, Vector2 towards) => LaunchAtAnybody<BoringCrown>(out towards)?.Launch(this, towards);
}
