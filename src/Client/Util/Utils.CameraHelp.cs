using Gloamfield.Engine.Graphics;

namespace Gloamfield.Client.Util;

public static partial class Utils
{
    public static class CameraHelp
    {
        /// <summary>The camera on the world, or none while a scene changes.</summary>
        public static Camera? GetSceneCamera() => LogicSceneBase.CurrentLogicScene?.SceneLogicCamera();

        /// <summary>The point of the world that lies behind a point of the screen.</summary>
        public static Vector2 UIToWorld(Vector2 uiPos) => GetSceneCamera()?.ToWorld(uiPos) ?? uiPos;
    }
}
