namespace Gloamfield.Engine.Templates;

/// <summary>Values that a designer writes into a file of their own, shared by all who name it: never change them in the game.</summary>
public abstract class DataAsset
{
    /// <summary>The file's name within the content, without its ending.</summary>
    public string AssetName { get; internal set; } = "";
}
