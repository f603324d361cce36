namespace Gloamfield.Client.Battles.View.Stick;

/// <summary>The drop with its ground and its light. It turns so that its own "up" points from the press to the finger.</summary>
public sealed class PowerController : GameComponent
{
    public SlimeController mSlimeController = null!;
    public FingerLight mFingerLight = null!;
    public SlimeBackground mSlimeBackground = null!;

    private Vector2 _basePos;

    public void StartController(Vector2 place)
    {
        ((UiRect)Transform).Offset = _basePos = place;
        Transform.LocalRotation = 0;
        mSlimeController.FadeInAnim();
        mFingerLight.StartController();
        mSlimeBackground.StartController();
    }

    public void MoveController(Vector2 finger)
    {
        var way = finger - _basePos;
        Transform.LocalRotation = -float.RadiansToDegrees(MathF.Atan2(way.X, way.Y));
        mSlimeController.TargetVector = new Vector2(0, MathF.Max(way.Length(), SlimeController.SlimeSize));
        mFingerLight.MoveController(way.Length());
    }

    public void SetVisible(bool visible)
    {
        if (!visible)
            mSlimeController.TargetVector = Vector2.Zero;
        mSlimeController.SetVisible(visible);
        mFingerLight.SetVisible(visible);
        mSlimeBackground.SetVisible(visible);
    }

    /// <summary>Lets go so that the drop is still seen for a moment.</summary>
    /// <param name="attack">It wobbles instead of fading.</param>
    public void EndController(bool attack)
    {
        if (attack)
            mSlimeController.CrushAnim();
        else
            mSlimeController.FadeOutAnim();
        mSlimeController.TargetVector = Vector2.Zero;
        mFingerLight.SetVisible(false);
        mSlimeBackground.SetVisible(false);
    }
}
