/*
 * Supplies the title, the notice, the main screen and its ceremonies as samples to be shown. Each
 * sample carries a function that brings the global state into shape and returns the parameter for
 * the screen; After serves those that need a preparation but no parameter, and Opened builds the
 * parameter for an unlocked function.
 */
using Gloamfield.Client.Screens.Hub;
using Gloamfield.Client.Tests.Ui;
using static Gloamfield.Client.Util.Const.Path;
using Parameter = Gloamfield.Client.Util.Utils.UIParameter;

namespace Gloamfield.Client.Tests.Hub;

/// <summary>The title, the main screen and their ceremonies.</summary>
internal sealed class HubScreenSamples : IScreenSamples
{
    /// <summary>
    /// In a raw literal the \n stays as two characters, and only the reading of the JSON turns it
    /// into a line break.
    /// </summary>
    private const string Announcement =
        """
        {"all": {"Version": [1, 99], "Type": 1, "CN": "欢迎！\n南瓜醒了。",
                 "EN": "Welcome to the field!\nThe pumpkins are up early this year, and they have brought their friends."}}
        """;

    public IEnumerable<ScreenSample> All =>
    [
        new(PrefabUI.UIMenu, () => After(() => StandaloneGame.Instance!.Standalone = true)) // or it would enter by itself
        {
            Passed = 0, Then = _ => UIMain.Current!.CloseSelf(), WayOut = "play",
        },
        new(PrefabUI.UINotice, () => After(() => ClientEntry.Global.GetAnnouncementJsonData(Announcement))),
        new(PrefabUI.UINotice, () => null, "none"),
        new(PrefabUI.UIMain, () => null, "new") { Passed = 0 },
        new(PrefabUI.UIMain, () => After(() => ClientEntry.Global.Levelid = 3), "far")
        {
            Passed = 8,
            Prepare = game =>
            {
                game.Give(ItemIds.Gold, 480_000);
                game.Set(ItemIds.Energy, 24);
            },
        },
        new(PrefabUI.UINewChapter, () => After(() => ClientEntry.Global.battleData.NewLevelID = 7), After: 2) { Passed = 0 },
        new(PrefabUI.UIPlayerLevelUp, () =>
        {
            // Set back so that the levels above 1 count as not yet announced and the screen has
            // something to show.
            ClientEntry.Global.LastPlayerLevel = 1;
            return new Parameter.UIPlayerLevelUp();
        }) { Passed = 2 },
        new(PrefabUI.UINewFuncUnlock, () => Opened(TableDefine.Function.DailyChallenge), After: 0.7f) { Passed = 0 },
    ];

    /// <summary>
    /// The preparation runs when the sample's function is called and not while All is being listed,
    /// because each call stands inside a lambda.
    /// </summary>
    private static object? After(Action preparation)
    {
        preparation();
        return null;
    }

    private static Parameter.UINewFuncUnlock Opened(TableDefine.Function function) =>
        new() { function = Utils.Table.Load<DRFunctionCfg>((int)function)! };
}
