using Gloamfield.Client.Screens.Battles.Hud;

namespace Gloamfield.Client.Screens.Shop;

/// <summary>
/// Stands beside a film. It recommends the card that skips films, in a fight only once, and tells how many more bring the next reward.
/// </summary>
public sealed class MonthCardTips : Component
{
    public UILogicButton monthcard = null!;
    public UILogicButton adPrivilege = null!;
    public Label adTxt = null!;

    private bool _mayTellOfFilms;

    /// <summary>Whose film it asks for; none where the screen switches it on and off with its film.</summary>
    public MonthCardBannerType curtype { get; set; }

    public void OnClickMonthCardBtn() => Utils.UI.OpenUI(
        Const.Path.PrefabUI.UIMonthCardTips, new Utils.UIParameter.UIMonthCardTips { IsMonthCard = true, _callBack = InitInfo });

    public void OnClickAdBtn() => Utils.UI.OpenUI(Const.Path.PrefabUI.UIAdCumulative);

    public void InitInfo()
    {
        if (IsDestroyed)
            return;
        var global = ClientEntry.Global;
        var isShown = global._Wallet.Level >= Const.GetTableConst(ConstType.MonthCardAndAdLevel)
            && (curtype == MonthCardBannerType.None || global.HasAdBtn(curtype));

        // Before the cards' own screen has opened, a buyer would have nowhere to claim the daily reward.
        var fight = Utils.UI.FindUI(Const.Path.PrefabUI.UIBattle) as UIBattle;
        monthcard.Object.Active = isShown && global.FuncUnLock(Function.MonthCard) && !global.HasPurchaseHighMonthCard()
            && fight is not { HasNamedCard: true };
        fight?.HasNamedCard |= monthcard.Object.Active;
        _mayTellOfFilms = isShown && fight == null;
        ShowFilmsLeft();
    }

    protected override void OnWoken()
    {
        monthcard.Clicked += OnClickMonthCardBtn;
        adPrivilege.Clicked += OnClickAdBtn;
        this.Listen(() => GlobalComponent.FilmTrackChanged += ShowFilmsLeft, () => GlobalComponent.FilmTrackChanged -= ShowFilmsLeft);
    }

    protected override void OnEnabled() => InitInfo();

    private void ShowFilmsLeft()
    {
        adPrivilege.Object.Active = _mayTellOfFilms && ClientEntry.Global.HasAdAll();
        var track = ClientEntry.Global.AdTotalInfo;
        if (Utils.Table.LoadAll<DRAdCumulative>().FirstOrDefault(step => !track.HasReached(step)) is { } next)
            adTxt.SetText("AdPrivilege_Tips", next.AdNumber - track.Times);
    }
}
