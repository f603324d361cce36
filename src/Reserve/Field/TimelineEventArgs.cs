using Gloamfield.Reserve.Timelines;

namespace Gloamfield.Reserve.Field;

/// <summary>Tells that a timeline has come to one of its marks.</summary>
public sealed class TimelineEventArgs : ClientEventArgsBase<TimelineEventArgs>
{
    public string EventName { get; set; } = "";

    public Timeline? Timeline { get; set; }

    public override void Clear() => (EventName, Timeline) = ("", null);
}
