/*
 * Turns a privilege type and its value into a text and an icon, which one switch picks together.
 */
using PrivilegeType = Gloamfield.Shared.Tables.TableDefine.PrivilegeType;

namespace Gloamfield.Client.Screens.Shop;

/// <summary>One privilege of a month card, in words.</summary>
public sealed class MonthBuffPrefab : Component
{
    public Label buff = null!;
    public Image buffIcon = null!;

    public void UpdateData(PrivilegeType type, int value)
    {
        // A type without an arm of its own falls through to the text and icon for no ads, so a new
        // privilege needs an arm here or it is shown as that one.
        var (key, picture) = type switch
        {
            PrivilegeType.PatrolIncome => ("MonthCard_right1", "icons/patrol"),
            PrivilegeType.FastPatro => ("MonthCard_right2", "icons/quick-patrol"),
            PrivilegeType.PhysicalLimit => ("MonthCard_right3", "items/energy"),
            PrivilegeType.SkillRefreshTimes => ("MonthCard_right4", "icons/refresh"),
            PrivilegeType.TimeSpeed => ("MonthCard_right5", "icons/speed"),
            PrivilegeType.ChallengeSweep => ("MonthCard_ChallengeSweep", "icons/trials"),
            _ => ("MonthCard_NoAds", "icons/video"),
        };
        buff.SetText(key, value);
        buffIcon.Picture = Stage.Pictures.Find(picture);
    }
}
