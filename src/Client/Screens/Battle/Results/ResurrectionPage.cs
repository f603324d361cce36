/*
 * Lets the player bring a dead hero back or give the battle up. Show resets the countdown and
 * prices the buttons; a paid click or a watched film leads to Revive, which asks the server and
 * only on its consent hides the page and calls Battle.Resurrection. Closing calls Battle.PassFail
 * instead. While a request is under way _isWaiting blocks both a second one and the closing.
 */
using Gloamfield.Client.Framework;
using Gloamfield.Client.Platform;
using Gloamfield.Client.State;
using Gloamfield.Client.Ui;
using Gloamfield.Client.Util;
using Gloamfield.Engine.Scenes;
using Gloamfield.Engine.Ui;
using static Gloamfield.Shared.Tables.TableDefine;

namespace Gloamfield.Client.Screens.Battle.Results;

using Battle = Gloamfield.Client.Battle.Battle;
using ResurrectionType = Gloamfield.Client.Battle.ResurrectionType;

/// <summary>The hero is dead: a coin, diamonds or a film bring it back. The clock only urges; the player decides.</summary>
public sealed class ResurrectionPage : Component
{
    private const float FadeSeconds = 0.6f;

    public Figure hero = null!;
    public Label timeLabel = null!;
    public UILogicButton CloseBtn = null!;

    /// <summary>Costs coins or, when there are too few, diamonds.</summary>
    public UILogicButton PaidBtn = null!;

    /// <summary>Costs a film.</summary>
    public UILogicButton FilmBtn = null!;

    private float _time;
    private int _tickTime;
    private bool _isWaiting;

    private enum Price { Coins, Diamonds, TooHigh }

    public void Show()
    {
        Object.Active = true;
        _time = 0;
        _isWaiting = false;
        _tickTime = Const.GetTableConst(ConstType.RebornTime);
        timeLabel.SetNumber(_tickTime);
        timeLabel.Alpha = 1;
        hero.ShowOwnHero();
        ClientEntry.Global.SetDeadState(true);
        ShowButtons();
        var page = AnalyticsPage.Revive;
        ChannelLogic.SendAnalyticsPageEvent(page);
        ChannelLogic.SendAnalyticsEvent("GamePpropsPurchases_show", ("GamePpropsPageID", page.ID), ("GamePpropsPageName", page.Name));
    }

    public void Hide() => Object.Active = false;

    protected override void OnWoken()
    {
        CloseBtn.Clicked += OnClickClose;
        PaidBtn.Clicked += OnClickOK;
        FilmBtn.Clicked += OnClickAD;
    }

    protected override void OnUpdated(float seconds)
    {
        // Runs on real time, so the count does not depend on the game clock.
        _time += Stage.Clock.RealDelta;
        // At 0 the number stays and _time runs on, which fades the label: after 0.3 seconds it is
        // at half, after 0.6 it is gone. Nothing else happens at 0, and the page stays open.
        if (_tickTime == 0)
            timeLabel.Alpha = MathF.Max(0, 1 - _time / FadeSeconds); // a count that stands still would look broken
        if (_time < 1 || _tickTime == 0)
            return;
        // Keeps the rest instead of starting from 0: at 1.02 seconds 0.02 carry over, so the count
        // does not drift with the frame rate.
        _time -= 1;
        timeLabel.SetNumber(--_tickTime);
    }

    private void ShowButtons()
    {
        FilmBtn.Object.Active = Battle.Instance.HasAdResurrection;
        if (FilmBtn.Object.Active)
            ChannelLogic.GoogleEvent("adReward_show", ("ad_name", "AdType_Resurrection"));

        var coins = ClientEntry.Global.GetItemCount(Const.CoinID);
        var price = FindPrice();
        PaidBtn.Icon = Stage.Pictures.Find(price == Price.Coins ? "items/revive-coin" : "items/diamond");
        // When neither is affordable, the diamond price is shown on a button set to unavailable.
        // Coins read as need and stock, so needing 1 of 3 gives "1/3"; diamonds show the need
        // alone.
        var need = Battle.Instance.GetResurrectionNeed(coin: price == Price.Coins);
        PaidBtn.SetButtonState(price != Price.TooHigh, price == Price.Coins ? $"{need}/{coins}" : $"x{need}", replace: false);
    }

    /// <summary>
    /// Coins go first: whoever has enough of them is not asked for diamonds, however many there
    /// are. Both the display and the click use this, so they follow the same order.
    /// </summary>
    private static Price FindPrice()
    {
        if (ClientEntry.Global.GetItemCount(Const.CoinID) >= Battle.Instance.GetResurrectionNeed(coin: true))
            return Price.Coins;
        return ClientEntry.Global.Diamond >= Battle.Instance.GetResurrectionNeed(coin: false) ? Price.Diamonds : Price.TooHigh;
    }

    private void OnClickOK()
    {
        var price = FindPrice(); // it may have changed since it was shown
        if (price == Price.TooHigh)
        {
            Utils.UI.OpenUITips("Tips_DiamondNotEnoughBuy");
            return;
        }

        new Purchase(price == Price.Coins ? Const.CoinID : Const.DiamondID, "复活").Click();
        Revive(price == Price.Coins ? ResurrectionType.Coin : ResurrectionType.Diamond);
    }

    private void OnClickAD() => ChannelLogic.PlayVedio("AdType_Resurrection", isWatched =>
    {
        if (isWatched)
            Revive(ResurrectionType.AD);
    });

    /// <summary>The server says whether the hero may come back. If not, the player can choose again.</summary>
    private void Revive(ResurrectionType way)
    {
        // The film and the paid button share this flag, so only one request runs at a time.
        if (_isWaiting)
            return;
        _isWaiting = true;
        Stage.Begin(async () =>
        {
            var isAgreed = await ClientEntry.Global.RpcLevelRevive(way);
            // Cleared before the answer is looked at, so that after a refusal the buttons work
            // again.
            _isWaiting = false;
            // The page may have been destroyed or hidden during the wait; then the hero is not
            // revived from here.
            if (!isAgreed || IsDestroyed || !Object.Active)
                return;
            Hide();
            Battle.Instance.Resurrection(way);
        });
    }

    private void OnClickClose()
    {
        // Closing now would fail the battle while the server may still agree to the revival.
        if (_isWaiting)
            return;
        Hide();
        Battle.Instance.PassFail();
    }
}
