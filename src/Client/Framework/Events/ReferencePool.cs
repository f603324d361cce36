namespace Gloamfield.Client.Framework;

/// <summary>Keeps ended objects of one class for their next use.</summary>
public static class ReferencePool<T> where T : IReference, new()
{
    private static readonly Stack<T> Spare = new();

    public static T Acquire() => Spare.TryPop(out var spare) ? spare : new T();

    public static void Release(T reference)
    {
        reference.Clear();
        Spare.Push(reference);
    }
}

/// <summary>An object that can be used again once it has forgotten everything.</summary>
public interface IReference
{
    void Clear();
}
