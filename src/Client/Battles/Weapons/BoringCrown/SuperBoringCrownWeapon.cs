/*
 * Keeps at most `_maxCount` crowns out: an emission adds one while the list has room, and the list
 * holds them until unequipping returns them to the pool. GetData sets up the crowns already out
 * again, so that they follow the weapon's new values.
 */
namespace Gloamfield.Client.Battles.Weapons.BoringCrown;

/// <summary>One crown that hunts by itself for the rest of the battle, or two.</summary>
public sealed class SuperBoringCrownWeapon : BaseWeapon
{
    private const float FasterBy = 1.3f;

    public SuperBoringCrownData data = null!;

    private readonly List<SuperBoringCrown> _crowns = [];
    private int _maxCount = 1;

    public float RotationSpeed => data.RotationSpeed[Level];

    public override WeaponType GetWeaponType() => WeaponType.SuperBoringCrown;

    protected override void GetData()
    {
        InitBaseData(data);
        foreach (var crown in _crowns)
            crown.InitSuperBoringCrown(this);
    }

    protected override void SpecialEffect1() => speedModify = FasterBy;

    protected override void SpecialEffect2() => _maxCount = 2;

    protected override void Emitter()
    {
        // The count comes first, so a full list launches nothing. A failed launch isn't counted,
        // and a later emission tries again.
        if (_crowns.Count >= _maxCount || Launch<SuperBoringCrown>(ResName, TF.Position) is not { } crown)
            return;
        PlayMultipleEmitSound();
        crown.InitSuperBoringCrown(this);
        _crowns.Add(crown);
    }

    protected override void ProcessUnEquip()
    {
        foreach (var crown in _crowns)
            BattleEntityPool.Release(crown);
        _crowns.Clear();
    }
}
