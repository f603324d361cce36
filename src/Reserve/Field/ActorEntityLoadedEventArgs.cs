namespace Gloamfield.Reserve.Field;

/// <summary>Tells that an actor has come onto the field.</summary>
public sealed class ActorEntityLoadedEventArgs : ClientEventArgsBase<ActorEntityLoadedEventArgs>
{
    public string EventName { get; private set; } = "";

    public long ActorId { get; private set; }

    public void Set(string eventName, long actorId) => (EventName, ActorId) = (eventName, actorId);

    public override void Clear() => Set("", 0);
}
