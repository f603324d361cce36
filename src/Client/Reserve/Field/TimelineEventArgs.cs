using Gloamfield.Client.Framework;
using Gloamfield.Client.Reserve.Timelines;

namespace Gloamfield.Client.Reserve.Field;

/// <summary>Tells that a timeline has come to one of its marks.</summary>
public sealed class TimelineEventArgs : ClientEventArgsBase<TimelineEventArgs>
{
    public string EventName { get; set; } = "";

    public Timeline? Timeline { get; set; }

    public override void Clear() => (EventName, Timeline) = ("", null);
}
