namespace Gloamfield.Shared.Tables;

/// <summary>What raising a pet costs; the id is the present level.</summary>
public sealed class DRPetUpgrade : GameDataRowBase
{
    /// <summary>Nothing reads it.</summary>
    public int PetLevel { get; private set; }

    public int Gold { get; private set; }
    public int Food { get; private set; }

    public override void Parse(string[] cells)
    {
        var cell = new CellReader(this, cells);
        Id = cell.Int();
        PetLevel = cell.Int();
        Gold = cell.Int();
        Food = cell.Int();
    }
}
