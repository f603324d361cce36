namespace Gloamfield.Client.Battles.View;

// For a scene that directs the camera itself.
public sealed partial class SceneCamera
{
    private const float ScriptedZoomSeconds = 0.5f;

    /// <summary>A scripted move has begun: nothing shakes the view.</summary>
    public bool CameraStop { get; private set; }

    /// <summary>How far the scripted move has come. It is for the scene to look there.</summary>
    public Vector2 curTweenPos { get; private set; }

    public void StopShake() => mainCamera.Shake(0, float.Epsilon); // one more step, which takes the last swing back

    /// <param name="size">Half the height to show; 0 for the usual one.</param>
    public void SetOrthographicSize(float size) => mainCamera.ZoomTo(size == 0 ? normalSize : size, ScriptedZoomSeconds);

    public void SetMoveStartPos(Vector2 start) => curTweenPos = start;

    public void CameraMovetoPos(Vector2 end, Action? arrived, float seconds)
    {
        var start = curTweenPos;
        CameraStop = true;
        StopShake();
        Stage.Tweens.Value(0, 1, seconds, way => curTweenPos = Vector2.Lerp(start, end, way)).OwnedBy(this).OnDone(() => arrived?.Invoke());
    }

    public void CameraResumeMove() => CameraStop = false;

    public void SetCameraVisible(bool isVisible) => Object.Active = isVisible;

    public bool PointOverUI() => Stage.Ui.TargetAt(Stage.Input.Mouse.Position) != null;
}
