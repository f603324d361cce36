/*
 * Fires volleys of Amount rockets. Each is aimed by LaunchAtAnybody, then set up with this weapon,
 * from which it reads Distance and ExplodeRange.
 */
namespace Gloamfield.Client.Battles.Weapons.Rocket;

/// <summary>Fires rockets at anybody in view.</summary>
public class RocketWeapon : BaseWeapon
{
    public RocketData data = null!;

    /// <summary>The diameter of an explosion.</summary>
    public float ExplodeRange => data.DmgRange[Level];

    public override WeaponType GetWeaponType() => WeaponType.Rocket;

    protected override void GetData()
    {
        InitBaseData(data);
        Amount = data.Amount[Level] + EffectAmount;
        Distance = data.FlyDis[Level];
    }

    protected override void SpecialEffect1() => cooldownModify = 1;

    protected override void Emitter() => StartVolley(Amount, data.Intervals[Level]);

    /// <summary>
    /// The direction passed in is overwritten by the launch; a null launch skips the set-up.
    /// </summary>
    protected override void Shoot(int index, Vector2 towards) => LaunchAtAnybody<Rocket>(out towards)?.InitRocket(this, towards);
}
