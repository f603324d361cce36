namespace Gloamfield.Client.Ui;

/// <summary>Fills the <see cref="ListView"/> beside it: each row carries a <see cref="RecyclerBaseItem"/>, which shows its model.</summary>
public abstract class RecyclerAdapter : UiPart
{
    /// <summary>Shown while there are no rows.</summary>
    public SceneObject? emptyHint;

    public ListView List => Get<ListView>() ?? throw new InvalidOperationException($"{this} needs a ListView");

    public IReadOnlyList<RecyclerBaseModel> Data => Models;

    protected List<RecyclerBaseModel> Models { get; private set; } = [];

    /// <param name="freezeEnd">Keeps the distance to the end instead of that to the start.</param>
    public virtual void SetItems(IEnumerable<RecyclerBaseModel> items, bool freezeEnd = false)
    {
        Models = [.. items];
        NotifyAdapter(freezeEnd);
    }

    /// <summary>Shows the models anew, after they have changed.</summary>
    public void NotifyAdapter(bool freezeEnd = false)
    {
        List.Show(Models.Count, (row, index) => ViewOf(row).UpdateViews(Models[index]), freezeEnd);
        emptyHint?.Active = Models.Count == 0;
    }

    /// <summary>Empties it, and what it shows next is seen from the start.</summary>
    public void ClearItemsAndUpdate()
    {
        List.Position = Vector2.Zero;
        SetItems([]);
    }

    /// <param name="viewShare">The place in the view where the row comes to: 0 the start, 0.5 the middle.</param>
    /// <param name="rowShare">The place of the row that comes there.</param>
    public void ScrollTo(int index, float viewShare = 0, float rowShare = 0, float seconds = 0) =>
        List.ScrollTo(index, seconds, viewShare, rowShare);

    /// <summary>The last one counts: a screen adds its own to a piece that has one, such as an icon.</summary>
    private static RecyclerBaseItem ViewOf(SceneObject row)
    {
        for (var i = row.Components.Count - 1; i >= 0; i--)
        {
            if (row.Components[i] is RecyclerBaseItem view)
                return view;
        }

        throw new InvalidOperationException($"{row} has no {nameof(RecyclerBaseItem)}");
    }
}
