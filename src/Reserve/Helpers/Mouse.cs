/*
 * Gives the mouse's place on the screen, and in the world through the given camera or, without
 * one, through UIToWorld.
 */
using Gloamfield.Engine.Graphics;

namespace Gloamfield.Reserve.Helpers;

public static class Mouse
{
    internal static Vector2 Place => ClientEntry.Stage!.Input.Mouse.Position;

    public static Vector2 GetMouseWorldPosition(Camera? cam = null) => cam?.ToWorld(Place) ?? Utils.CameraHelp.UIToWorld(Place);
}
