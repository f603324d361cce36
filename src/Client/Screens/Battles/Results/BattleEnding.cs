/*
 * Turns the two settlement events into screens: a settled battle opens the victory or defeat page,
 * a failed settlement asks the player whether to leave or restart.
 */
using Gloamfield.Client.Battles;

namespace Gloamfield.Client.Screens.Battles.Results;

/// <summary>The part of the HUD that shows what became of the battle's settlement.</summary>
public sealed class BattleEnding : Component
{
    protected override void OnWoken()
    {
        // Each subscription is handed over together with its removal, so the two must name the
        // same handler.
        this.Listen(() => GlobalComponent.BattleSettled += ShowResult, () => GlobalComponent.BattleSettled -= ShowResult);
        this.Listen(() => GlobalComponent.BattleResultFaild += AskWhatNow, () => GlobalComponent.BattleResultFaild -= AskWhatNow);
    }

    private static void ShowResult(bool isVictory)
    {
        Utils.UI.DeleteUI(Const.Path.PrefabUI.UIMessageBox); // a failure that was mended meanwhile
        Utils.UI.OpenUI(isVictory ? Const.Path.PrefabUI.UILevelVictory : Const.Path.PrefabUI.UILevelFail);
    }

    private static void AskWhatNow()
    {
        var front = ClientEntry.initController.Front;
        front.Ask("BattleError_desc", "BattleError_1", Leave, "BattleError_2", front.Restart);
    }

    private static void Leave()
    {
        Utils.Sound.ResumeWeaponSound();
        // Reached only after settling has failed, hence the return without a settlement.
        Battle.Instance.ReturnMainScene(settlement: false);
    }
}
