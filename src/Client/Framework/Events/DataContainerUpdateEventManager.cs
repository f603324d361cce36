namespace Gloamfield.Client.Framework;

/// <summary>Collects notices of changed data, so that a burst of changes causes one event per kind.</summary>
public static class DataContainerUpdateEventManager
{
    private const int StepsPerPost = 5;

    private static readonly List<(string Name, List<object?> Changes)> Events = [];
    private static int _updateCount;

    public static void AddEvent(string typeName, object? changeData)
    {
        var index = Events.FindIndex(known => known.Name == typeName);
        if (index < 0)
        {
            index = Events.Count;
            Events.Add((typeName, []));
        }

        Events[index].Changes.Add(changeData);
    }

    /// <summary>Called every step: on every fifth one that finds notices, all of them go out.</summary>
    public static void PostAllEvent()
    {
        if (Events.Count == 0 || ++_updateCount % StepsPerPost != 0)
            return;
        foreach (var (name, changes) in Events)
        {
            var args = GlobalDataUpdatedEventArgs.Create();
            args.Set(name, changes);
            ClientEntry.Event.Fire(null, args);
        }

        Events.Clear();
    }
}
