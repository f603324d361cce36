/*
 * Fills itself from the hero's table row in its parameter, puts the weapon that the player wears
 * now into his hand, and closes on a click on the background.
 */
namespace Gloamfield.Client.Screens.Growth;

/// <summary>Welcomes a hero whom the player has just unlocked.</summary>
public sealed class UINewHero : UIDisplay<Utils.UIParameter.UINewHero>
{
    public Figure hero = null!;
    public Label heroName = null!;
    public Label desc = null!;

    protected internal override bool WaitsItsTurn => true;

    protected internal override void OnClickBackGround() => CloseSelf();

    protected override void PlayOpenSound() => Utils.Sound.PlaySound(Audio.AudioIDType.HeroLevUp);

    protected internal override void OnRefreshView()
    {
        var row = DisplayData.table;
        // With no weapon worn, null is passed for it.
        hero.ShowHero(row.Model, ClientEntry.Global.GetWearPartEquipData(EquipPart.Weapon)?.Table);
        heroName.SetText(row.Name);
        desc.SetText(row.Desc);
    }
}
