using Gloamfield.Shared.Tables;

namespace Gloamfield.Client.State;

/// <summary>A piece of equipment.</summary>
public sealed class EquipModel(DREquipment table)
{
    public DREquipment Table => table;
}
