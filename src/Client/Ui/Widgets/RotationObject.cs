namespace Gloamfield.Client.Ui;

/// <summary>Turns for ever.</summary>
public sealed class RotationObject : GameComponent
{
    public bool clockwise { get; set; }

    /// <summary>Degrees a second.</summary>
    public float speed { get; set; } = 300;

    /// <summary>Goes on while game time stands still.</summary>
    public bool IgnoresPause { get; set; }

    protected override void OnUpdated(float seconds) =>
        Transform.LocalRotation += (clockwise ? -speed : speed) * (IgnoresPause ? Stage.Clock.RealDelta : seconds);
}
