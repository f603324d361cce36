/*
 * Pairs a way to get something with the action that leads there, and shows it as a row with a
 * caption, a picture and a button. UpdateViews stores the model, and a click runs that model's
 * action.
 */
namespace Gloamfield.Client.Ui;

/// <summary>A way to more of something, and what leads there.</summary>
public sealed class MaterialDefModel(WayType type, Action<WayType> action) : RecyclerBaseModel
{
    public WayType Type => type;

    public void Go() => action(type);
}

/// <summary>A place where the player finds more of something.</summary>
public sealed class MaterialDefPrefab : RecyclerBaseItem
{
    public Label way = null!;
    public Image picture = null!;
    public UILogicButton go = null!;

    /// <summary>
    /// Read at the moment of the click, so a row filled again leads to its latest way. Until the
    /// first UpdateViews it is null and a click does nothing.
    /// </summary>
    private MaterialDefModel? _data;

    public override void UpdateViews(RecyclerBaseModel model)
    {
        _data = (MaterialDefModel)model;
        // Ways without a case of their own, such as Chapter, get the battle caption and icon.
        var (key, icon) = _data.Type switch
        {
            WayType.Shop => ("FunctionName_Shop", "shop"),
            WayType.Activity => ("PopMaterialNeeded_guide2", "events"),
            WayType.Challenge => ("FunctionName_Trials", "trials"),
            WayType.DailyActivity => ("Entry_DailyLevels", "daily-levels"),
            WayType.DailyRechargeGift => ("GiftPackTitle1", "newcomer"),
            WayType.AdPrivilege => ("AdPrivilege", "video"),
            _ => ("PopMaterialNeeded_guide1", "battle"),
        };
        way.SetText(key);
        picture.Picture = Stage.Pictures.Find("icons/" + icon);
    }

    public void OnClickGoBtn() => _data?.Go();

    protected override void CpnAwake() => go.Clicked += OnClickGoBtn;
}
