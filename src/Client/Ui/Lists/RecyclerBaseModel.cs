namespace Gloamfield.Client.Ui;

/// <summary>What one row of a list shows.</summary>
public abstract class RecyclerBaseModel
{
    public int id { get; set; }
}
