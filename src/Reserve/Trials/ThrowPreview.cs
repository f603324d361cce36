using Gloamfield.Engine.Templates;
using Gloamfield.Engine.Time;

namespace Gloamfield.Reserve.Trials;

/// <summary>
/// Shows with markers where a ball would fly, whenever the aim is turned, and throws it when the mouse is let go over the field.
/// A ball's height is seen as a step up the screen.
/// </summary>
public sealed class ThrowPreview : Component
{
    private const float Gravity = 9.81f;

    /// <summary>The point aimed at, on an arm that the angle turns.</summary>
    public Transform DirectionBall = null!;

    /// <summary>What a marker looks like.</summary>
    public Template TrackBallTransform = null!;

    public Slider angle = null!;
    public Slider force = null!;

    /// <summary>How far above the field the point aimed at is.</summary>
    public float AimHeight = 1;

    public int TrackFrames = 80;

    /// <summary>Three places, then the three things that <see cref="Reset"/> puts there.</summary>
    public List<Transform>? things;

    private readonly List<SceneObject> _markers = [];
    private Flight? _thrown;

    public IReadOnlyList<SceneObject> Markers => _markers;

    public void Reset()
    {
        for (var i = 0; i < 3 && i + 3 < things?.Count; i++)
            things[i + 3].Position = things[i].Position;
    }

    protected override void OnStarted()
    {
        angle.Changed += Aim;
        for (var i = 0; i < TrackFrames; i++)
        {
            var marker = TrackBallTransform.Create(Stage);
            (marker.Active, marker.Transform.Position, marker.Transform.LocalScale) = (true, new Vector2(100), new Vector2(0.5f));
            _markers.Add(marker);
        }
    }

    protected override void OnUpdated(float seconds)
    {
        if (Stage.Input.Mouse is { WasReleased: true } mouse && Stage.Ui.TargetAt(mouse.Position) == null)
            _thrown = Throw();
    }

    protected override void OnPhysicsStep(float seconds)
    {
        if (_thrown != null)
            Transform.Position = _thrown.Step();
    }

    protected override void OnDestroyed() => _markers.ForEach(static marker => marker.Destroy());

    private void Aim(float degrees)
    {
        _thrown = null;
        DirectionBall.Parent!.LocalRotation = degrees;
        var flight = Throw();
        foreach (var marker in _markers)
            marker.Transform.Position = flight.Step();
    }

    /// <summary>The force works on a ball of one kilogram for one physics step.</summary>
    private Flight Throw() => new(
        new Vector3(Transform.Position, 0),
        new Vector3(DirectionBall.Position - Transform.Position, AimHeight) * force.Value * Clock.PhysicsStep);

    /// <summary>A ball in the air, apart from the field's physics. It stays where it lands.</summary>
    private sealed class Flight(Vector3 place, Vector3 speed)
    {
        public Vector2 Step()
        {
            speed.Z -= Gravity * Clock.PhysicsStep;
            place += speed * Clock.PhysicsStep;
            if (place.Z <= 0)
                (place.Z, speed) = (0, Vector3.Zero);
            return new Vector2(place.X, place.Y + place.Z);
        }
    }
}
