/*
 * Fills a recycled row from its AcceReplaceModel and passes clicks on to that model's action. A
 * charm already worn shows a text in place of the button.
 */
namespace Gloamfield.Client.Screens.Growth;

/// <summary>A line about a charm, with the button that puts it on.</summary>
public sealed class AcceReplacePrefab : RecyclerBaseItem
{
    public ItemCommonPrefab cell = null!;
    public Label Name = null!;
    public Label Att = null!;
    public UILogicButton BtnObj = null!;
    public SceneObject reddot = null!;
    public SceneObject equipedTxt = null!;

    public AcceReplaceModel data { get; private set; } = null!;

    public override void UpdateViews(RecyclerBaseModel model)
    {
        data = (AcceReplaceModel)model;
        var row = data.model.Table;
        cell.UpdateAccessoryData(row);
        Name.SetText(row.Name);
        Att.Text = $"{Utils.Text.GetLanguageText(row.Type == AccessoryModel.Attack ? "MaxAtk" : "MaxHp")} +{row.Add}";
        (BtnObj.Object.Active, equipedTxt.Active, reddot.Active) = (!data.model.IsEquip, data.model.IsEquip, data.RedDot);
        BtnObj.textLabel!.SetText(data.IsReplace ? "Change" : "RelicButtonWear");
    }

    /// <summary>
    /// Attached once, though the row is reused for other charms: the handler reads data at the
    /// click, so it acts on the charm shown then.
    /// </summary>
    protected override void CpnAwake() => BtnObj.Clicked += OnClickEquipBtn;

    private void OnClickEquipBtn() => data.action();
}
