/*
 * Supplies sample openings of the offer, pet gift and purchase-reward screens, each pairing a
 * prefab with a factory for its parameter. The factories run only when a sample is opened, so the
 * gifts' end times count from the clock at that moment and not from when the list was read. Window
 * covers the single-gift style and Gifts builds the lists for it and for the other gift screens.
 * Passed sets the progress a sample asks for, and Prepare does the server work that some of them
 * need.
 */
using Gloamfield.Client.Screens.Hub;
using Gloamfield.Client.Tests.Ui;
using Gloamfield.Shared.Schema;
using Gloamfield.Shared.Schema.Protocol;
using static Gloamfield.Client.State.GlobalComponent;
using static Gloamfield.Client.Util.Const.Path;
using Parameter = Gloamfield.Client.Util.Utils.UIParameter;

namespace Gloamfield.Client.Tests.Offers;

/// <summary>The limited offers in their styles, the choices, the pets' skins and the rewards for purchases.</summary>
internal sealed class LimitedOfferSamples : IScreenSamples
{
    public IEnumerable<ScreenSample> All =>
    [
        Window(1001, "plain"), Window(1031, "purple"), Window(1071, "orange"), Window(1221, "pockets"),
        Window(1021, "standing", isTimed: false), Window(1091, "film", isTimed: false) with { Passed = 8 },
        new(PrefabUI.UIOptionalPacks, () => new Parameter.UIOptionalPacks { giftlist = Gifts(true, 1041, 1042, 1043) }) { Passed = 0 },
        new(PrefabUI.UIOptionalPacks, () => new Parameter.UIOptionalPacks { giftlist = Gifts(true, 1081, 1082, 1083) }, "pets")
        {
            Passed = 0,
        },
        new(PrefabUI.UIPetGiftBags, () => new Parameter.UIPetGiftBags { giftlist = Gifts(false, 1051) }) { Passed = 0 },
        new(PrefabUI.UIPetGiftBags, () => new Parameter.UIPetGiftBags { giftlist = Gifts(true, 1051, 1052, 1051, 1052) }, "many")
        {
            Passed = 0,
        },
        new(PrefabUI.UILimitedPacksList, () => new Parameter.UILimitedPacksList { root = UIMain.Current!.limit1.Transform })
        {
            Passed = 8, Prepare = game => game.Wait(game.Global.GM_AddLimitGiftBag(1041)),
        },
        new(PrefabUI.UIRefillSkip, () => new Parameter.UIRefillSkip()) { Passed = 0 },
        new(PrefabUI.UIFirstPurchase, () => new Parameter.UIFirstPurchase())
        {
            Passed = 0,
            Prepare = game =>
            {
                // The order matters: the gift bag 1221 is added, then ordered under the same id,
                // and only then is the reward for a first purchase received.
                game.Wait(game.Global.GM_AddLimitGiftBag(1221));
                game.Wait(game.Global.Tell(C_SMsg.rpc_order, new OrderRequest(OrderType.LimitedGift, 1221)));
                game.Wait(game.Global.PrcReceiveFirstRefill());
            },
        },
    ];

    private static ScreenSample Window(int id, string name, bool isTimed = true) =>
        new(PrefabUI.UILimitedGiftBag, () => new Parameter.UILimitedGiftBag { giftlist = Gifts(isTimed, id) }, name) { Passed = 0 };

    /// <summary>
    /// An untimed gift gets EndTime 0 instead of a moment 80,000 ahead of the clock. Ids may
    /// repeat, as in the "many" sample, which makes four entries out of two ids.
    /// </summary>
    private static List<LimitGift> Gifts(bool isTimed, params int[] ids) =>
        [.. ids.Select(id => new LimitGift { GiftId = id, EndTime = isTimed ? Utils.TimeHelp.CurTime + 80_000 : 0 })];
}
