using Gloamfield.Client.Screens.Hub;

namespace Gloamfield.Client.State;

/// <summary>How the player is shown his progress: the buttons of functions, and the ceremonies for what is new.</summary>
public sealed partial class GlobalComponent
{
    /// <summary>The gates that exist, by their function.</summary>
    public Dictionary<Function, List<CheckFuncOpen>> FuncObj { get; } = [];

    /// <summary>Where a function's icon flies when it opens. The button may be gone by now.</summary>
    public Dictionary<Function, Transform> FuncTransformMap { get; } = [];

    public void RegisterFunction(Function function, Transform entry) => FuncTransformMap[function] = entry;

    /// <summary>An event has begun or ended: its gates look again.</summary>
    /// <param name="index">Only the gate of this number, from 1.</param>
    public void RefreshFuncUnlock(Function function, int index = 0)
    {
        var gates = FuncObj.GetValueOrDefault(function, []);
        foreach (var gate in index < 1 ? [.. gates] : gates.Skip(index - 1).Take(1).ToList())
            gate.FuncUpdate();
    }

    /// <summary>Announces the functions that have opened, one after another.</summary>
    public void CheckNewFuncOpen()
    {
        if (Utils.UI.IsOpen(Const.Path.PrefabUI.UINewFuncUnlock))
            return; // it asks for the next one itself
        var row = PopWaitFunction();
        if (row?.Id == (int)Function.Review)
        {
            SetFuncComplete(row.Id);
            var build = StandaloneGame.Instance!;
            if (build.platfrom != StandaloneGame.PlatformType.IOS && build.StorePageUrl != "") // on iOS the store asks by itself
            {
                UIMain.Current?.HoldOffers();
                Utils.UI.OpenUI(Const.Path.PrefabUI.UIPositiveGuidance);
            }
            else
            {
                CheckNewFuncOpen();
            }
        }
        else if (row != null)
        {
            var announcement = new Utils.UIParameter.UINewFuncUnlock { function = row, callBack = CheckNewFuncOpen };
            Utils.UI.OpenUI(Const.Path.PrefabUI.UINewFuncUnlock, announcement);
        }
    }

    /// <summary>Congratulates the player on the levels that he has not been shown yet.</summary>
    public void OpenLevelUp()
    {
        if (!UIPlayerLevelUp.IsDue)
            return;
        if (UIMain.Current is { } main)
            main.PushOpenUI(UIMain.PopUI.LevUp);
        else
            Utils.UI.OpenUI(Const.Path.PrefabUI.UIPlayerLevelUp, new Utils.UIParameter.UIPlayerLevelUp { checkOpenFunc = true });
    }

    private static void RefreshMainScreen() => UIMain.Current?.MarkStale();

    /// <summary>The main screen shows a new level when it opens; here it is open already.</summary>
    private static void PresentNewLevel() => UIMain.Current?.PushOpenUI(UIMain.PopUI.NewChapter);
}
