using Gloamfield.Client.Battles;
using Gloamfield.Engine.Text;

namespace Gloamfield.Client.Screens.Hub;

/// <summary>Goes with the hero until his first level-up, and tells him to pick up gems.</summary>
public sealed class BattleGuide2 : GameComponent
{
    public const int Id = Client.Battles.Actors.Hero.GemHint;

    public WorldText hint = null!;

    protected override void OnStarted()
    {
        hint.Text = Utils.Text.GetLanguageText("Guide_Gems");
        var battle = Battle.Instance;
        this.Listen(() => battle.OnHeroLvUpEvent += OnHeroLvUp, () => battle.OnHeroLvUpEvent -= OnHeroLvUp);
    }

    private void OnHeroLvUp()
    {
        ClientEntry.Guide.GuideComplete(Id);
        Object.Destroy();
    }
}
