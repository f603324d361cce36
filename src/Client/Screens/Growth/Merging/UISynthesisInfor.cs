/*
 * Shows a finished merge in two steps. OnInitDisplay fills in the gains from Merged and starts
 * synani, whose callback hides the animation and reveals the result. The close button then either
 * closes the screen or first swaps the gains for the result panel.
 */
namespace Gloamfield.Client.Screens.Growth;

/// <summary>A merge has succeeded: its pieces come together, and the result is shown with all that it has gained.</summary>
public sealed class UISynthesisInfor : UIDisplay<Utils.UIParameter.UISynthesisInfor>
{
    public SynAnimation synani = null!;
    public MergeCeremony moment = null!;
    public ItemCommonPrefab ResultsObj = null!;
    public SceneObject gains = null!;
    public Label EquipName = null!;
    public StatLine LvText = null!;
    public StatLine AttText = null!;
    public EffectRow SkillText = null!;
    public AutoSynResult result = null!;
    public UILogicButton closebtn = null!;

    /// <summary>
    /// The main piece comes first in Merged, so the array must not be empty.
    /// </summary>
    private SynModel Main => DisplayData.Merged[0];

    protected override void OnInitDisplay()
    {
        closebtn.Clicked += OnClickCloseBtn;
        var outcome = MergeOutcome.Of(Main);
        outcome.Show(AttText, LvText);
        EquipName.Text = outcome.Name;
        SkillText.Object.Active = outcome.NewEffect != null;
        SkillText.Show(outcome.NewEffect ?? "", outcome.Quality, isUnlocked: true, Utils.Text.GetLanguageText("EquipCombine_New"));
        ResultsObj.SetSynResultData(Main);
        moment.Hide();
        synani.SetData(DisplayData.Merged, () =>
        {
            synani.Object.Active = false;
            moment.Reveal(outcome.Quality);
        });
    }

    protected override void OnDestoryDisplay()
    {
        synani.Object.Active = false;
        Stage.Tweens.Kill(synani);
        // EquipReturnItem is shared and decides what the close button does, so it is emptied on
        // leaving; leftovers would make the next gear merge open the result panel without cause.
        ClientEntry.Global.EquipReturnItem.Clear();
    }

    /// <summary>What the materials' levels have given back is shown first.</summary>
    private void OnClickCloseBtn()
    {
        // Charms, and gear merges that gave nothing back, close at once.
        if (Main.equip == null || ClientEntry.Global.EquipReturnItem.Count == 0)
        {
            CloseSelf();
            return;
        }

        gains.Active = false;
        result.SetData([Main.equip.Table.CompositeResults]);
    }
}
