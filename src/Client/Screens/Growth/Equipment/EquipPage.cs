/*
 * Draws the worn gear, the hero's totals and the bag, and keeps them in step with the player's
 * data. Events redraw nothing themselves: they set _isStale, and the next OnUpdated redraws once,
 * however many there were. OnSelected draws at once and without motion. While the page is hidden a
 * change renews only the red dots.
 */
using Gloamfield.Client.Screens.Hub;
using Gloamfield.Shared.Schema;
using static Gloamfield.Client.Util.Const.Path;

namespace Gloamfield.Client.Screens.Growth;

/// <summary>The main screen's page of the hero, what he wears and what lies in his bag.</summary>
public sealed class EquipPage : BaseMainPage
{
    public RecyclerGridAdapter List = null!;

    /// <summary>By part, from the weapon.</summary>
    public EquipObj[] CurEquipRoot = [];

    public TotalPill Att = null!;
    public TotalPill Hp = null!;
    public UIShowRole Role = null!;
    public Label bagCount = null!;
    public Label SortText = null!;
    public UILogicButton sortBtn = null!;
    public UILogicButton synBtn = null!;
    public UILogicButton mountingsBtn = null!;
    public UILogicButton petBtn = null!;
    public UILogicButton roleBtn = null!;

    /// <summary>The bag is sorted by level first; otherwise by quality.</summary>
    private bool SortType;

    private bool _isShown;
    private bool _isStale;

    public override UIMain.PageType CurPage => UIMain.PageType.Equip;

    private static GlobalComponent Global => ClientEntry.Global;

    public override void OnSelected() => SetData();

    public override void OnUncovered() => MarkStale();

    public override void OpenFor(int step)
    {
        // Boxes and materials have no Equip, so this finds the gear that the present sorting puts
        // on top. With no gear in the bag nothing opens.
        if (step == Lessons.Wear && List.Data.OfType<EquipPrefabModel>().FirstOrDefault(static row => row.Equip != null) is { } best)
            Utils.UI.OpenUI(PrefabUI.UIEquipInfor, Utils.UIParameter.UIEquipInfor.Owned(best.Equip!));
    }

    public override void HidePage()
    {
        base.HidePage();
        _isShown = false;
    }

    protected override void OnWoken()
    {
        sortBtn.Clicked += SortEquip;
        synBtn.Clicked += OnClickSyn;
        mountingsBtn.Clicked += OnClickMountings;
        petBtn.Clicked += OnClickPetInfo;
        roleBtn.Clicked += OnClickRoleBtn;
        // Handlers are named methods, not lambdas, because a lambda written twice would not match
        // its first copy when it is removed.
        this.Listen(() => GlobalComponent._EquipListUpdate += OnGear, () => GlobalComponent._EquipListUpdate -= OnGear);
        this.Listen(() => GlobalComponent._ItemListUpdate += OnItems, () => GlobalComponent._ItemListUpdate -= OnItems);
        this.Listen(() => GlobalComponent._WalletUpdate += OnWallet, () => GlobalComponent._WalletUpdate -= OnWallet);
        this.Listen(() => GlobalComponent.UIRefreshEvent += MarkStale, () => GlobalComponent.UIRefreshEvent -= MarkStale);
        this.Listen(() => Global.EquipUIUpdateEvent += MarkStale, () => Global.EquipUIUpdateEvent -= MarkStale);
        this.Listen(() => Global.OnRoleChangeEvent += MarkStale, () => Global.OnRoleChangeEvent -= MarkStale);
    }

    /// <summary>One call brings gold, items and gear one after another: the page follows them all at once.</summary>
    protected override void OnUpdated(float seconds)
    {
        if (!_isStale)
            return;
        // Cleared before the work, so a change that arrives during the redraw is kept for the next
        // update instead of being lost.
        _isStale = false;
        UpdateDots(); // the menu shows them on every page
        if (_isShown)
            SetWearEquip(withMotion: true);
    }

    private static void OnClickSyn() => Utils.UI.OpenUI(PrefabUI.UISynthesis);

    private static void OnClickMountings() => Utils.UI.OpenUI(PrefabUI.UIMountings);

    private static void OnClickPetInfo() => Utils.UI.OpenUI(PrefabUI.UIPetInfo);

    private static void OnClickRoleBtn() => Utils.UI.OpenUI(PrefabUI.UIRoleInfo);

    private void OnGear(Dictionary<string, EquipModel>? changed) => MarkStale();

    private void OnItems(Dictionary<int, long> totals) => MarkStale();

    private void OnWallet(UserWallet wallet) => MarkStale();

    private void MarkStale() => _isStale = true;

    private static void UpdateDots()
    {
        foreach (var kind in (RedDotType[])[RedDotType.EquipSyn, RedDotType.AccessorySyn, RedDotType.PetInfo])
            RedDotManage.Instance.UpdateRedHot(kind);
    }

    private void SetData()
    {
        _isShown = true;
        UpdateDots();
        SetWearEquip(withMotion: false);
    }

    private void SetWearEquip(bool withMotion)
    {
        // The slots come before the bag, which reads their CurModel. In the other order its gear
        // would be compared with what was worn before.
        foreach (var slot in CurEquipRoot)
            slot.SetData(Global.GetWearPartEquipData(slot.curpart), withMotion);
        UpdateBagEquip();
        Att.Show(Global.heroModel.Atk, withMotion);
        Hp.Show(Global.heroModel.Hp, withMotion);
        // The first slot has to be the weapon's. The hero cheers when the page is selected, not
        // when a change redraws it.
        Role.Show(CurEquipRoot[0].CurModel?.Table, cheers: !withMotion);
    }

    private void UpdateBagEquip()
    {
        // By level, a level 9 piece of QualityLevel 3 comes before a level 5 piece of QualityLevel
        // 6; by quality it is the other way round. Parts count from 1 and slots from 0, so
        // CurEquipRoot must be in order of part: part 3 is compared with CurEquipRoot[2].
        var gear = Global.GetNoWearAllEquipData()
            .OrderByDescending(piece => SortType ? (piece.Level, piece.Table.QualityLevel) : (piece.Table.QualityLevel, piece.Level))
            .ThenBy(static piece => piece.Table.Id)
            .Select(piece => new EquipPrefabModel(piece, worn: CurEquipRoot[piece.Table.Part - 1].CurModel));
        // Boxes stay on top and materials at the end whatever the sorting, and the count below
        // includes all three kinds.
        List.SetItems([
            .. Global.GetOptionalItemBox().Select(static box => new EquipPrefabModel(box)),
            .. gear,
            .. Global.GetEquipUpLevelItems().Select(static item => new EquipPrefabModel(item)),
        ]);
        bagCount.SetNumber(List.Data.Count);
        // The text is that of the other sorting, the one the next click brings.
        SortText.SetText(SortType ? "EquipUI_Sort_Quality" : "EquipUI_Sort_Level");
    }

    private void SortEquip()
    {
        SortType = !SortType;
        UpdateBagEquip();
        List.ScrollTo(0, viewShare: 1);
    }
}
