namespace Gloamfield.Client.Screens.Hub;

/// <summary>An offer or sign-in that shows itself on the battle page. It lies in its feature's folder and is found by itself.</summary>
public abstract class PopUpRule
{
    public abstract UIMain.PopUI Kind { get; }

    /// <summary>Asked when the main screen opens, and again when its turn has come.</summary>
    public abstract bool IsDue { get; }

    /// <summary>Whether the player has asked for it, so that it doesn't count as this visit's offer.</summary>
    public virtual bool IsWanted => false;

    /// <summary>The next pop-up waits until what this opens has closed.</summary>
    public abstract void Open(UIMain main);
}
