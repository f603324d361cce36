using System.Numerics;
using Gloamfield.Client.Framework;
using Gloamfield.Engine.Graphics;
using Gloamfield.Engine.Scenes;

namespace Gloamfield.Client.Battle.View;

/// <summary>The camera of a scene.</summary>
public sealed class SceneCamera : GameComponent
{
    private const float ResizeSeconds = 2;

    public Camera mainCamera = null!;

    /// <summary>Half the height that it shows, in units.</summary>
    public float normalSize = 7;

    /// <summary>The same for large fights. Weapons aim at what is within ten units of the hero: it must not show more.</summary>
    public float farSize = 8.2f;

    public void NormalOrthographicSize() => mainCamera.ZoomTo(normalSize, ResizeSeconds);

    public void FarOrthographicSize() => mainCamera.ZoomTo(farSize, ResizeSeconds);

    public void SetPosition(Vector2 position) => TF.Position = position;

    public void SetDefaultTarget(Transform? target)
    {
        mainCamera.Follow(target?.Object);
        mainCamera.Arrive();
    }

    public void CameraShake(float strength, float seconds) => mainCamera.Shake(strength, seconds);

    /// <summary>How far the hero may walk from the middle before the camera follows, as a share of the view.</summary>
    public void SetCameraDeadZoneWidth(float width) => mainCamera.DeadZone = mainCamera.DeadZone with { X = width };

    public void SetCameraDeadZoneHeight(float height) => mainCamera.DeadZone = mainCamera.DeadZone with { Y = height };
}
