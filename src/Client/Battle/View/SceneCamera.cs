using Gloamfield.Client.Framework;
using Gloamfield.Engine.Graphics;

namespace Gloamfield.Client.Battle.View;

/// <summary>The camera of a scene.</summary>
public sealed class SceneCamera : GameComponent
{
    public Camera mainCamera = null!;
}
