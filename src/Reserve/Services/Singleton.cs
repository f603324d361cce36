namespace Gloamfield.Reserve.Services;

/// <summary>The one object of a class that nobody else may make: its constructor can be private.</summary>
public abstract class Singleton<T> where T : Singleton<T>
{
    private static T? _inst;

    public static T Instance => _inst ??= (T)Activator.CreateInstance(typeof(T), nonPublic: true)!;
}
