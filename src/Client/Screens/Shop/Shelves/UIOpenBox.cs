using Gloamfield.Engine.Templates;

namespace Gloamfield.Client.Screens.Shop;

/// <summary>The ceremony of a chest: it opens for each draw in turn, and after ten they all lie side by side.</summary>
public sealed class UIOpenBox : UIDisplay<Utils.UIParameter.UIOpenBox>
{
    private const float CellInterval = 0.1f;
    private const float CollectsAfter = 4; // seconds, in a lesson

    public Label titleLabel = null!;
    public OpenBoxAnimation boxAni = null!;
    public OpenBoxPrefab prize = null!;

    /// <summary>The words about the prize.</summary>
    public SceneObject words = null!;

    public Label equipName = null!;
    public Label equipQuality = null!;
    public Label desc = null!;

    /// <summary>Where the ten lie.</summary>
    public SceneObject root = null!;

    public Template Prefab = null!;

    /// <summary>What waits while a chest opens. Of ten, it is there at once: nobody has to watch them all.</summary>
    public SceneObject controls = null!;

    public UILogicButton btn = null!;
    public UILogicButton SkipBtn = null!;
    public SceneObject again = null!;
    public Label tips = null!;
    public PriceButton reqchaseBtn = null!;
    public Label remainNum = null!;

    private readonly Copies<OpenBoxPrefab> _cells = new();

    /// <summary>How many of the draws have been shown.</summary>
    public int curindex { get; private set; }

    /// <summary>The prizes can't be seen yet.</summary>
    public bool IsOpening { get; private set; }

    private static GlobalComponent Global => ClientEntry.Global;

    private DRShop Row => DisplayData.table;

    private List<int> Rewards => DisplayData.rewards;

    private bool IsSummaryToCome => Rewards.Count > 1 && !root.Active;

    /// <summary>On to the next draw, to all of them, or back to the shop.</summary>
    public void OnClickCloseBtn()
    {
        if (curindex < Rewards.Count)
            PlayBoxAni();
        else if (IsSummaryToCome)
            ShowAllPrefab();
        else
            Finish();
    }

    public void OnClickSkipBtn() => ShowAllPrefab();

    public void OnClickRepurchaseBtn() => DisplayData.PuchaseShop?.Invoke(DisplayData.Multip);

    /// <summary>Nobody leaves before he has seen what he has paid for: not by a double click in the shop, either.</summary>
    protected internal override void OnClickBackGround()
    {
        if (IsOpening)
            return;
        if (IsSummaryToCome)
            ShowAllPrefab();
        else
            Finish();
    }

    protected override void OnInitDisplay()
    {
        btn.Clicked += OnClickCloseBtn;
        btn.IsUpdateButonEvent = true; // deaf while a chest opens
        SkipBtn.Clicked += OnClickSkipBtn;
        reqchaseBtn.OnClick = OnClickRepurchaseBtn;
    }

    protected internal override void OnRefreshView()
    {
        titleLabel.SetText(Row.Name);
        reqchaseBtn.Agreement.To(DisplayData.PaidWith);
        curindex = 0;
        root.Active = false;
        OnClickCloseBtn();
    }

    private void PlayBoxAni()
    {
        var id = Rewards[curindex++];
        words.Active = false;
        if (Rewards.Count > 1)
            desc.Text = $"{curindex} / {Rewards.Count}";
        else
            desc.SetText("MainUI_Shop_BuyDrawing", Row.ShopNum);
        prize.InitInfo(id, Row.ShopNum);
        InitInfo(isOpening: true);
        boxAni.Play(Row.Icon, ThingLook.Of(id), isFirst: curindex == 1, () => BuildPrefab(ThingLook.Of(id)));
    }

    private void BuildPrefab(ThingLook look)
    {
        equipName.SetText(look.Name);
        (equipQuality.Text, equipQuality.Color) = (look.QualityName, OpenBoxAnimation.LightOf(look.Quality));
        words.Active = true;
        InitInfo(isOpening: false);
    }

    private void ShowAllPrefab()
    {
        curindex = Rewards.Count;
        words.Active = false;
        root.Active = true;
        InitInfo(isOpening: true);
        boxAni.ShowBehind(Rewards.Max(static id => ThingLook.Of(id).Quality));
        desc.SetText("MainUI_Shop_BuyDrawingTotal", Row.ShopNum * Rewards.Count);
        _cells.Show(Prefab, root, Rewards, (cell, id, place) =>
        {
            cell.InitInfo(id, Row.ShopNum);
            cell.DropIn(delay: place * CellInterval);
        });
        AutoKillTweener(Stage.Tweens.Pause(Rewards.Count * CellInterval).InRealTime().OnDone(() => InitInfo(isOpening: false)));
    }

    /// <summary>Brings the buttons, or takes those away that wait while a chest opens.</summary>
    private void InitInfo(bool isOpening)
    {
        IsOpening = isOpening;
        btn.IsResponse = !isOpening;
        btn.SetButtonState(!isOpening);
        controls.Active = !isOpening || IsSummaryToCome;
        if (!controls.Active)
            return;

        var (item, count) = Global.GetChestPrice(Row, DisplayData.Multip);
        var lacksKeys = item == Row.ItemId && Global.GetOwned(item) < count;
        Stage.Ui.Focus.MoveTo(btn); // meanwhile the keys had nothing to point at but the prize
        SkipBtn.Object.Active = IsSummaryToCome;
        again.Active = !IsSummaryToCome && !lacksKeys;
        tips.SetText(DisplayData.Multip == 1 ? "MainUI_Shop_OpenTips" : "MainUI_Shop_OpenTenTips");
        SupplyBox.ShowPrice(reqchaseBtn, Row, DisplayData.Multip);
        remainNum.SetText("MainUI_Shop_DailyRemainTimes", Global.GetChest(Row).DrawsLeft, Row.Num);
        if (!ClientEntry.Guide.HasJustTaught || Rewards.Count > 1)
            return;
        again.Active = false;
        this.CollectItself(remainNum, CollectsAfter, Finish);
    }

    private void Finish()
    {
        DisplayData._CallBack?.Invoke();
        Global.RefreshWalle();
        CloseSelf();
        Global.CheckNewFuncOpen();
    }
}
