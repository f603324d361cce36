/*
 * Runs the panel that raises one pet, whose row SetData must store before the rest can work. The
 * chosen tab decides curtype, and from it follow the rows, the price, the offer and the request
 * that the main button sends. UpdateStrongList redraws the lot from the current pet, while Send
 * passes on an action together with the callback that celebrates it: LevelRaised, StarRaised or
 * the one for skins.
 */
using Gloamfield.Shared.Schema;

namespace Gloamfield.Client.Screens.Growth;

/// <summary>Where an owned pet is raised: levels for gold and food, stars for its fragments, and its skins.</summary>
public sealed class PetStrongInfo : ComponentBase
{
    public UIPetBaseInfo baseinfo = null!;

    /// <summary>What takes the place of the grid of pets.</summary>
    public SceneObject raising = null!;

    /// <summary>One tab and one list for each <see cref="petstrongType"/>.</summary>
    public TabBar ways = null!;

    /// <summary>
    /// Indexed by tab, so its order must match that of ways and petstrongType.
    /// </summary>
    public RecyclerGridAdapter[] StrongList = [];

    /// <summary>The card above the list of levels.</summary>
    public SceneObject feeding = null!;

    public Bar levelBar = null!;
    public Label levelCount = null!;
    public Label levelHint = null!;
    public SceneObject costitem = null!;
    public CostMaterialCommon[] costmaterial = [];
    public UILogicButton UpBtn = null!;
    public SceneObject btnreddot = null!;
    public SceneObject MaxlevelObj = null!;

    private DRPet curtable = null!;
    /// <summary>
    /// Set by StarRaised and used up by the next UpdateStrongList, which marks the row of the new
    /// star with it.
    /// </summary>
    private bool isUpStar;
    private bool _hasToldOfLevel;

    public enum petstrongType { LevelUp = 1, StarUp, Turned }

    /// <summary>
    /// Tab 0 is LevelUp (1), tab 1 is StarUp (2) and tab 2 is Turned (3).
    /// </summary>
    public petstrongType curtype => petstrongType.LevelUp + ways.Chosen;

    private static GlobalComponent Global => ClientEntry.Global;

    private Pet curpet => Global.GetPetInfo(curtable.Id)!;

    /// <summary>
    /// Each star row has its own level limit, so a pet can be at its cap and still have levels to
    /// gain. Price therefore keeps a level price until the stars are complete too.
    /// </summary>
    private bool IsAtMaxLevel => curpet.Level >= MaxLevel();

    private bool HasAllStars => curpet.Star >= PetGrowth.TopStar;

    /// <summary>What the main button costs; none where there is nothing more to gain.</summary>
    private Dictionary<int, int>? Price => curtype switch
    {
        petstrongType.LevelUp when !(IsAtMaxLevel && HasAllStars) => PetGrowth.LevelPrice(Utils.Table.Load<DRPetUpgrade>(curpet.Level)!),
        petstrongType.StarUp when !HasAllStars => Global.GetPetStar(curtable).FragmentNum,
        _ => null,
    };

    /// <summary>Fragments are short, and Pet Island has no tries left today.</summary>
    private bool IsOfferTheOnlyWay => curtype == petstrongType.StarUp && baseinfo.limitedgift.Object.Active
        && Price?.Any(static part => Global.GetOwned(part.Key) < part.Value) == true
        && Global.DailyTriesLeft(TableDefine.Level.LevelType.DailyPet) == 0;

    public int MaxLevel() => Global.PetMaxLevel(curtable.Id);

    /// <summary>Opens it at the levels.</summary>
    public void SetData(DRPet table)
    {
        (curtable, ways.Chosen, _hasToldOfLevel) = (table, 0, false);
        UpdateObj(isshow: true);
    }

    /// <summary>
    /// Hides the button, the notice and the offer whichever way it is called; UpdateStrongList
    /// brings back what fits the tab.
    /// </summary>
    public void UpdateObj(bool isshow)
    {
        raising.Active = ways.Object.Active = isshow;
        UpBtn.Object.Active = MaxlevelObj.Active = false;
        baseinfo.UpdateLimitedGift(null);
    }

    public void UpdateStrongList()
    {
        // Puts the worn skin back on show after another was tried on.
        baseinfo.CheckSkin(PetGrowth.Skin(curtable, curpet));
        foreach (var (tab, list) in StrongList.Index())
            list.Object.Active = tab == ways.Chosen;
        // Rows is lazy and reads isUpStar while it is enumerated, so the flag may be cleared only
        // after the rows are built.
        StrongList[ways.Chosen].SetItems(Rows());
        isUpStar = false;

        feeding.Active = curtype == petstrongType.LevelUp;
        // Without the cast, whole-number division would leave the bar at 0 until the cap: 30 of 40
        // must give 0.75.
        levelBar.Amount = (float)curpet.Level / MaxLevel();
        levelCount.Text = $"{curpet.Level}/{MaxLevel()}";
        levelHint.SetText(!IsAtMaxLevel ? "Pets_Feed" : HasAllStars ? "PetInfo_MaxLevel" : "PetInfo_TipsReachMaxLevel");
        UpdateItemObj();
        UpdateRedDot();
        baseinfo.UpdateLimitedGift(curtype switch
        {
            petstrongType.StarUp when !HasAllStars => LimitGiftsType.PetUpStar,
            petstrongType.Turned when curtable.GuiseId.Except(curpet.SkinList).Any() => LimitGiftsType.PetSkin,
            _ => null,
        });
    }

    public void OnClickUpbtn()
    {
        // This comes before the price, because at the cap Price still has a value while stars are
        // missing.
        if (curtype == petstrongType.LevelUp && IsAtMaxLevel)
        {
            Utils.UI.OpenUITips("PetInfo_TipsReachMaxLevel");
            return;
        }

        // Holds on the star tab when the offer is on show, fragments are short and no tries are
        // left; the click then goes to the offer and CanPay is not asked.
        if (IsOfferTheOnlyWay)
        {
            baseinfo.OnClickLimitedGift();
            Utils.UI.OpenUITips("Tips_ItemCountNotEnough");
            return;
        }

        if (Price is not { } price || !GrowthPrice.CanPay(price, Const.Path.PrefabUI.UIPetInfo))
            return;
        if (curtype == petstrongType.LevelUp)
            Send(InventoryAction.PetUpgrade, LevelRaised);
        else
            Send(InventoryAction.PetEvolution, StarRaised);
    }

    /// <summary>Wears a skin, unlocks it, or else lets the pet try it on.</summary>
    public void OnClickActiveBtn(DRPetGuise skin)
    {
        // Taken before the request, because the callback reports whether this was a wearing or an
        // unlocking, and by then SkinList may already hold the skin.
        var isOwned = curpet.SkinList.Contains(skin.Id);
        if (!isOwned && skin.ActivateItem.Any(static part => Global.GetOwned(part.Key) < part.Value))
        {
            baseinfo.CheckSkin(skin.Id);
            baseinfo.root.Cheer();
            return;
        }

        Send(isOwned ? InventoryAction.PetSkinWear : InventoryAction.PetSkinActive, skin: skin.Id, done: () =>
        {
            ChannelLogic.SendAnalyticsEvent(AnalyticsEvent.PetSkin, ("reason", isOwned ? "上阵" : "激活"), ("pet_skinID", $"{skin.Id}"));
            Utils.UI.OpenUITips("PetInfo_TipsActivityFinish");
            baseinfo.PlayAni();
        });
    }

    protected override void CpnAwake()
    {
        ways.Changed += OnClickToggle;
        UpBtn.Clicked += OnClickUpbtn;
    }

    private void OnClickToggle(int tab)
    {
        // The list must be filled before it can scroll to a row.
        UpdateStrongList();
        if (curtype == petstrongType.StarUp)
            ShowNextStar(seconds: 0);
    }

    /// <summary>
    /// Rows count from 0, so with rows in star order a pet with 2 stars scrolls to index 2, the row
    /// of star 3. The Min keeps a pet with all stars on the last row.
    /// </summary>
    private void ShowNextStar(float seconds) =>
        StrongList[ways.Chosen].ScrollTo(Math.Min(curpet.Star, PetGrowth.TopStar - 1), viewShare: 0.5f, rowShare: 0.5f, seconds);

    private IEnumerable<RecyclerBaseModel> Rows() => curtype switch
    {
        petstrongType.LevelUp => curtable.LevelEffect.Select(pair => new PetUpPrefabModel(pair, curpet.Level, curtable)),
        petstrongType.StarUp => Utils.Table.LoadAll<DRPetStarAttr>().Where(row => row.BelongPet == curtable.Id)
            .Select(row => new PetEvolvePrefabModel(row, curpet.Star) { isUpStar = isUpStar && row.StarLv == curpet.Star }),
        _ => curtable.GuiseId.Select(id => new PetTurnedPrefabModel(Utils.Table.Load<DRPetGuise>(id)!, curpet, OnClickActiveBtn)),
    };

    private void UpdateItemObj()
    {
        // A null price becomes an empty list, which hides button and cost and shows the notice
        // instead. The skin tab gets none of these, as its rows have their own buttons.
        var price = Price?.ToList() ?? [];
        UpBtn.Object.Active = costitem.Active = price.Count > 0;
        MaxlevelObj.Active = price.Count == 0 && curtype != petstrongType.Turned;
        UpBtn.textLabel!.SetText(curtype == petstrongType.StarUp ? "PetInfo_UpStarBtn" : "PetInfo_UpLevelBtn");
        UpBtn.face!.Grey = curtype == petstrongType.LevelUp && IsAtMaxLevel ? 1 : 0;
        // Zip stops at the shorter side, so spare lines are hidden here: a price of one item
        // leaves the lines from index 1 on inactive.
        foreach (var (index, line) in costmaterial.Index())
            line.Object.Active = index < price.Count;
        foreach (var (line, (item, needed)) in costmaterial.Zip(price))
            line.SetData(Utils.Table.Load<DRItem>(item)!, Global.GetOwned(item), needed);
    }

    private void UpdateRedDot()
    {
        var dots = MainRedDotFunction.Instance;
        // In the order of the tabs, since it is paired with them and indexed by Chosen.
        bool[] isDue = [dots.PetUpLevelRedDot(curtable.Id), dots.PetUpStarRedDot(curtable.Id), dots.PetSkinActivityRedDot(curtable.Id)];
        foreach (var (tab, isOn) in ways.tabs.Zip(isDue))
            tab.redDot.Active = isOn;
        btnreddot.Active = isDue[ways.Chosen];
    }

    private void Send(InventoryAction action, Action done, int skin = 0) =>
        Stage.Begin(() => Global.RqcGetPetInfo(new ReqPetAction { Action = action, PetId = curtable.Id, Extra = skin }, done));

    private void LevelRaised()
    {
        Global.MDEvent_Pet("升级", curpet);
        // SetData resets the flag, so the tip comes once each time a pet is opened here.
        if (!_hasToldOfLevel)
            Utils.UI.OpenUITips("PetInfo_TipsUpLevelFinish"); // the next ones would only lie over the pet
        _hasToldOfLevel = true;
        baseinfo.PlayAni();
        Global.RefreshWalle();
    }

    private void StarRaised()
    {
        Global.MDEvent_Pet("升星", curpet);
        Utils.UI.OpenUITips("PetInfo_TipsUpStarFinish");
        baseinfo.Welcome();
        isUpStar = true;
        ShowNextStar(seconds: 0.4f);
    }
}
