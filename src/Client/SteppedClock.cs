namespace Gloamfield.Client;

/// <summary>A clock for the server inside a game without a window. It stands still until it is moved.</summary>
public sealed class SteppedClock : TimeProvider
{
    private long _ticks; // the server reads them on its own thread

    public DateTimeOffset Now
    {
        get => new(Interlocked.Read(ref _ticks), TimeSpan.Zero);
        set => Interlocked.Exchange(ref _ticks, value.UtcTicks);
    }

    public override DateTimeOffset GetUtcNow() => Now;
}
