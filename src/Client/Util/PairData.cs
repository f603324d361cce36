namespace Gloamfield.Client.Util;

/// <summary>An id and what belongs to it: a level, a count. The saved battle keeps such pairs, by these field names.</summary>
public sealed class PairData(int id = 0, int value = 0)
{
    public int id = id;
    public int value = value;
}
