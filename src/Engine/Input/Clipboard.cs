namespace Gloamfield.Engine.Input;

/// <summary>Where copied text waits. Without a window it is the game's own.</summary>
public class Clipboard
{
    public virtual string Text { get; set; } = "";
}
