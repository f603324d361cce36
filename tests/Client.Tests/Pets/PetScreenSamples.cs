/*
 * Shows the pet screen in its several panels, always for the same prepared player. Sample ties the
 * parts together: Adopt runs as Prepare and buys and raises the pets through server requests, and
 * Then waits for UIPetInfo before it opens the wanted panel. Raise turns to a tab of the raising
 * panel, where 0 is levels, 1 stars and 2 skins.
 */
using Gloamfield.Client.Screens.Growth;
using Gloamfield.Client.Tests.Ui;
using Gloamfield.Shared.Schema;
using static Gloamfield.Client.Util.Const.Path;

namespace Gloamfield.Client.Tests.Pets;

/// <summary>The pets of a player who has four, with each of their panels.</summary>
internal sealed class PetScreenSamples : IScreenSamples
{
    private const int Penguin = 700001;
    /// <summary>
    /// Left out of the pets that Adopt buys, so the unlock panel has a pet still to offer.
    /// </summary>
    private const int Owl = 700004;

    public IEnumerable<ScreenSample> All =>
    [
        Sample("all", _ => { }),
        Sample("helpers", screen => screen.kinds[1].Click()),
        Sample("unlock", screen => screen.petlock.SetData(Utils.Table.Load<Shared.Tables.DRPet>(Owl)!, () => { })),
        Sample("level", screen => Raise(screen, 0)),
        Sample("stars", screen => Raise(screen, 1)) with { Passed = 8 }, // with its offer
        Sample("skins", screen =>
        {
            Raise(screen, 2);
            screen.baseinfo.CheckSkin(701012);
        }),
    ];

    private static ScreenSample Sample(string name, Action<UIPetInfo> then) => new(PrefabUI.UIPetInfo, () => null, name)
    {
        Passed = 6,
        Prepare = Adopt,
        Then = game => then(((TestGame)game).WaitFor<UIPetInfo>()),
    };

    private static void Raise(UIPetInfo screen, int tab)
    {
        screen.OpenStrongBtn();
        screen.stronginfo.ways[tab].Click();
    }

    private static void Adopt(TestGame game)
    {
        (int, int)[] means =
            [(ItemIds.Diamonds, 3000), (ItemIds.Gold, 60_000), (ItemIds.PetFood, 420), (220001, 42), (220009, 6), (220004, 18)];
        // The goods come first because the requests below spend them.
        foreach (var (item, count) in means)
            game.Give(item, count);
        foreach (var pet in new[] { Penguin, 700002, 700003, 700006 })
            Do(InventoryAction.PetActive, pet, extra: PetGrowth.WithDiamonds);
        Do(InventoryAction.PetBattle, Penguin);
        // Stars go before levels: one star stops at level 10, and thirteen upgrades lead from
        // level 1 to 14.
        Do(InventoryAction.PetEvolution, Penguin, times: 2);
        Do(InventoryAction.PetUpgrade, Penguin, times: 13);
        game.Wait(game.Global.PrcCreateLimitedGift());

        void Do(InventoryAction action, int pet, int times = 1, int extra = 0)
        {
            // A request without an answer fails here, instead of leaving a half-prepared player in
            // the picture.
            for (var i = 0; i < times; i++)
                Assert.NotNull(game.Wait(game.Global.RqcGetPetInfo(new() { Action = action, PetId = pet, Extra = extra }, null)));
        }
    }
}
