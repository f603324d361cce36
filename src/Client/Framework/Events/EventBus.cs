using Gloamfield.Engine;

namespace Gloamfield.Client.Framework;

/// <summary>
/// Carries events from whoever knows something to whoever wants to know it. A fired event is delivered at the next step,
/// so no handler runs in the middle of somebody else's work.
/// </summary>
public sealed class EventBus(Log log)
{
    public delegate void Handler(object? sender, ClientEventArgs args);

    private readonly Dictionary<int, List<Handler>> _handlers = [];
    private Queue<(object? Sender, ClientEventArgs Args)> _fired = new();
    private Queue<(object? Sender, ClientEventArgs Args)> _delivered = new();

    public void Subscribe(int id, Handler handler)
    {
        if (!_handlers.TryGetValue(id, out var handlers))
            _handlers[id] = handlers = [];
        handlers.Add(handler);
    }

    public void Unsubscribe(int id, Handler handler)
    {
        if (_handlers.TryGetValue(id, out var handlers))
            handlers.Remove(handler);
    }

    public bool Check(int id, Handler handler) => _handlers.TryGetValue(id, out var handlers) && handlers.Contains(handler);

    public void Fire(object? sender, ClientEventArgs args) => _fired.Enqueue((sender, args));

    /// <summary>Delivers what was fired since the last step.</summary>
    public void Deliver()
    {
        (_fired, _delivered) = (_delivered, _fired);
        while (_delivered.TryDequeue(out var next))
        {
            if (_handlers.TryGetValue(next.Args.Id, out var handlers))
            {
                foreach (var handler in handlers.ToArray()) // handlers may come and go meanwhile
                    Call(handler, next.Sender, next.Args);
            }

            next.Args.Release();
        }
    }

    private void Call(Handler handler, object? sender, ClientEventArgs args)
    {
        try
        {
            handler(sender, args);
        }
        catch (Exception fault)
        {
            log.Error($"{handler.Method.DeclaringType?.Name} failed at a {args.GetType().Name}", fault);
        }
    }
}
