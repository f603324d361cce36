/*
 * Runs the whole game on a stage opened on a temporary folder and times its screens, an upgrade
 * and its idle steps. The constructor launches the game, waits for the main screen and gives the
 * player goods, so the measurements can rely on a rich account. They share that one running game,
 * and ShowMainScreenAlone brings it back to a known state before each. Waiting for the game goes
 * through RunUntil, which keeps the steps from outrunning real time.
 */
using System.Diagnostics;
using Gloamfield.Client;
using Gloamfield.Client.Screens.Growth;
using Gloamfield.Client.Screens.Hub;
using Gloamfield.Engine;
using Gloamfield.Engine.Time;
using Gloamfield.Shared.Schema.Protocol;
using static Gloamfield.Client.State.GlobalComponent;
using PrefabUI = Gloamfield.Client.Util.Const.Path.PrefabUI;

namespace Gloamfield.Bench;

/// <summary>The game around the battle, against its own server, for a player with every function open and a thousand pieces.</summary>
public sealed class HubBench : IDisposable
{
    private const int Pieces = 1000;
    private const int Tries = 5;

    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("gloamfield-bench-");
    private readonly Stage _stage;

    public HubBench()
    {
        var log = new Log();
        log.WriteToConsole();
        _stage = GameStage.Create(log, seed: 1);
        GameStage.Open(_stage, _folder.FullName);
        GameStage.Launch(new LaunchOptions(null, ["--GM", "--OpenSys", "--SkipGuide"]));
        RunUntil(static () => Global.IsInitGame);
        Global.beginPlot = true;
        // The main procedure can be current while the loading view still covers it, so both are
        // waited for.
        RunUntil(static () => ClientEntry.Procedure.CurrentProcedure is ProcedureMain && !ProcedureLoadingView.Instance.IsVisible());

        int[] kinds =
        [
            .. Utils.Table.LoadAll<DREquipment>().Select(static row => row.Id),
            .. Utils.Table.LoadAll<DRAccessory>().Select(static row => row.Id),
        ];
        var random = new Random(1);
        // The draw may take a kind several times, so CountBy folds the repeats into amounts: an id
        // drawn three times is asked for once, with 3. The fixed seed draws the same pieces for
        // the same tables.
        Give(C_SMsg.rpc_add_equip, random.GetItems(kinds, Pieces).CountBy(static id => id));
        var drawings = Utils.Table.LoadAll<DRItem>().Where(static item => item.Type == (int)TableDefine.ItemType.EquipmentDrawing);
        var means = drawings.Select(static item => item.Id).Append(ItemIds.Gold);
        Give(C_SMsg.rpc_add_money, means.ToDictionary(static id => id, static _ => 10_000_000));
        Global.WaitShowFuncList.Clear();
        ShowMainScreenAlone();
    }

    private static GlobalComponent Global => ClientEntry.Global;

    /// <summary>The slowest of the pages and of the screens that open without a parameter, each as the median of its openings.</summary>
    public (string Name, double Milliseconds) SlowestOpening()
    {
        var registered = new UISystemRegist();
        var screens = registered.Names.Where(name => registered.ParameterOf(name) == null && IsOfHub(name))
            .Select(name => (Name: Path.GetFileName(name), Milliseconds: Measure(() => Utils.UI.OpenUI(name))));
        // None and Count only bound the enum and are no pages, so both are left out.
        var pages = Enum.GetValues<UIMain.PageType>().Where(static page => page is > UIMain.PageType.None and < UIMain.PageType.Count)
            .Select(page => (Name: $"{page}Page", Milliseconds: Measure(() => UIMain.Jump(page))));
        // Here Measure itself opens the main screen, so the action has nothing to do.
        var main = (Name: nameof(UIMain), Milliseconds: Measure(static () => { }, withMainScreen: true));
        // The two queries are lazy: the main screen has been measured by now, while the other
        // screens and then the pages are opened only as MaxBy walks through them, once each.
        return screens.Concat(pages).Append(main).MaxBy(static opening => opening.Milliseconds);
    }

    /// <summary>From the click that raises a piece to the step that shows its new level, at sixty steps a second.</summary>
    public double CallMilliseconds()
    {
        // The piece with the highest MaxLevel leaves the most room for the twenty upgrades below.
        // Only its uid is kept, and Level looks the piece up anew at each call, so a replaced
        // object in the list does no harm.
        var piece = Global.EquipList.MaxBy(static piece => piece.Table.MaxLevel)!.uid;
        int Level() => Global.EquipList.First(owned => owned.uid == piece).Level;
        var clock = Global.RpcServerInfo(false); // the steps so far ran ahead of it: the game reads everything anew, and better now
        RunUntil(() => clock.IsCompleted);
        ShowMainScreenAlone();
        Utils.UI.OpenUI(PrefabUI.UIEquipInfor, new Utils.UIParameter.UIEquipInfor
        {
            model = Global.EquipList.First(owned => owned.uid == piece),
            Type = TableDefine.EquipOnClickType.Wear,
        });
        var button = ((UIEquipInfor)Utils.UI.FindUI(PrefabUI.UIEquipInfor)!).upgradeBtn;
        return Median.Of([.. Enumerable.Range(0, 4 * Tries).Select(_ =>
        {
            // A second of game time lets the last upgrade settle before the level is read and the
            // button's place is looked up again.
            _stage.Run(seconds: 1);
            var before = Level();
            _stage.Input.Mouse.MoveTo(button.Rect.WorldArea.Center);
            _stage.Input.Mouse.Press();
            // A step between press and release, so that the game sees the button held before it
            // sees it let go.
            _stage.Step();
            _stage.Input.Mouse.Release();
            // Started after the release and handed to RunUntil, so that the pace of the steps
            // counts from the click. The first step follows at once, and no pause is added after
            // the step that shows the new level.
            var watch = Stopwatch.StartNew();
            RunUntil(() => Level() > before, watch);
            return watch.Elapsed.TotalMilliseconds;
        })]);
    }

    public double IdleBytesPerStep()
    {
        const int steps = 1200;
        ShowMainScreenAlone();
        // Ten seconds for what the opening set going, so that it is not counted as idle cost.
        _stage.Run(seconds: 10);
        var before = GC.GetAllocatedBytesForCurrentThread();
        _stage.Run(steps * Clock.Step);
        return (double)(GC.GetAllocatedBytesForCurrentThread() - before) / steps;
    }

    public void Dispose()
    {
        // Fetched before the stage goes, because it is still needed afterwards: the folder is
        // deleted only once the server has stopped using it.
        var server = ClientEntry.LocalServer;
        _stage.Dispose();
        server.Stopped.Wait();
        _folder.Delete(recursive: true);
    }

    /// <summary>Title, story and the battle's own screens have a scene of their own.</summary>
    private static bool IsOfHub(string screen)
    {
        if (screen is PrefabUI.UIMenu or PrefabUI.UIMain or PrefabUI.UIBeginingPlot or PrefabUI.UIGuide)
            return false;
        var name = Path.GetFileName(screen);
        // Looks for a client type with the screen's short name in a namespace that contains
        // ".Battle", such as Gloamfield.Client.Battles.View. The name is compared first, so
        // Namespace is read only for types that match.
        return !typeof(UIMain).Assembly.GetTypes().Any(type => type.Name == name && type.Namespace!.Contains(".Battle"));
    }

    /// <summary>
    /// Each try starts from the main screen alone, and that preparation is outside the watch. The
    /// time covers the opening and one step, so work that a screen leaves to its first step counts
    /// too.
    /// </summary>
    private double Measure(Action open, bool withMainScreen = false) => Median.Of([.. Enumerable.Range(0, Tries).Select(_ =>
    {
        ShowMainScreenAlone();
        if (withMainScreen)
            Utils.UI.CloseAll();
        var watch = Stopwatch.StartNew();
        if (withMainScreen)
            Utils.UI.OpenUI(PrefabUI.UIMain);
        open();
        _stage.Step();
        return watch.Elapsed.TotalMilliseconds;
    })]);

    private void ShowMainScreenAlone()
    {
        Utils.UI.CloseAll();
        Utils.UI.OpenUI(PrefabUI.UIMain);
        // Pop-ups can follow one another, and each look closes one at most. All ten looks are made
        // even if nothing is found, so that a late one is met as well.
        for (var looks = 0; looks < 10; looks++)
        {
            RunUntil(static () => !Global._connection!.Client!.IsBusy);
            _stage.Run(seconds: 0.3f);
            if (ClientEntry.UIDisplay.GetTopActiveUI() is { } popUp and not UIMain)
                popUp.CloseSelf();
        }
    }

    private void Give(Call<Dictionary<int, long>, Nothing> call, IEnumerable<KeyValuePair<int, int>> goods)
    {
        // The amounts are widened to long for the call. A refusal throws, because figures for a
        // player without the goods would mean something else.
        var giving = Global.Tell(call, goods.ToDictionary(static good => good.Key, static good => (long)good.Value));
        RunUntil(() => giving.IsCompleted);
        if (!giving.Result)
            throw new InvalidOperationException($"{call} was refused");
    }

    /// <summary>Steps at the pace of the window.</summary>
    private void RunUntil(Func<bool> isDone, Stopwatch? watch = null)
    {
        // A watch passed in may already be running; pace and time limit then count from its start.
        watch ??= Stopwatch.StartNew();
        for (var steps = 1; !isDone(); steps++)
        {
            if (watch.Elapsed > TimeSpan.FromMinutes(1))
                throw new TimeoutException("The game does not get on");
            _stage.Step();
            // Sleeps until the step is due: after step 3, due at 50 ms, with 30 ms gone it sleeps
            // 20. When late it sleeps 0 and catches up.
            if (!isDone())
                Thread.Sleep(TimeSpan.FromSeconds(Math.Max(steps * Clock.Step - watch.Elapsed.TotalSeconds, 0)));
        }
    }
}
