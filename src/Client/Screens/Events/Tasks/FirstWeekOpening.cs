using Gloamfield.Client.Screens.Hub;

namespace Gloamfield.Client.Screens.Events;

/// <summary>
/// The first week and the welcome gifts begin with the first call after the battle that opened them. This makes sure that there is
/// one, so that their entries don't wait for whatever the player does next.
/// </summary>
public sealed class FirstWeekOpening : IMainOpening
{
    private static GlobalComponent Global => ClientEntry.Global;

    public void OnMainOpened(UIMain main) => main.Stage.Begin(async () =>
    {
        if (Global.NewbieInfo.BeginTime == 0 && Global.OpenFuncList.Contains(Function.NoviceSignIn))
            await Global.PrcGetTaskInfo();
        await Global.CheckSevenDayChallengeData();
        Global.RefreshFuncUnlock(Function.NoviceSignIn);
        Global.RefreshFuncUnlock(Function.SevenDays);
    });
}
