/*
 * Plays small scenes on a real TestGame, a new one for each case, and checks what the client holds
 * after purchases, gifts, restarts and moves of the clock. Requests go through Global and are
 * waited for with Wait. The handlers hang on static events, so a test that adds one also has to
 * see to its removal.
 */
using Gloamfield.Shared.Schema;

namespace Gloamfield.Client.Tests.Wallet;

/// <summary>The wallet and the clock of a running game.</summary>
public sealed class WalletTests : IDisposable
{
    private readonly TestGame _game = new();

    private GlobalComponent Global => _game.Global;

    [Fact]
    public void A_change_is_known_at_once_but_shown_only_when_its_reward_has_been()
    {
        var shown = new List<long>();
        void Show(UserWallet wallet) => shown.Add(wallet.Gem);
        Global.Listen(
            () => GlobalComponent._WalletUpdate += Show, () => GlobalComponent._WalletUpdate -= Show);
        var diamonds = Global.Diamond + 500;

        _game.Wait(Global.Tell(GlobalComponent.C_SMsg.rpc_add_money, new() { [ItemIds.Diamonds] = 500, [ItemIds.ReviveCoin] = 2 }));
        // The new amounts are already there, but no listener has been called. Only RefreshWalle
        // below tells them, and just once.
        Assert.Equal((diamonds, 2, 0), (Global.Diamond, Global.GetItemCount(ItemIds.ReviveCoin), shown.Count));

        Global.RefreshWalle();
        Assert.Equal([diamonds], shown);
    }

    [Fact]
    public void Energy_comes_back_while_the_game_runs_and_while_it_does_not()
    {
        var interval = TimeSpan.FromSeconds(Global.EnergeInterval);
        _game.Give(ItemIds.Energy, -20);
        _game.Restart();

        _game.MoveClock(3 * interval);
        // 20 were taken from a full store and three intervals gave back 3, which leaves 17
        // missing.
        Assert.Equal(Global.EnergeMax - 17, Global._Wallet.Energe);

        _game.MoveClock(TimeSpan.FromMinutes(-30)); // it was wrong, and is set back
        _game.Run(seconds: 11); // the server isn't asked more often
        _game.MoveClock(interval);
        _game.Run(seconds: 11);
        // Setting the clock back took nothing away and did not stop the recovery: one interval
        // after it, one more has come back, and 16 are missing.
        Assert.Equal(Global.EnergeMax - 16, Global._Wallet.Energe);

        _game.Restart(away: TimeSpan.FromDays(2));
        // The long absence fills the store up to its maximum and not beyond.
        Assert.Equal(Global.EnergeMax, Global._Wallet.Energe);
    }

    [Theory]
    [InlineData(1, false)]
    [InlineData(31, false)] // the same day of the next month
    [InlineData(-1, false)] // a clock that was set back
    [InlineData(1, true)]
    public void Another_day_begins_the_counters_of_both_sides_anew(int days, bool isAway)
    {
        _game.Give(ItemIds.Diamonds, 1000);
        Assert.True(_game.Wait(Global.PrcBuyEnerge("gem")));
        (Global.storageData.turntableADCount, Global.storageData.turnTableAccAdCount) = (2, 7);
        Global.SaveServerSotrageData();
        _game.MoveClock(TimeSpan.FromHours(1));
        // An hour on the same day must leave the counters alone, or the zeros below would prove
        // nothing about the change of day.
        Assert.Equal((1, 2), (Global._EnergeInfo.TimesGem, Global.storageData.turntableADCount));

        if (isAway)
            _game.Restart(away: TimeSpan.FromDays(days));
        else
            _game.MoveClock(TimeSpan.FromDays(days));

        // The 7 survives, because that counter does not belong to a single day.
        Assert.Equal((0, 0, 7), (Global._EnergeInfo.TimesGem, Global.storageData.turntableADCount, Global.storageData.turnTableAccAdCount));
    }

    [Fact]
    public void A_refusal_is_told_and_a_bug_of_the_caller_is_not_taken_for_one()
    {
        _game.Give(ItemIds.Diamonds, 1000);
        void Fail(UserEnergeInfo info) => throw new InvalidOperationException("a screen's bug");
        GlobalComponent._EnergeInfoUpdate += Fail;
        // The exception of the handler must reach the caller unchanged and leave no tip, as a
        // refusal would.
        Assert.Throws<InvalidOperationException>(() => _game.Wait(Global.PrcBuyEnerge("gem")));
        GlobalComponent._EnergeInfoUpdate -= Fail;
        Assert.Empty(_game.Tips);

        // Takes exactly what is left, whatever the first purchase cost, so the next one must be
        // refused.
        _game.Give(ItemIds.Diamonds, (int)-Global.Diamond);
        Assert.False(_game.Wait(Global.PrcBuyEnerge("gem")));
        Assert.Equal(["Tips_DiamondNotEnoughBuy"], _game.Tips);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_screen_hears_of_a_purchase_only_while_it_is_open(bool isOpen)
    {
        Utils.UI.OpenUI(Const.Path.PrefabUI.UICostCommon, new Utils.UIParameter.UICostCommon());
        // The screen is opened in both cases and then deleted in one, which tests that a closed
        // screen stops listening, not merely that an unopened one never began.
        if (!isOpen)
            Utils.UI.DeleteUI(Const.Path.PrefabUI.UICostCommon);

        _game.Wait(Global.PrcBuyEnerge("ad"));

        Assert.Equal(isOpen, Utils.UI.IsOpen(Const.Path.PrefabUI.UIAwardAnimation));
    }

    public void Dispose() => _game.Dispose();
}
