using Gloamfield.Client.Screens.Hub;

namespace Gloamfield.Client.Framework;

/// <summary>The title, until the player has entered the game.</summary>
public sealed class ProcedureMenu : LogicProcedureBase
{
    /// <summary>The title says when.</summary>
    protected internal override bool EndsLoading => false;

    protected internal override void OnEnter()
    {
        base.OnEnter();
        // What the story and the main screen stand on comes first; the pages of the others hold whatever later scenes show.
        ClientEntry.Stage!.Pictures.ReadAhead("places/", "backgrounds/meadow", "backgrounds/night", "icons/");
        ChannelLogic.SendAnalyticsEvent(AnalyticsEvent.load_menu);
        if (StandaloneGame.Instance!.Standalone)
            UIMenu.EnterFight();
        else
            OpenOwnScreen(Const.Path.PrefabUI.UIMenu);
    }
}
