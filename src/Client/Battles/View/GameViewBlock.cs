namespace Gloamfield.Client.Battles.View;

/// <summary>Says how much of the arena the camera shows.</summary>
public sealed class GameViewBlock : GameComponent
{
    /// <summary>In units.</summary>
    public Vector2 GetViewBound() => LogicSceneBase.LogicCamera!.mainCamera.WorldView.Size;
}
