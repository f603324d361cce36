/*
 * Describes how to bring each of these screens into a state worth looking at: the prefab, its
 * parameter, the levels passed, the time to wait and the steps before or after it opens.
 */
using Gloamfield.Client.Screens.Hub;
using Gloamfield.Client.Tests.Ui;
using static Gloamfield.Client.Util.Const.Path;

namespace Gloamfield.Client.Tests.Hub;

/// <summary>Story and tutorial, chapters and their chests, the patrol and the settings.</summary>
internal sealed class MenuSamples : IScreenSamples
{
    /// <summary>
    /// The parameters are given as functions because they can only be made late: those for UIGuide
    /// look up controls on UIMain.Current, which must be open by then. Steps under Then call Get
    /// for the sample's own screen, so they need it opened first. Labels such as "locked" and "due"
    /// tell samples of one prefab apart.
    /// </summary>
    public IEnumerable<ScreenSample> All =>
    [
        new(PrefabUI.UIBeginingPlot, () => null, After: 2) { Passed = 0 },
        new(PrefabUI.UIBeginingPlot, () => null, "told", After: 15) { Passed = 0 },
        new(PrefabUI.UIGuide, () => Step(201, UIMain.Current!.FindButton("ShopBtn")!.Object), After: 4.5f) { Passed = 1 }, // says most
        new(PrefabUI.UIGuide, () => Step(151, UIMain.Current!.Object.GetBelow<ChapterTrack>()!.Object), "wide", After: 4.5f) { Passed = 1 },
        new(PrefabUI.UIChapter, () => null) { Passed = 2 },
        new(PrefabUI.UIChapterBox, () => null, "locked") { Passed = 0 },
        new(PrefabUI.UIChapterBox, () => null, "due") { Passed = 2, Prepare = game => game.Wait(game.Global.RpcLevelBox(0)) },
        new(PrefabUI.UIPatrol, () => null, After: 2.9f) { Passed = 8, Prepare = game => game.MoveClock(TimeSpan.FromHours(9)) },
        new(PrefabUI.UIPatrol, () => null, "quick") { Passed = 8, Then = game => game.Get<UIPatrol>().OpenFast() },
        new(PrefabUI.UISetup, () => null) { Passed = 0 },
        new(PrefabUI.UISetup, () => null, "code") { Passed = 0, Then = game => game.Get<UISetup>().RedeemCode.Show() },
        new(PrefabUI.UISetup, () => null, "languages") { Passed = 0, Then = game => game.Click(game.Get<UISetup>().LanguageDrop) },
        new(PrefabUI.UIPlayerInfo, () => null, "rename") { Passed = 0, Then = game => game.Get<UIPlayerInfo>().OnClickChangeBtn() },
        new(PrefabUI.UIFollowUs, () => null) { Passed = 0 },
    ];

    /// <summary>
    /// Pairs a row of the guide table with the control it is shown on. An unknown id gives null and
    /// fails here.
    /// </summary>
    private static Utils.UIParameter.UIGuide Step(int id, SceneObject control) =>
        new() { step = new(Utils.Table.Load<DRGuide>(id)!, control) };
}
