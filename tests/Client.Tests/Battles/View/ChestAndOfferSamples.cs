/*
 * Lists the turntable and the trial offers as samples over a battle begun by BattleScreenSamples.
 * The battle is made first, then the opened turntable is set going by an action that runs a moment
 * later, and After picks the moment of the run that is looked at.
 */
using Gloamfield.Client.Battles;
using Gloamfield.Client.Screens.Battles.Turntable;
using Gloamfield.Client.Tests.Ui;
using static Gloamfield.Client.Util.Const.Path;

namespace Gloamfield.Client.Tests.Battles.View;

/// <summary>The turntable from its opening to its prizes, and the offers of a battle.</summary>
internal sealed class ChestAndOfferSamples : IScreenSamples
{
    /// <summary>
    /// In seconds, long enough for the ring to have stopped and the prizes to be shown.
    /// </summary>
    private const float WholeRun = 13;

    public IEnumerable<ScreenSample> All =>
    [
        new(PrefabUI.UIMarquee, () => Chest(MarqueeType.Skill), "weapons"),
        new(PrefabUI.UIMarquee, () => Chest(MarqueeType.Gold), "gold"),
        new(PrefabUI.UIMarquee, () => Chest(MarqueeType.Skill, static table => table.adRollRatePage.Show()), "odds"),
        new(PrefabUI.UIMarquee, () => Chest(MarqueeType.Skill, Spin(3)), "running", After: 3.6f),
        new(PrefabUI.UIMarquee, () => Chest(MarqueeType.Diamond, Spin(5)), "flashing", After: 0.7f),
        new(PrefabUI.UIMarquee, () => Chest(MarqueeType.Skill, Spin(3)), "won-weapons", After: WholeRun),
        new(PrefabUI.UIMarquee, () => Chest(MarqueeType.Diamond, Spin(5)), "won-diamonds", After: WholeRun),
        new(PrefabUI.UISuppressingFire, () => BattleScreenSamples.Begin()),
        new(PrefabUI.UITryWeapon, () => Try(310407), "wand"),
        new(PrefabUI.UITryWeapon, () => Try(310307), "sickle"),
        new(PrefabUI.UITryWeapon, () => Try(310207), "dagger") { Then = ShowItsOffer },
    ];

    /// <summary>
    /// Overrides the number of prizes the draw has come to, so the sample doesn't hang on the odds.
    /// It has to be set before the button starts the run.
    /// </summary>
    private static Action<UIMarquee> Spin(int prizes) => table =>
    {
        table.Draw.RewardCount = prizes;
        table.OnClickGoBtn();
    };

    private static Utils.UIParameter.UIMarquee Chest(MarqueeType type, Action<UIMarquee>? then = null)
    {
        BattleScreenSamples.Begin();
        // With its partner among the weapons from Begin, the raised bat can evolve, so an
        // evolution may lie on the ring.
        BattleScreenSamples.RaiseBat();
        if (then != null)
            ScreenSample.Soon(then, seconds: 0.2f);
        return new() { Type = type };
    }

    /// <summary>
    /// Needs the screen to be open already, so it runs as the sample's Then. Its callback does
    /// nothing.
    /// </summary>
    private static void ShowItsOffer(TestScreens screens) =>
        screens.Stage.Find<Screens.Battles.Offers.UITryWeapon>()!.giftBtn.Show([new() { GiftId = 1072 }], static () => { });

    private static object? Try(int equipment)
    {
        BattleScreenSamples.Begin();
        // Set after Begin, which replaces the battle. The screen takes the weapon from there, so
        // no parameter is handed over.
        Battle.Instance.TryWeaponID = equipment;
        return null;
    }
}
