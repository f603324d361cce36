/*
 * Draws one row of the chest list from its model, with a look that follows the chest's state at
 * that moment.
 */
namespace Gloamfield.Client.Screens.Hub;

/// <summary>A chest of the main levels with its goal: locked, shining, or open and empty.</summary>
public sealed class ChapterBoxPrefabItem : RecyclerBaseItem
{
    public SceneObject obj = null!;
    public SceneObject Lock = null!;
    public SceneObject shine = null!;
    public Image Icon = null!;
    public Label chaptername = null!;
    public Label condition = null!;

    public override void UpdateViews(RecyclerBaseModel model)
    {
        var box = ((ChapterBoxPrefabModel)model).data;
        // A row without a chest is hidden but still takes its room in the list.
        obj.Active = box != null;
        if (box == null)
            return;

        chaptername.SetText(Utils.StringKey.Battle.MissionBox_Item_Mission, box.LevelTable.Id);
        condition.Text = box.Goal;
        Icon.Picture = Stage.Pictures.Find(box.PictureOf(isOpen: box.State == RewardState.Claimed));
        Lock.Active = box.State == RewardState.ToCome;
        // Shine and sway are set together on every pass, so a row shown again for a chest that is
        // not due stops moving.
        shine.Active = Icon.Get<Sway>()!.Enabled = box.State == RewardState.Due;
    }
}

/// <param name="data">None for an empty row.</param>
public sealed class ChapterBoxPrefabModel(UIChapterBox.ChapterData? data) : RecyclerBaseModel
{
    public UIChapterBox.ChapterData? data { get; } = data;
}
