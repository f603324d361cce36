namespace Gloamfield.Server.Testers;

/// <summary>What a player has been allowed through the testers' calls.</summary>
public sealed class TesterRights
{
    public bool EntersAnyLevel { get; set; }
}
