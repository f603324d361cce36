/*
 * Supplies the info bubble, for a single item and for the contents of a box, and the page of odds
 * for two chests. The bubbles get their parameter written out in place, while OddsOf gathers that
 * of the odds page from the shop table.
 */
using Gloamfield.Client.Screens.Hub;
using Gloamfield.Client.Tests.Ui;
using static Gloamfield.Client.Util.Const.Path;
using Parameter = Gloamfield.Client.Util.Utils.UIParameter;

namespace Gloamfield.Client.Tests.Hub;

/// <summary>The bubble that explains a thing, and the page of odds.</summary>
internal sealed class InfoScreenSamples : IScreenSamples
{
    /// <summary>
    /// The bubbles are attached to buttons of the main screen, which are looked up only when a
    /// sample's function is called, so UIMain must be current by then.
    /// </summary>
    public IEnumerable<ScreenSample> All =>
    [
        new(PrefabUI.UICommonInfo, () => new Parameter.UICommonInfo
        {
            item = UIMain.Current!.FindButton("ShopBtn")!.Transform, itemtable = Utils.Table.Load<DRItem>(204010),
        }) { Passed = 1 },
        new(PrefabUI.UICommonInfo, () => new Parameter.UICommonInfo
        {
            item = UIMain.Current!.FindButton("Chests")!.Transform, type = TableDefine.InfoType.box,
            infolist = [new(204001, 2400, 0), new(213007, 4, 0), new(310102, 1, 0)],
        }, "box") { Passed = 1 },
        new(PrefabUI.UICheckContent, () => OddsOf(301)),
        new(PrefabUI.UICheckContent, () => OddsOf(501), "pets"),
    ];

    private static Parameter.UICheckContent OddsOf(int chestId)
    {
        var chest = Utils.Table.Load<DRShop>(chestId)!;
        // The odds hang on the chest's Content and not on its shop id; Groups and Shares are taken
        // from the same result, so they belong together.
        var odds = ClientEntry.Global.GetOdds(chest.Content)!;
        return new()
        {
            equiplist = odds.Groups, probility = odds.Shares, name = chest.Name, picture = chest.Icon,
            note = Utils.Text.GetLanguageText("Odds_Guarantees"),
        };
    }
}
