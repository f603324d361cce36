/*
 * Adds up the seconds of its updates and destroys its object once they reach Duration; with isLoop
 * set nothing is counted.
 */
namespace Gloamfield.Reserve.Field;

/// <summary>An ornament that goes after a while.</summary>
public sealed class ArtEffect : Component
{
    public bool isLoop;
    public float Duration = 15;

    private float _curTime;

    protected override void OnUpdated(float seconds)
    {
        if (isLoop)
            return;
        _curTime += seconds;
        if (_curTime >= Duration)
            Object.Destroy();
    }
}
