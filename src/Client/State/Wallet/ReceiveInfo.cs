namespace Gloamfield.Client.State;

/// <summary>Which counters of the wallet have changed unseen: the top bar follows them only when the reward has been shown.</summary>
public sealed class ReceiveInfo
{
    public const int LevelUpMask = 1;
    public const int GemsMask = 2;
    public const int GoldMask = 4;
    public const int MaskExp = 8;
    public const int PowerMask = 16;

    public int RecieveMask { get; private set; }

    /// <summary>The next change is shown at once.</summary>
    public bool Immediately { get; set; }

    public void AddMask(int bits)
    {
        if (!Immediately)
            RecieveMask |= bits;
    }

    public void DelMask(int bits) => RecieveMask &= ~bits;

    /// <summary>Whether one of these waits to be shown; 0 asks for any.</summary>
    public bool GetInfo(int bits) => (bits == 0 ? RecieveMask : RecieveMask & bits) != 0;

    /// <summary>Everything has been shown.</summary>
    public void Reset() => (RecieveMask, Immediately) = (0, false);
}
