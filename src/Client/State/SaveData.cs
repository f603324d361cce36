namespace Gloamfield.Client.State;

/// <summary>What this machine keeps of the player's game. The fields' names and order are those of the file.</summary>
public sealed class SaveData
{
    public List<int> fightLevels = [];

    /// <summary>A battle waits to be gone on with.</summary>
    public bool hasFightData;

    /// <summary>The hero was dead when the game was last left.</summary>
    public bool deadState;

    public SaveFightData fightData = new();
}
