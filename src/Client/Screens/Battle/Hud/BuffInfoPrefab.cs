/*
 * Fills one card with the icon, name and description of a level rule; UIBuffInfo calls InitInfo
 * right after creating the card, and the rule's two parameters go into the description.
 */
using Gloamfield.Client.Ui;
using Gloamfield.Engine.Scenes;
using Gloamfield.Engine.Ui;
using Gloamfield.Shared.Tables;

namespace Gloamfield.Client.Screens.Battle.Hud;

/// <summary>A rule that bends a level.</summary>
public sealed partial class BuffInfoPrefab : Component
{
    public Image buffIcon = null!;
    public Label buffName = null!;
    public Label buffDesc = null!;

    public void InitInfo(DRLeveBuff rule)
    {
        buffIcon.Picture = Stage.Pictures.Find(rule.Icon);
        buffName.SetText(rule.Name);
        buffDesc.SetText(rule.Desc, rule.Param1, rule.Param2);
    }
}
