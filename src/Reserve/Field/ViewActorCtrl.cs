using Gloamfield.Engine.Physics;

namespace Gloamfield.Reserve.Field;

/// <summary>Switches off the body and the pictures of a figure that is far from the camera, whenever it is asked to look.</summary>
public sealed class ViewActorCtrl : GameComponent
{
    public float cullDistance = 20;

    private List<SceneObject> _childObjects = []; // those that were on at first

    public bool ActorSleep { get; private set; }

    public void UpdateView()
    {
        if (LogicSceneBase.LogicCamera is { } camera)
            EnableActor(Vector2.Distance(camera.TF.Position, TF.Position) <= cullDistance);
    }

    public void EnableActor(bool enable)
    {
        ActorSleep = !enable;
        Get<Collider>()?.Enabled = enable;
        Get<AutoFlip>()?.Enabled = enable;
        Get<Body>()?.Simulated = enable;
        foreach (var child in _childObjects)
            child.Active = enable;
    }

    protected override void OnStarted() => _childObjects = [.. Object.Children.Where(static child => child.Active)];
}
