namespace Gloamfield.Client.Screens.Growth;

/// <summary>A charm in the list of all.</summary>
public sealed class MyAccessoryModel(AccessoryModel charm) : RecyclerBaseModel
{
    public AccessoryModel model { get; } = charm;
}
