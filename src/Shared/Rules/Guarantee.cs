namespace Gloamfield.Shared.Rules;

/// <summary>A chest's promise: within so many draws comes something of a certain drop row.</summary>
/// <param name="Missed">The draws since that last happened.</param>
public readonly record struct Guarantee(int Draws, int DropId, int Missed)
{
    /// <summary>1 when the very next draw brings it.</summary>
    public int Left => Math.Max(Draws - Missed, 1);
}
