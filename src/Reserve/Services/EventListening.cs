using Envelopes.Game.Proto;
using Gloamfield.Reserve.Web;
using Google.Protobuf;

namespace Gloamfield.Reserve.Services;

/// <summary>Listens to the bus until the listener's screen closes, its entity is hidden or its object is destroyed.</summary>
public static class EventListening
{
    public static void EventSubscribeAutoRelease(this Component listener, int eventId, EventBus.Handler handler)
    {
        var (bus, showing) = (ClientEntry.Event, (listener as EntityLogic)?.EntityId);
        listener.Listen(() => bus.Subscribe(eventId, Hear), () => bus.Unsubscribe(eventId, Hear));

        void Hear(object? sender, ClientEventArgs args)
        {
            if (listener is EntityLogic entity && (!entity.IsShown || entity.EntityId != showing))
                bus.Unsubscribe(eventId, Hear);
            else
                handler(sender, args);
        }
    }

    /// <summary>Calls whenever data of that class has changed.</summary>
    public static void SetGlobalDataChangeCall<TGlobal>(this Component listener, Action callback) =>
        listener.EventSubscribeAutoRelease(GlobalDataUpdatedEventArgs.EventId, (_, args) =>
        {
            if (((GlobalDataUpdatedEventArgs)args).Name == typeof(TGlobal).Name)
                callback();
        });

    /// <summary>Calls with each reply to that action; a refusal is only logged.</summary>
    public static void SetHttpResponseCallback(this Component listener, OpCode cmd, uint cmdAction, Action<IMessage?> callback) =>
        listener.EventSubscribeAutoRelease(HttpResponseEvent.EventId, (_, args) =>
        {
            var reply = (HttpResponseEvent)args;
            if (reply.OpCode != (int)cmd || reply.Action != cmdAction)
                return;
            if (reply.ErrorCode == 0)
                callback(reply.PB);
            else
                listener.Stage.Log.Info($"Error Code :{reply.ErrorCode} cmd:{cmd} action{cmdAction}");
        });
}
