using Gloamfield.Engine.Graphics;
using Gloamfield.Engine.Physics;

namespace Gloamfield.Client.Battles.View;

/// <summary>The camera of a scene. In a battle it keeps the hero in view.</summary>
public sealed partial class SceneCamera : ComponentBase
{
    private const float ResizeSeconds = 2;
    private const float JoltRange = 0.044f; // four units of the canvas
    private const float JoltSeconds = 0.1f;
    private const float MapKnownAfter = 1; // seconds: until then the hero is brought to the middle

    public Camera mainCamera = null!;

    /// <summary>Half the height that it shows, in units.</summary>
    public float normalSize = 7;

    /// <summary>The same for large fights. Weapons aim at what is within ten units of the hero: it must not show more.</summary>
    public float farSize = 8.17f;

    /// <summary>Where it is now, without any shaking.</summary>
    public Vector2 CameraPostion => mainCamera.Transform.Position;

    public void NormalOrthographicSize() => mainCamera.ZoomTo(GetOrtSizeByScreen(far: false), ResizeSeconds);

    public void FarOrthographicSize() => mainCamera.ZoomTo(GetOrtSizeByScreen(far: true), ResizeSeconds);

    /// <summary>Half the height to show. The play field has one shape in every window, so that nobody sees more than others.</summary>
    public float GetOrtSizeByScreen(bool far) => (far ? farSize : normalSize) + (Battle.IsValid() ? Battle.Instance.GM_CamModifyValue : 0);

    /// <summary>Looks there at once.</summary>
    public void SetPosition(Vector2 position) => mainCamera.Transform.Position = position;

    /// <summary>Glides to somebody and follows him.</summary>
    public void SetCustomTarget(Transform? target) => mainCamera.Follow(target?.Object.GetBelow<Glide>()?.Object ?? target?.Object);

    /// <summary>Follows somebody from now on, as the map allows.</summary>
    public void SetDefaultTarget(Transform? target)
    {
        SetCustomTarget(target);
        mainCamera.Arrive();
        SchedulerTrigger(MapKnownAfter, _ => SetCameraMapType(Battle.IsValid() ? Battle.Instance.MapType : MapType.Unkonw));
    }

    public void SetCameraMapType(MapType type)
    {
        if (type != MapType.Unkonw)
            SetCameraDeadZone(type == MapType.Vertical ? 0.25f : 0, 0);
    }

    /// <summary>How far the hero may walk from the middle before the camera follows, as shares of the view.</summary>
    public void SetCameraDeadZone(float width, float height) => mainCamera.DeadZone = new Vector2(width, height);

    public void SetCameraDeadZoneWidth(float width) => mainCamera.DeadZone = mainCamera.DeadZone with { X = width };

    public void SetCameraDeadZoneHeight(float height) => mainCamera.DeadZone = mainCamera.DeadZone with { Y = height };

    /// <param name="range">In units, at the beginning.</param>
    public void CameraShake(float range, float seconds)
    {
        if (!CameraStop)
            mainCamera.Shake(range, seconds);
    }

    /// <summary>What a desktop does where a phone vibrates. It cuts no other shaking short.</summary>
    public void Jolt()
    {
        if (!mainCamera.IsShaking)
            CameraShake(JoltRange, JoltSeconds);
    }
}
