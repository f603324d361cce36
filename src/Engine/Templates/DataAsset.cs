namespace Gloamfield.Engine.Templates;

/// <summary>Values that a designer writes into a file of their own, shared by all who name it: never change them in the game.</summary>
public abstract class DataAsset
{
    /// <summary>The file's name within the content, without its ending.</summary>
    public string AssetName { get; internal set; } = "";

    /// <summary>
    /// Called once when the file was read: the place to prepare what the values are needed for, and to throw what is wrong.
    /// </summary>
    protected internal virtual void OnLoaded() { }
}
