namespace Gloamfield.Client.Framework;

/// <summary>One holder's share of the wait lock. Ending it twice, or after the lock gave up by itself, frees nobody else.</summary>
public sealed class WaitHold : IDisposable
{
    private readonly GameWaitLock _lock;

    internal WaitHold(GameWaitLock held) => _lock = held;

    public void Dispose() => _lock.Release(this);
}
