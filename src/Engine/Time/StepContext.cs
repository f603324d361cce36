/*
 * Work posted from other threads waits in a queue until RunPosted runs it, which belongs on the
 * thread that built the context. Send runs its work at once on that thread; from another it blocks
 * until RunPosted gets there.
 */
using System.Collections.Concurrent;

namespace Gloamfield.Engine.Time;

/// <summary>Brings awaited work back onto the game's thread, between two steps.</summary>
internal sealed class StepContext(Log log) : SynchronizationContext
{
    private readonly ConcurrentQueue<(SendOrPostCallback Call, object? State)> _posted = new();
    private readonly Thread _thread = Thread.CurrentThread;

    public bool HasPosted => !_posted.IsEmpty;

    public override void Post(SendOrPostCallback d, object? state) => _posted.Enqueue((d, state));

    public override void Send(SendOrPostCallback d, object? state)
    {
        if (Thread.CurrentThread == _thread)
        {
            d(state);
            return;
        }

        using var done = new ManualResetEventSlim();
        Post(_ =>
        {
            try
            {
                d(state);
            }
            finally
            {
                // Set even when the work throws, or the sender would wait for ever; the exception
                // ends up in RunPosted's log.
                done.Set();
            }
        }, null);
        done.Wait();
    }

    public void RunPosted()
    {
        // Counted once, so work that posts more work can't keep this loop going.
        for (var left = _posted.Count; left > 0 && _posted.TryDequeue(out var posted); left--)
        {
            try
            {
                posted.Call(posted.State);
            }
            catch (Exception fault)
            {
                log.Error("Work that came back to the game's thread failed", fault);
            }
        }
    }
}
