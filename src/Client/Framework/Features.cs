namespace Gloamfield.Client.Framework;

/// <summary>Finds what features contribute from their own folders, so that no file has to name them all.</summary>
public static class Features
{
    /// <summary>A new object of each class of the game that is a T.</summary>
    public static List<T> All<T>() => [.. Classes<T>.Found.Select(static type => (T)Activator.CreateInstance(type)!)];

    private static class Classes<T>
    {
        public static readonly Type[] Found =
            [.. typeof(Features).Assembly.GetTypes().Where(static type => type.IsAssignableTo(typeof(T)) && !type.IsAbstract)];
    }
}
