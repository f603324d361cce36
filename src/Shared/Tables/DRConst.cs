namespace Gloamfield.Shared.Tables;

/// <summary>One number that the rules ask for by id: <see cref="TableDefine.ConstType"/>.</summary>
public sealed class DRConst : GameDataRowBase
{
    /// <summary>For people who read the table.</summary>
    public string Desc { get; private set; } = "";

    public float Data { get; private set; }

    public override void Parse(string[] cells)
    {
        var cell = new CellReader(this, cells);
        Id = cell.Int();
        Desc = cell.Text();
        Data = cell.Float();
    }
}
