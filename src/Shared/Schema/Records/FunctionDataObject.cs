namespace Gloamfield.Shared.Schema.Records;

/// <summary>The game functions whose opening the player has been shown.</summary>
public sealed class FunctionDataObject
{
    public List<int> FuncIds = [];
}
