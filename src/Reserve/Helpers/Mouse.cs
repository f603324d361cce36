using System.Numerics;
using Gloamfield.Client.Battles.View.Decoration;
using Gloamfield.Client.Framework;
using Gloamfield.Client.Util;
using Gloamfield.Engine.Graphics;
using Gloamfield.Engine.Physics;
using Gloamfield.Engine.Scenes;
using Gloamfield.Engine.Ui;

namespace Gloamfield.Reserve.Helpers;

public static class Mouse
{
    internal static Vector2 Place => ClientEntry.Stage!.Input.Mouse.Position;

    public static Vector2 GetMouseWorldPosition(Camera? cam = null) => cam?.ToWorld(Place) ?? Utils.CameraHelp.UIToWorld(Place);
}
