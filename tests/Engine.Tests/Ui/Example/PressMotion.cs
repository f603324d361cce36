using System.Numerics;
using Gloamfield.Engine.Ui;

namespace Gloamfield.Engine.Tests.Ui.Example;

/// <summary>Moves the body of a button onto its lip while it is down.</summary>
public sealed class PressMotion : UiPart
{
    public UiRect Body = null!;

    private bool _isDown;

    protected internal override void OnUpdated(float seconds)
    {
        var isDown = Get<Button>()!.State == ButtonState.Down;
        if (isDown == _isDown)
            return;
        _isDown = isDown;
        var (offset, scale) = isDown ? (new Vector2(0, -5), 0.96f) : (Vector2.Zero, 1);
        Body.Offset = offset;
        Body.LocalScale = new Vector2(scale);
    }
}
