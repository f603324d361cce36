/*
 * Lists the working weapons of hero and pet with each one's share of their summed damage, worked
 * out anew on each refresh.
 */
using Gloamfield.Client.Battles;
using Gloamfield.Client.Battles.Weapons;

namespace Gloamfield.Client.Screens.Battles.Hud;

/// <summary>Which weapon has done how much of the damage in this battle.</summary>
public sealed class UIDamageMeters : UIDisplay
{
    public List<DamageRateItem> items = null!;

    protected internal override void OnClickBackGround() => CloseSelf();

    protected internal override void OnRefreshView()
    {
        var battle = Battle.IsValid() ? Battle.Instance : null;
        List<BaseWeapon> weapons =
        [
            .. battle?.controlHero?.weaponControl.GetVaildNormalWeapons() ?? [],
            .. battle?.pet?.weaponControl.GetVaildNormalWeapons() ?? [],
        ];
        foreach (var weapon in weapons)
            Utils.Debugger.Log($"{weapon.ID} - {weapon.TableData.Name}  -> {weapon.TotalDamage}");
        // Summed as float, so the division below keeps its fraction: 300 and 100 give 0.75 and
        // 0.25.
        var total = weapons.Sum(static weapon => (float)weapon.TotalDamage);
        for (var i = 0; i < items.Count; i++)
        {
            // Rows beyond the weapons get null and 0. Weapons beyond the rows still count in the
            // total but are not shown.
            var weapon = weapons.ElementAtOrDefault(i);
            items[i].SetData(weapon?.TableData, weapon != null && total > 0 ? weapon.TotalDamage / total : 0);
        }
    }
}
