namespace Gloamfield.Client.Framework;

/// <summary>Data from the server that tells of its changes. The notice's name is the class of what is kept.</summary>
public abstract class IGlobalData
{
    /// <summary>Stands in notices that carry no data.</summary>
    public static readonly object s_NullEventParam = new();

    protected static void Notify<T>(object? change) => DataContainerUpdateEventManager.AddEvent(typeof(T).Name, change);
}
