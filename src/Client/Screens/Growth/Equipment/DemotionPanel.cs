/*
 * Offers two ways to take gear back, one per tab, and previews what each returns. Show sets the
 * piece and picks a tab, ChangeDemotionType redraws what depends on the tab, and OnClickDemotion
 * makes the matching server call. The panel does not hide itself: its owner does that on Left or
 * Done.
 */
namespace Gloamfield.Client.Screens.Growth;

/// <summary>Takes gear back to level 1, or also to the plain form of its colour. It shows beforehand all that comes back.</summary>
public sealed class DemotionPanel : UiPart
{
    private const int LevelTab = 0;
    private const int QualityTab = 1;

    public Label titleLabel = null!;
    public TabBar demotionTabs = null!;
    public ItemCommonPrefab DemotionRoot = null!;
    public RewardStrip DemotionItem = null!;
    public Label DemotionText = null!;
    public UILogicButton confirmBtn = null!;
    public UILogicButton leaveBtn = null!;

    private EquipModel _piece = null!;

    /// <summary>The player has thought better of it.</summary>
    public event Action? Left;

    public event Action? Done;

    private bool LowersQuality => demotionTabs.Chosen == QualityTab;

    public void Show(EquipModel piece)
    {
        _piece = piece;
        Object.Active = true;
        DemotionRoot.Show(piece);
        // Gear at level 1 has no levels to give back, so it starts on the quality tab. _piece has
        // to be set by now, because the redraw reads it.
        ChangeDemotionType(piece.Level > 1 ? LevelTab : QualityTab);
    }

    protected override void OnWoken()
    {
        demotionTabs.Changed += ChangeDemotionType;
        confirmBtn.Clicked += () => Stage.Begin(OnClickDemotion);
        leaveBtn.Clicked += () => Left?.Invoke();
    }

    private void ChangeDemotionType(int tab)
    {
        // This comes first, since LowersQuality reads the chosen tab, and Show calls this method
        // without a click.
        demotionTabs.Chosen = tab;
        var (title, confirm, whyNot) = LowersQuality
            ? ("EquipUIBreakDown_Quality_Title", "EquipUIBreakDown_Quality_DialogOK", "EquipUIBreakDownQuality_Tips")
            : ("EquipUIBreakDown_Title", "EquipUIBreakDown_DialogOK", "EquipUIBreakDownLevel_Tips");
        var isPossible = LowersQuality ? GlobalComponent.Merges.CanLower(_piece.Table) : _piece.Level > 1;
        titleLabel.SetText(title);
        confirmBtn.textLabel!.SetText(confirm);
        confirmBtn.SetButtonState(isPossible);
        confirmBtn.Interactable = DemotionItem.Object.Active = isPossible;
        DemotionText.Show(isPossible ? null : Utils.Text.GetLanguageText(whyNot));
        if (isPossible)
            DemotionData();
    }

    private void DemotionData()
    {
        var row = _piece.Table;
        // The first entry is the piece as it will be: its plain form on the quality tab, otherwise
        // the same gear. The refund for its levels follows on both tabs, so lowering the quality
        // of a level 5 piece returns its levels too.
        DemotionItem.Show([
            KeyValuePair.Create(LowersQuality ? row.DemoteEquipId : row.Id, 1),
            .. GlobalComponent.GearLevels.Refund(row, _piece.Level),
            .. LowersQuality ? GlobalComponent.Merges.PropsOfLowering(row) : [],
        ]);
        DemotionItem[0].SetLevel(1);
        DemotionItem[0].Get<Button>()!.Interactable = false; // its card would take the place of this one
    }

    private async Task OnClickDemotion()
    {
        var global = ClientEntry.Global;
        // A null answer counts as failure: the panel stays open and Done is not raised.
        if (await (LowersQuality ? global.RpcDownGradeEquip(_piece.uid) : global.RpcDownLevelEquip(_piece.uid)) == null)
            return;
        Utils.Sound.PlaySound(Shared.Tables.TableDefine.Audio.AudioIDType.GetRes);
        global.RefreshEquipUI();
        Done?.Invoke();
    }
}
