/*
 * Fills a card from one level row and enters that level when its button is clicked.
 */
using Gloamfield.Client.Framework;
using Gloamfield.Client.Ui;
using Gloamfield.Client.Util;
using Gloamfield.Engine.Scenes;
using Gloamfield.Engine.Ui;
using Gloamfield.Shared.Tables;

namespace Gloamfield.Client.Screens.Hub;

/// <summary>A level to enter.</summary>
public sealed class LevelCard : Component
{
    public UILogicButton Button = null!;
    public Label NumberLabel = null!;
    public Label NameLabel = null!;
    public Label DescLabel = null!;
    public Image Icon = null!;
    public SceneObject Won = null!;

    public void SetData(DRLevel level)
    {
        NumberLabel.SetNumber(level.Id);
        NameLabel.SetText(level.Name);
        DescLabel.SetText(level.Desc);
        Icon.Picture = Stage.Pictures.Find(level.Icon);
        // With LevelNow at 5, level 4 counts as won and level 5 does not.
        Won.Active = level.Id < ClientEntry.Global.LevelNow;
        // Each call adds a handler, so a card takes one level only.
        Button.Clicked += () => Utils.Game.EnterLevel(level);
    }
}
