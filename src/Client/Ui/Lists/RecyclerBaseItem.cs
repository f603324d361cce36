namespace Gloamfield.Client.Ui;

/// <summary>A row of a list. It is used again for another model whenever it comes back into view.</summary>
public abstract class RecyclerBaseItem : ComponentBase
{
    public abstract void UpdateViews(RecyclerBaseModel model);
}
