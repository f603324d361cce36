/*
 * Builds samples of the talent page in which Card supplies the common part and opens a node's card
 * by clicking it, while each entry adds how far the player has come; two of them also buy nodes
 * through Climb.
 */
using Gloamfield.Client.Screens.Growth;
using Gloamfield.Client.Screens.Hub;
using Gloamfield.Client.Tests.Ui;
using static Gloamfield.Client.Util.Const.Path;

namespace Gloamfield.Client.Tests.Talents;

/// <summary>The talent tree at its foot, and half climbed with a card open on either track.</summary>
internal sealed class TalentScreenSamples : IScreenSamples
{
    public IEnumerable<ScreenSample> All =>
    [
        Card("talents-first", 1, isKey: false) with { Passed = 2 },
        Card("talents", 8, isKey: false) with { Passed = 8, Prepare = game => Climb(game, 1, 2, 3, 4, 5, 6, 6, 7) },
        Card("talents-key", 6, isKey: true) with { Passed = 8, Prepare = game => Climb(game, 1, 2, 3, 4) },
    ];

    private static void Climb(TestGame game, params int[] steps)
    {
        game.Give(ItemIds.Gold, 50_000);
        game.Give(ItemIds.Crystals, 12);
        // Waiting for each call keeps the purchases in the order given, where 6 may stand twice.
        foreach (var step in steps)
            game.Wait(game.Global.PrcUpEvolve(step, _ => { }, isad: 0));
    }

    private static ScreenSample Card(string name, int id, bool isKey) => new(PrefabUI.UIMain, () => null, name)
    {
        Page = UIMain.PageType.Talent,
        Then = game => game.Stage.Find<TalentPage>()!.NodeOf(id, isKey)!.button.Click(),
    };
}
