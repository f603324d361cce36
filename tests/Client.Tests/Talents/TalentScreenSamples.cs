using Gloamfield.Client.Framework;
using Gloamfield.Client.Screens.Growth;
using Gloamfield.Client.Screens.Hub;
using Gloamfield.Client.Tests.Ui;
using Gloamfield.Shared.Rules;
using static Gloamfield.Client.Util.Const.Path;

namespace Gloamfield.Client.Tests.Talents;

/// <summary>The talent tree at its foot, and half climbed with a card open on either track.</summary>
internal sealed class TalentScreenSamples : IScreenSamples
{
    public IEnumerable<ScreenSample> All =>
    [
        new(PrefabUI.UIMain, () => Show(1), "talents-first") { Passed = 2 },
        new(PrefabUI.UIMain, () => Show(8), "talents") { Passed = 8, Prepare = game => Climb(game, 1, 2, 3, 4, 5, 6, 6, 7) },
        new(PrefabUI.UIMain, () => Show(6, isKey: true), "talents-key") { Passed = 8, Prepare = game => Climb(game, 1, 2, 3, 4) },
    ];

    private static void Climb(TestGame game, params int[] steps)
    {
        game.Give(ItemIds.Gold, 50_000);
        game.Give(ItemIds.Crystals, 12);
        foreach (var step in steps)
            game.Wait(game.Global.PrcUpEvolve(step, _ => { }, isad: 0));
    }

    private static object? Show(int id, bool isKey = false)
    {
        var stage = ClientEntry.Global.Stage;
        stage.Tweens.Pause(0.2f).OnDone(() => UIMain.Jump(UIMain.PageType.Talent));
        stage.Tweens.Pause(0.7f).OnDone(() => stage.Find<TalentPage>()!.NodeOf(id, isKey)!.button.Click());
        return null;
    }
}
