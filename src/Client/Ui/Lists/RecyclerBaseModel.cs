namespace Gloamfield.Client.Ui;

/// <summary>What one row of a list shows.</summary>
public abstract class RecyclerBaseModel
{
    public int id { get; set; }

    /// <summary>How far its row is unfolded while it comes or goes, from 0 to 1.</summary>
    public float expandedAmount { get; set; } = 1;
}
