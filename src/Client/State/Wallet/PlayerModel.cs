namespace Gloamfield.Client.State;

/// <summary>The player's level, and his experience within it.</summary>
public sealed class PlayerModel
{
    public int level { get; set; } = 1;

    public int exp { get; set; }
}
