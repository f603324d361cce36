using Gloamfield.Engine.Scenes;
using Gloamfield.Engine.Ui;
using static Gloamfield.Shared.Tables.TableDefine;

namespace Gloamfield.Client.Ui;

/// <summary>A place where the player finds more of something.</summary>
public sealed class MaterialDefPrefab : Component
{
    public Label way = null!;
    public Image picture = null!;
    public UILogicButton go = null!;

    public void Show(WayType type, Action<WayType> action)
    {
        var (key, icon) = type switch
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
        go.Clicked += () => action(type);
    }
}
