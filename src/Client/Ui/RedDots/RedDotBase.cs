namespace Gloamfield.Client.Ui;

/// <summary>Says whether the dots of one kind are on. A class of this kind is found by itself, wherever it lies.</summary>
public abstract class RedDotBase
{
    /// <summary>Asks for a kind as a whole instead of one of its tabs, days or slots.</summary>
    public const int General = -1;

    public abstract RedDotType Type { get; }

    /// <summary>False where nothing but the player's own doing changes it: then it is not asked again every few seconds.</summary>
    public virtual bool ComesByTheClock => true;

    /// <summary>Only looks: it changes nothing, and is false while what it needs is not known yet.</summary>
    /// <param name="para">A tab, day or slot, as the kind counts them, or <see cref="General"/>.</param>
    public abstract bool ShowRedDot(int para);
}
