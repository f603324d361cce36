namespace Gloamfield.Client.Screens.Hub;

/// <summary>A level's island among the others: grey and locked until the player has come so far.</summary>
public sealed class ChapterPrefabItem : RecyclerBaseItem
{
    public SceneObject obj = null!;
    public SceneObject Unlock = null!;
    public SceneObject cleared = null!;
    public LevelIsland levelIsland = null!;

    public override void UpdateViews(RecyclerBaseModel model)
    {
        var level = ((ChapterPrefabModel)model).table;
        obj.Active = level != null;
        if (level == null)
            return;

        levelIsland.Show(level, withHero: level.Id == ClientEntry.Global.Levelid);
        Unlock.Active = !UIChapter.IsUnlocked(level);
        cleared.Active = level.Id < ClientEntry.Global.LevelNow;
        var pictures = new List<Image>();
        levelIsland.Object.GetAllBelow(pictures, evenInactive: true);
        pictures.ForEach(picture => picture.Grey = Unlock.Active ? 1 : 0);
    }
}

/// <param name="table">None for the gap between the last level and the first.</param>
public sealed class ChapterPrefabModel(DRLevel? table) : RecyclerBaseModel
{
    public DRLevel? table { get; } = table;
}
