namespace Gloamfield.Client.Battles.View;

/// <summary>The evening light of a place: it lies over the ground wherever the camera looks.</summary>
public sealed class GroundLight : GameComponent
{
    private const float UsualView = 7; // half the height that the light's pictures are made for

    protected override void OnLateUpdated(float seconds)
    {
        if (LogicSceneBase.LogicCamera is not { } camera)
            return;
        TF.Position = camera.mainCamera.Transform.Position;
        TF.LocalScale = new(camera.mainCamera.HalfHeight / UsualView);
    }
}
