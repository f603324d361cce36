namespace Gloamfield.Client.Framework;

/// <summary>A plain object made at its first use and kept for the run.</summary>
public abstract class ISingleton<T> where T : ISingleton<T>, new()
{
    private static T? _instance;

    public static T Instance => _instance ??= new T();
}
