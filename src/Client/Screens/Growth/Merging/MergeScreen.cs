using static Gloamfield.Client.Util.Const.Path;

namespace Gloamfield.Client.Screens.Growth;

/// <summary>
/// Where gear or charms are merged: a bench with what is chosen and what would come of it, above a list to choose from. The choice itself
/// is <see cref="GlobalComponent.CurSynEquip"/>; the screen only shows it.
/// </summary>
public abstract class MergeScreen : UIDisplay
{
    public MergeBench bench = null!;
    public RecyclerGridAdapter List = null!;
    public Filter FilterObj = null!;

    /// <summary>Tells what to do next.</summary>
    public Label Des = null!;

    /// <summary>What would come of it.</summary>
    public SceneObject DesObj = null!;

    public Label DesName = null!;
    public StatLine curAtt = null!;
    public StatLine curLv = null!;
    public Label nextSkillDes = null!;
    public UILogicButton SynthesisBtn = null!;
    public UILogicButton AutoBtn = null!;

    protected static GlobalComponent Global => ClientEntry.Global;

    protected static SynModel? Main => Global.CurSynEquip[0];

    /// <summary>The key of the words below an empty bench.</summary>
    protected abstract string Guide { get; }

    /// <summary>Whether anything in the player's bag has all that it takes to be merged.</summary>
    protected abstract bool HasMergeable { get; }

    /// <summary>Whether merging all at one click would do anything.</summary>
    protected abstract bool CanMergeAll { get; }

    private ItemCommonPrefab[] Slots => [bench.main, .. bench.materials];

    /// <summary>Lays something on the bench, or takes it back when it lies there.</summary>
    /// <param name="from">Where the player has taken it.</param>
    public void Toggle(SynModel stuff, Vector2 from)
    {
        var before = Global.CurSynEquip.ToArray();
        if (Global.FindCurSynList(stuff))
            TakeBack(stuff);
        else if (!Global.IsSynReady)
            Pick(stuff);
        RefreshData();
        if (Global.IsSynReady)
            Stage.Ui.Focus.MoveTo(SynthesisBtn); // it lies beyond a list that may be long
        if (Main != before[0])
            List.ScrollTo(0, viewShare: 1);
        if (Main != before[0] && Main != null)
            bench.result.Pop(from: 0.5f);
        foreach (var (slot, cell) in Slots.Index().Where(slot => before[slot.Index] == null && Global.CurSynEquip[slot.Index] != null))
            cell.FlyFrom(from, slower: 1 + slot * 0.3f);
    }

    /// <summary>All that is listed for the present choice and filter, in its order.</summary>
    protected abstract IEnumerable<SynthesisModel> Candidates();

    protected virtual void Pick(SynModel stuff) => Global.AddCurSynList(stuff);

    protected virtual void TakeBack(SynModel stuff) => Global.DelCurSynList(stuff);

    /// <summary>What an empty slot asks for: a pale likeness, and its name in the colour of its quality.</summary>
    protected abstract (SynModel Likeness, string Name) Wanted();

    /// <summary>Has the server merge what lies on the bench.</summary>
    protected abstract Task<bool> Merge();

    /// <summary>Has the server merge all that is lesser, and gives what has come of it.</summary>
    protected abstract Task<Utils.UIParameter.UIAutoSyn> MergeAll();

    /// <summary>The name of a chosen material that the player would miss.</summary>
    protected virtual string? DearMaterial() => null;

    protected override void OnInitDisplay()
    {
        SynthesisBtn.Clicked += OnClickSynBtn;
        AutoBtn.Clicked += () => Stage.Begin(OnClickAutoSynEquip);
        FilterObj.Changed += _ => RefreshData();
        foreach (var (slot, cell) in Slots.Index())
            cell.OnClick = () => OnClickSynEquip(slot);
    }

    protected internal override void OnRefreshView() => RefreshData();

    protected override void OnDestoryDisplay() => Global.ClearCurSynEquip();

    protected void RefreshData()
    {
        ShowBench();
        List.SetItems(Candidates());
        FilterObj.Object.Active = AutoBtn.Object.Active = Main == null;
        SynthesisBtn.Object.Active = Main != null;
        SynthesisBtn.Interactable = Global.IsSynReady;
        SynthesisBtn.SetButtonState(Global.IsSynReady);
    }

    private void ShowBench()
    {
        bench.Clear(Main == null ? bench.materials.Length : Global.SynthsisNum);
        bench.result.Get<Button>()!.Interactable = DesObj.Active = Main != null;
        foreach (var (cell, stuff) in Slots.Zip(Global.CurSynEquip))
            cell.Get<Button>()!.Interactable = stuff != null; // keys pass over empty ones
        if (Main == null)
        {
            Des.SetText(HasMergeable ? Guide : "Equip_NothingFits");
            AutoBtn.SetButtonState(CanMergeAll);
            return;
        }

        var (likeness, name) = Wanted();
        foreach (var (cell, stuff) in Slots.Zip(Global.CurSynEquip))
        {
            cell.SetSynStuffData(stuff ?? likeness);
            cell.IsGrey = cell.IsUnknown = stuff == null;
        }

        Des.SetText("EquipCombine_Need", Global.SynthsisNum, name);
        bench.result.SetSynResultData(Main);
        bench.ready.Active = Global.IsSynReady;
        var outcome = MergeOutcome.Of(Main);
        outcome.Show(curAtt, curLv, arrow: "> ");
        DesName.Text = outcome.Name;
        nextSkillDes.ShowWithin(outcome.NewEffect);
    }

    private void OnClickSynEquip(int slot)
    {
        if (Global.CurSynEquip[slot] is { } stuff)
            Toggle(stuff, default);
    }

    private void OnClickSynBtn()
    {
        if (DearMaterial() is not { } name)
        {
            Stage.Begin(MergeChosen);
            return;
        }

        Utils.UI.OpenMsgBox(new Utils.UIParameter.UIMessageBox
        {
            content = Utils.Text.GetLanguageText("EquipCombine_UsesUp", Utils.Text.GetLanguageText(name)),
            okLabel = Utils.Text.GetLanguageText("Equip_Merge"), OnOkEvent = () => Stage.Begin(MergeChosen),
        });
    }

    private async Task MergeChosen()
    {
        SynModel[] merged = [.. Global.CurSynEquip.OfType<SynModel>()];
        if (!await Merge())
        {
            Utils.UI.OpenUITips("Tips_CombineError");
            return;
        }

        SynAction();
        Utils.UI.OpenUI(PrefabUI.UISynthesisInfor, new Utils.UIParameter.UISynthesisInfor { Merged = merged });
    }

    private void SynAction()
    {
        Global.ClearCurSynEquip();
        if (!IsClosed)
            RefreshData();
    }

    private async Task OnClickAutoSynEquip()
    {
        var made = await MergeAll();
        if (made is { EquipList: [], AccessorieList: [] })
            Utils.UI.OpenUITips("Equip_Disable_CombineAll");
        else
            Utils.UI.OpenUI(PrefabUI.UIAutoSyn, made);
    }
}
