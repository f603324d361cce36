namespace Gloamfield.Client.Util;

/// <summary>A gate that lets one call through and then closes for so many seconds of game time.</summary>
public sealed class IntervalTime(float interval)
{
    private double _lastPassed = double.NegativeInfinity;

    public float Interval { get; set; } = interval;

    /// <summary>True while the gate is closed; otherwise the call goes through and the gate closes.</summary>
    public bool Invalid()
    {
        var now = ClientEntry.Stage!.Clock.GameTime;
        if (now - _lastPassed <= Interval)
            return true;

        _lastPassed = now;
        return false;
    }
}
