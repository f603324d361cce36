namespace Gloamfield.Reserve.Services;

/// <summary>Listens to events for owners that may go, or that wait for only one.</summary>
public sealed class SimpleEventCallbackComponent : IClientComponent
{
    private readonly Dictionary<int, (int EventId, EventBus.Handler Handler)> _listeners = [];
    private int _callbackId;

    /// <param name="isOnceClear">It ends when the callback first answers true.</param>
    /// <returns>The number by which it is ended.</returns>
    public int RegistCallback(int eventId, object callbackOwner, Func<ClientEventArgs, bool> callback, bool isOnceClear)
    {
        var (id, call) = (++_callbackId, new Callback(args => callback((ClientEventArgs)args!), callbackOwner));
        _listeners[id] = (eventId, OnEvent);
        ClientEntry.Event.Subscribe(eventId, _listeners[id].Handler);
        return id;

        void OnEvent(object? sender, ClientEventArgs args)
        {
            if (call.InvokeHasReturn(args) && isOnceClear)
                UnRegistCallback(id);
        }
    }

    public bool UnRegistCallback(int registId)
    {
        if (!_listeners.Remove(registId, out var listener))
            return false;
        ClientEntry.Event.Unsubscribe(listener.EventId, listener.Handler);
        return true;
    }
}
