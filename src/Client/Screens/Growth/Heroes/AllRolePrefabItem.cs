/*
 * Draws one hero's card in a recycled list. UpdateViews keeps the model it is given for later
 * clicks and sets the whole look anew from the table row and the player's own data, since the same
 * card may have shown another hero before. A click goes to the SelectRole action that the model
 * carries.
 */
using Gloamfield.Engine;

namespace Gloamfield.Client.Screens.Growth;

/// <summary>A hero's card. One whom the player does not have yet stands in the dark, above the shards found so far.</summary>
public sealed class AllRolePrefabItem : RecyclerBaseItem
{
    private static readonly Color InTheDark = Color.Parse("#8c84a4");

    public UILogicButton button = null!;
    public Image Frame = null!;
    public Image icon = null!;
    public Label nameLabel = null!;
    public SceneObject select = null!;
    public SceneObject mask = null!;
    public SceneObject tips = null!;
    public SceneObject sImg = null!;

    /// <summary>He could come along.</summary>
    public SceneObject redDot = null!;

    public Bar shards = null!;
    public Label shardCount = null!;

    public AllRolePrefabModel data { get; private set; } = null!;

    public override void UpdateViews(RecyclerBaseModel model)
    {
        data = (AllRolePrefabModel)model;
        var owned = ClientEntry.Global.GetRole(data.table.Id);
        Frame.Picture = QualityFrame.Of(data.table.Quality);
        icon.Picture = Stage.Pictures.Find(data.table.Icon);
        icon.Tint = owned == null ? InTheDark : Color.White;
        nameLabel.SetText(data.table.Name);
        (mask.Active, tips.Active) = (owned == null, owned is { Battle: true });
        (select.Active, sImg.Active) = (data.IsSelected, data.table.IsRankS);
        redDot.Active = ClientEntry.Global.CanUnlock(data.table);

        // Only the last entry of the cost is shown, and an empty cost gives 0 and 0. Dividing by
        // at least 1 keeps that from failing; 15 held of 60 fill 0.25 of the bar.
        var (shard, needed) = data.table.UnlockItem.LastOrDefault();
        var held = ClientEntry.Global.GetOwned(shard);
        shards.Amount = (float)held / Math.Max(1, needed);
        shardCount.Text = $"{held}/{needed}";
    }

    public void OnClickSelectBtn()
    {
        if (!data.IsSelected)
            data.SelectRole();
    }

    protected override void CpnAwake() => button.Clicked += OnClickSelectBtn;
}
