using Gloamfield.Engine.Graphics;

namespace Gloamfield.Reserve.Helpers;

public static class Seen
{
    extension(Utils)
    {
        /// <summary>Where a point of the world is seen within a rectangle on the screen.</summary>
        public static Vector2 WordToGUIPoint(Camera main, Vector2 worldPos, UiRect rect) => rect.ToLocal(main.ToCanvas(worldPos));
    }

    extension(Utils.CameraHelp)
    {
        /// <summary>Where on the screen a point of the world is seen; infinitely far away while there is no camera.</summary>
        public static Vector2 WorldToUI(Vector2 wPos) => Utils.CameraHelp.GetSceneCamera()?.ToCanvas(wPos) ?? Vector2.NegativeInfinity;

        public static Vector2 WorldToUILocalPos(Vector2 wPos, UiRect rect) =>
            Utils.CameraHelp.GetSceneCamera() is { } camera ? Utils.WordToGUIPoint(camera, wPos, rect) : Vector2.NegativeInfinity;
    }
}
