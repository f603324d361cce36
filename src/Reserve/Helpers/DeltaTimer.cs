namespace Gloamfield.Reserve.Helpers;

/// <summary>Says yes at its first tick, and then once in each interval.</summary>
public sealed class DeltaTimer(float interval)
{
    private float _overdue;

    public void Reset() => _overdue = -interval;

    public bool Tick(float delta)
    {
        if ((_overdue += delta) <= 0)
            return false;
        _overdue -= interval;
        return true;
    }
}
