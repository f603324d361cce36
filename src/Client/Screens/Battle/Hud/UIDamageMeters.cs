/*
 * Lists the weapons of the hero, then those of the pet, each with its share of their summed damage
 * as of the last refresh.
 */
using Gloamfield.Client.Battle.Weapons;
using Gloamfield.Client.Ui;

namespace Gloamfield.Client.Screens.Battle.Hud;

using Battle = Gloamfield.Client.Battle.Battle;

/// <summary>Which weapon has done how much of the damage in this battle.</summary>
public sealed class UIDamageMeters : UIDisplay
{
    public List<DamageRateItem> items = null!;

    protected internal override void OnClickBackGround() => CloseSelf();

    protected internal override void OnRefreshView()
    {
        List<BaseWeapon> weapons = Battle.IsValid()
            ? [.. Battle.Instance.controlHero?.weaponControl.GetVaildNormalWeapons() ?? [], .. Battle.Instance.pet?.weaponControl.GetVaildNormalWeapons() ?? []]
            : [];
        // Damage of 300 and 100 gives shares of 0.75 and 0.25. While nothing has been dealt the
        // share is 0, which avoids dividing by zero.
        var total = weapons.Sum(static weapon => (float)weapon.TotalDamage);
        for (var i = 0; i < items.Count; i++)
            items[i].SetData(i < weapons.Count ? weapons[i].TableData : null, i < weapons.Count && total > 0 ? weapons[i].TotalDamage / total : 0);
    }
}
