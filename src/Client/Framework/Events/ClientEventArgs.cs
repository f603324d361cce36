namespace Gloamfield.Client.Framework;

/// <summary>What an event tells. Its class says which event it is.</summary>
public abstract class ClientEventArgs : IReference
{
    public abstract int Id { get; }

    public abstract void Clear();

    internal abstract void Release();
}

/// <summary>Gives each class of events its own id and its own pool.</summary>
public abstract class ClientEventArgsBase<T> : ClientEventArgs where T : ClientEventArgsBase<T>, new()
{
    public static readonly int EventId = EventIds.Next();

    public override int Id => EventId;

    public static T Create() => ReferencePool<T>.Acquire();

    internal override void Release() => ReferencePool<T>.Release((T)this);
}

internal static class EventIds
{
    private static int _last;

    public static int Next() => Interlocked.Increment(ref _last);
}
