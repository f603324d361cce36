using Gloamfield.Engine.Ui;

namespace Gloamfield.Client.Ui;

/// <summary>Fills the <see cref="ListView"/> beside it: each row carries a <see cref="RecyclerBaseItem"/>, which shows its model.</summary>
public sealed class RecyclerGridAdapter : UiPart
{
    public ListView List => Get<ListView>() ?? throw new InvalidOperationException($"{this} needs a ListView");

    /// <param name="freezeEnd">Keeps the distance to the end instead of that to the start.</param>
    public void SetItems(IReadOnlyList<RecyclerBaseModel> items, bool freezeEnd = false) =>
        List.Show(items, static (RecyclerBaseItem row, RecyclerBaseModel model) => row.UpdateViews(model), freezeEnd);

    public void ClearItemsAndUpdate() => SetItems([]);
}
