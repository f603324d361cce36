namespace Gloamfield.Client.Battles.View.Decoration;

/// <summary>Goes along with the camera: there are fireflies and falling leaves wherever the player looks.</summary>
public sealed class CameraCompanion : GameComponent
{
    protected override void OnLateUpdated(float seconds)
    {
        if (LogicSceneBase.LogicCamera is { } camera)
            TF.Position = camera.CameraPostion;
    }
}
