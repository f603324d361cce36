using Gloamfield.Client.Battles;
using ResurrectionType = Gloamfield.Client.Battles.ResurrectionType;

namespace Gloamfield.Client.Screens.Battles.Results;

/// <summary>The hero is dead: a coin, diamonds or a film bring it back. The clock only urges; the player decides.</summary>
public sealed class ResurrectionPage : Component
{
    private const float FadeSeconds = 0.6f;

    public Figure hero = null!;
    public Label timeLabel = null!;
    public ResurrectionButton PaidBtn = null!;
    public ResurrectionButton FilmBtn = null!;
    public UILogicButton CloseBtn = null!;

    private double _shownAt;
    private int _existTime;
    private int _tickTime;
    private bool _isWaiting;

    private float ShownFor => (float)(Stage.Clock.RealTime - _shownAt);

    public void Show()
    {
        Object.Active = true;
        (_shownAt, _isWaiting) = (Stage.Clock.RealTime, false);
        _tickTime = _existTime = Const.GetTableConst(ConstType.RebornTime);
        timeLabel.SetNumber(_tickTime);
        timeLabel.Alpha = 1;
        hero.ShowOwnHero();
        ClientEntry.Global.SetDeadState(true);
        FilmBtn.Refresh();
        PaidBtn.Refresh();

        var page = AnalyticsPage.Revive;
        ChannelLogic.SendAnalyticsPageEvent(page);
        ChannelLogic.SendAnalyticsEvent("GamePpropsPurchases_show", ("GamePpropsPageID", page.ID), ("GamePpropsPageName", page.Name));
    }

    public void Hide() => Object.Active = false;

    /// <summary>The server says whether the hero may come back. If not, the player can choose again.</summary>
    /// <param name="then">What else he gets, once he stands.</param>
    public void Revive(ResurrectionType way, Action? then = null)
    {
        if (_isWaiting)
            return;
        _isWaiting = true;
        Stage.Begin(async () =>
        {
            var isAgreed = await ClientEntry.Global.RpcLevelRevive(way);
            _isWaiting = false;
            if (!isAgreed || IsDestroyed || !Object.Active)
                return;
            Hide();
            Battle.Instance.Resurrection(way);
            then?.Invoke();
        });
    }

    /// <summary>As above, after a film.</summary>
    public void ReviveForFilm(string place, Action? then = null)
    {
        if (!_isWaiting) // a film would be watched in vain
            Film.Before(place, () => Revive(ResurrectionType.AD, then));
    }

    protected override void OnWoken()
    {
        CloseBtn.Clicked += OnClickClose;
        PaidBtn.Button.Clicked += OnClickOK;
        FilmBtn.Button.Clicked += () => ReviveForFilm(SDKDefine.AdType_Resurrection);
    }

    protected override void OnEnabled() => Utils.Sound.StopWeaponSound();

    protected override void OnDisabled() => Utils.Sound.ResumeWeaponSound();

    protected override void OnUpdated(float seconds)
    {
        if (Battle.IsValid() && Battle.Instance.Settlement)
            Hide(); // he has won after all
        timeLabel.Alpha = Math.Clamp(1 - (ShownFor - _existTime) / FadeSeconds, 0, 1); // a count that stands still would look broken
        var left = Math.Max(0, _existTime - (int)ShownFor);
        if (left != _tickTime)
            timeLabel.SetNumber(_tickTime = left);
    }

    private void OnClickOK()
    {
        if (!PaidBtn.CanClick)
        {
            Utils.UI.OpenUITips("Tips_DiamondNotEnoughBuy");
            return;
        }

        if (ClientEntry.Global.Revival.Covers(ResurrectionButton.CostItem))
            Revive(ResurrectionButton.CostCoin ? ResurrectionType.Coin : ResurrectionType.Diamond);
    }

    private void OnClickClose()
    {
        if (_isWaiting)
            return;
        Hide();
        Battle.Instance.PassFail();
    }
}
