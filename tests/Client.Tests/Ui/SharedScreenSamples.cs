/*
 * Gives the examples for message boxes, tips, rewards and prices, which ScreenTests finds by
 * reflection and opens. An example holds a screen and a function that makes its parameter, and a
 * name where the screen has several. The functions run when the screen is about to open, so they
 * can read tables and texts of the game that is running by then. Some also change that game first.
 */
using Gloamfield.Shared.Schema;
using static Gloamfield.Client.Util.Const.Path;
using Parameter = Gloamfield.Client.Util.Utils.UIParameter;

namespace Gloamfield.Client.Tests.Ui;

/// <summary>The screens that all others use.</summary>
internal sealed class SharedScreenSamples : IScreenSamples
{
    public IEnumerable<ScreenSample> All =>
    [
        new(PrefabUI.UIMessageBox, () => new Parameter.UIMessageBox
        {
            content = Utils.StringKey.GiveupFight, language = true, okLabel = "Pause_Continue", cancelLabel = "Pause_Leave",
        }),
        new(PrefabUI.UIMessageBox, () => Notice(Utils.StringKey.Tips_UpdateInfo, isAds: false), "notice"),
        new(PrefabUI.UIMessageBox, () => Notice("Tips_MCard_recommand", isAds: true), "film"),
        new(PrefabUI.UIMessageBox, () => new Parameter.UIMessageBox
        {
            title = Utils.StringKey.Tips_Title, content = "Tips_KeyLost", okLabel = "Tips_NewAccount", cancelLabel = "Tips_Exit",
            language = true,
        }, "key"),
        new(PrefabUI.UITips, () =>
        {
            // Three tips are sent ahead and the returned one is the fourth, so the picture shows
            // how several share the screen.
            Utils.UI.OpenUITips("Tips_GoldNotEnough");
            Utils.UI.OpenUITips("Tips_SeverMantenance");
            var diamonds = Utils.Text.GetLanguageText("Item_Diamond");
            // The text is already translated and has its word filled in, so it must not be looked
            // up as a key again.
            Utils.UI.OpenUITips(Utils.Text.GetLanguageText("Piece_OtherPrice", diamonds), language: false);
            return new Parameter.UITips { content = "Tips_MCard_recommand", language = true };
        }),
        new(PrefabUI.UIAward, () => new Parameter.UIAward { itemlist = Rewards(8) }),
        new(PrefabUI.UIAward, () => new Parameter.UIAward { itemlist = Rewards(3) }, "few"),
        new(PrefabUI.UIAward, () => new Parameter.UIAward { itemlist = Rewards(20) }, "many"),
        new(PrefabUI.UIAwardAnimation, Flight, After: 0.6f),
        new(PrefabUI.UIDoubleAward, () => new Parameter.UIDoubleAward { table = FindAchievement() }),
        new(PrefabUI.UICostCommon, () => new Parameter.UICostCommon()),
        new(PrefabUI.UICostCommon, () => new Parameter.UICostCommon { table = Utils.Table.Load<DRShop>(203) }, "gold"),
        new(PrefabUI.UICostCommon, () => new Parameter.UICostCommon
        {
            itemtable = Utils.Table.Load<DRItem>(213001),
            daily = new DailyShopItem { ShopId = 1, Price = 2400, Discount = 7, Rewards = { ["213001"] = 3 } },
        }, "daily"),
        new(PrefabUI.UIMaterialDeficiency, () =>
        {
            // Changes the running game, not the parameter: all functions count as open, so none of
            // them is missing from the screen for being locked.
            ClientEntry.Global.OpenFuncList.UnionWith(Enum.GetValues<TableDefine.Function>());
            return new Parameter.UIMaterialDeficiency { table = Utils.Table.Load<DRItem>(Const.DiamondID)!, require = 12_500 };
        }),
    ];

    /// <summary>
    /// A box has either the single OK button or the film, never both, as onlyOK is the opposite of
    /// isAds.
    /// </summary>
    private static Parameter.UIMessageBox Notice(string content, bool isAds) =>
        new() { title = Utils.StringKey.Tips_Title, content = content, language = true, onlyOK = !isAds, isAds = isAds };

    private static Parameter.UIAwardAnimation Flight() => new() { itemlist = [.. Utils.Table.LoadAll<DRItem>().Take(5)], IsMedal = true };

    /// <summary>
    /// First throws if the table has no such row, so the example fails loudly instead of showing an
    /// empty screen.
    /// </summary>
    private static DRActivity FindAchievement() => Utils.Table.LoadAll<DRActivity>().First(static row => row.Type == 3);

    /// <summary>
    /// Goes round the nine rewards as often as count asks. 3 takes the first three, and 20 goes
    /// round twice and then takes the first two again, so index 18 is diamonds once more.
    /// </summary>
    private static List<DropInfo> Rewards(int count)
    {
        (int Id, int Count)[] all =
        [
            (Const.DiamondID, 120), (Const.GoldID, 8000), (310106, 1), (213001, 6), (Const.GoldKeyID, 2), (Const.FoodId, 40), (201001, 15),
            (Const.TalentCrystalID, 10_500), (410104, 1),
        ];
        return [.. Enumerable.Range(0, count).Select(index => new DropInfo(all[index % all.Length].Id, all[index % all.Length].Count, 0))];
    }
}
