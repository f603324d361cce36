using Gloamfield.Client.Util;
using Gloamfield.Shared.Tables;

namespace Gloamfield.Client.Framework;

/// <summary>The title, until the player has entered the game.</summary>
public sealed class ProcedureMenu : LogicProcedureBase
{
    protected internal override void OnEnter()
    {
        base.OnEnter();
        ClientEntry.Stage!.Pictures.ReadAhead("icons/", "heroes/", "monsters/"); // their pages hold whatever later scenes show
        var game = StandaloneGame.Instance!;
        if (!game.Standalone)
        {
            Utils.UI.OpenUI(Const.Path.PrefabUI.UIMenu);
            return;
        }

        if (Utils.Table.Load<DRLevel>(game.StandaloneLevelID) is { } level)
            Utils.Game.EnterLevel(level);
        else
            Utils.Debugger.LogError($"There is no level {game.StandaloneLevelID}");
    }
}
