using System.Numerics;
using Gloamfield.Client.Framework;
using Gloamfield.Engine.Input;

namespace Gloamfield.Client.Battle.View;

/// <summary>Where the player sends the hero.</summary>
public sealed class JoystickInstance : ISingletonMono<JoystickInstance>
{
    /// <summary>Where the stick on the screen points; zero when nobody holds it.</summary>
    public Vector2 TouchDirection { get; set; }

    /// <summary>The stick on the screen, else the gamepad's, else the keys.</summary>
    public Vector2 StickDirection
    {
        get
        {
            if (TouchDirection != Vector2.Zero)
                return TouchDirection;
            var pad = Stage.Input.Gamepad.LeftStick;
            return pad != Vector2.Zero ? pad : KeyDirection();
        }
    }

    private Vector2 KeyDirection() => new(
        Held(Key.Right, Key.D) - Held(Key.Left, Key.A),
        Held(Key.Up, Key.W) - Held(Key.Down, Key.S));

    private int Held(Key arrow, Key letter) => Stage.Input.IsHeld(arrow) || Stage.Input.IsHeld(letter) ? 1 : 0;
}
