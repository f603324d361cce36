using Gloamfield.Client.Battles.View.Decoration;
using Gloamfield.Engine.Skeletons;

namespace Gloamfield.Reserve.Widgets;

/// <summary>Lets a swaying piece of scenery rest while the camera is far away. It looks every few seconds.</summary>
public sealed class CheckAnimationEnable : ComponentBase
{
    public float checkDis = 20;

    private Skeleton? _puppet;
    private SceneTweenObject? _sway;

    /// <summary>Frozen, not switched off: that would hide it, too.</summary>
    public void EnableSkeletal(bool enable) => _puppet?.Speed = enable ? 1 : 0;

    public void EnableCustomTween(bool enable) => _sway?.Enabled = enable;

    protected override void CpnStart()
    {
        (_puppet, _sway) = (Object.GetBelow<Skeleton>(), Object.GetBelow<SceneTweenObject>());
        if (_puppet != null)
            SchedulerTrigger(Utils.RandomInt(3, 5), _ => Check(), SchedulerComponent.Callback.InvalidTimes);
    }

    private void Check()
    {
        if (LogicSceneBase.LogicCamera is not { IsDestroyed: false } camera)
            return;
        var isNear = Vector2.Distance(camera.CameraPostion, Transform.Position) < checkDis;
        EnableSkeletal(isNear);
        EnableCustomTween(isNear);
    }
}
