namespace Gloamfield.Engine.Templates;

/// <summary>Values that a designer writes into a file of their own, shared by all who name it: never change them in the game.</summary>
public abstract class DataAsset
{
    /// <summary>
    /// Called once when the file was read: the place to prepare what the values are needed for. A <see cref="FormatException"/> says
    /// what is wrong; the file's name comes by itself.
    /// </summary>
    protected internal virtual void OnLoaded() { }
}
