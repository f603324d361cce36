using Gloamfield.Client.Battles.Weapons;

namespace Gloamfield.Client.Battles.Actors;

// The hero's weapons, as the battle sees them.
public sealed partial class Hero
{
    /// <summary>Shows the main weapon's cool-down.</summary>
    public void UpdateAction(float time, float cooldown) => ActionBar?.ShowCooldown(time, cooldown);

    /// <summary>Takes a main weapon in hand.</summary>
    public void Equip(int weaponId)
    {
        InitAnimation(weaponId);
        weaponControl.EquipWeapon(weaponId, UpdateAction);
    }

    public int GetWeaponLevel(int weaponId) => weaponControl.GetWeaponLevel(weaponId);

    public bool PickWeapon(DRWeapon row) => weaponControl.AddPickWeapon(row);

    public bool GM_AddWeapon(int weaponId) => weaponControl.UpdateWeapon(Utils.Table.Load<DRWeapon>(weaponId), countLimit: false);

    /// <summary>A tester has changed a slot: each weapon looks up its own.</summary>
    public void UpdateEquipWeaponSlotState()
    {
        var slot = 0;
        foreach (var weapon in weaponControl.equWeapons)
        {
            if (weapon.IsEquip)
                weapon.UpdateGMData(slot++);
        }
    }

    /// <summary>How many evolved weapons the hero has.</summary>
    public int SuperWeaponCount() => weaponControl.equWeapons.Count(static weapon => weapon.GroupType == WeaponGroupType.Super);

    public override void PlayHeroAttackAnim() => heroAnim.Play(HeroAction.Atk);

    /// <summary>Holds a weapon as its row says.</summary>
    public void InitAnimation(int weaponId)
    {
        if (Utils.Table.Load<DRWeapon>(weaponId) is { } row)
            heroAnim.InitAnimation(row.Animation, row.SkeletalSlot, row.SlotSkin);
    }

    protected override void Moving(Vector2 velocity)
    {
        heroAnim.SetMoveState(velocity != Vector2.Zero);
        heroAnim.Play(heroAnim.isMove ? HeroAction.Move : HeroAction.Idle);
    }
}
