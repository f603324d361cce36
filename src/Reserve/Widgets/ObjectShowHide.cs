namespace Gloamfield.Reserve.Widgets;

/// <summary>Shows and hides an object by turns. A time of 0 never ends.</summary>
public sealed class ObjectShowHide : Component
{
    public SceneObject TargetObject = null!;
    public float ShowTime = 1;
    public float HideTime = 1;
    public bool show;

    private float _tickTime;

    protected override void OnUpdated(float seconds)
    {
        var lasts = show ? ShowTime : HideTime;
        if (lasts != 0 && (_tickTime += seconds) > lasts)
            (show, _tickTime) = (!show, 0);
        TargetObject.Active = show;
    }
}
