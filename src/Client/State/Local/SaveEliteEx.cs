namespace Gloamfield.Client.State;

/// <summary>An elite that was alive when the battle was saved.</summary>
public sealed class SaveEliteEx
{
    public int id;
    public int hp;
    public int waveId;
    public List<int> drops = [];
}
