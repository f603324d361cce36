/*
 * Fills in the hero, the pet and the hero's level, then hands over to the base class, which starts
 * the entrance of the parts and rewards.
 */
namespace Gloamfield.Client.Screens.Battles.Results;

/// <summary>The level is won.</summary>
public sealed class UILevelVictory : UILevelResult
{
    public Figure hero = null!;
    public Figure pet = null!;
    public Label heroLevelLabel = null!;

    protected override AnalyticsPageAtt Page => AnalyticsPage.Victory;

    protected override void PlayOpenSound() => Utils.Sound.PlaySound(Audio.AudioIDType.BattleVictory);

    protected override void OnInitDisplay()
    {
        hero.ShowOwnHero();
        if (ClientEntry.Global.GetPetBattle() is { } own && ClientEntry.Global.GetPetGuise(own) is { } guise)
            pet.ShowPet(guise.Icon);
        // With no hero under control the label reads 1.
        heroLevelLabel.SetNumber(Gloamfield.Client.Battles.Battle.Instance.controlHero?.Level ?? 1);
        base.OnInitDisplay();
    }
}
