namespace Gloamfield.Client.State;

/// <summary>Films that were watched for a reward that has not come for good. The fields' names are those of the save file.</summary>
public sealed class FilmBook
{
    /// <summary>Places of those whose reward is still on its way, or would be undone if the game ended now.</summary>
    public List<string> Open = [];

    /// <summary>Places of those that were watched in vain: the next one there is spared.</summary>
    public List<string> Lost = [];

    /// <summary>The game has ended, and with it all that was on its way.</summary>
    public void Lose()
    {
        Lost.AddRange(Open);
        Open.Clear();
    }
}
