using Gloamfield.Engine.Skeletons;

namespace Gloamfield.Client.Ui;

/// <summary>Hops or shakes every few seconds, so that the player looks at it. Switched off, it is at rest at once.</summary>
public sealed class BtnAnimation : GameComponent
{
    private const float Seconds = 0.4f;
    private const float HopHeight = 14;
    private const float ShakeAngle = 15;

    private float _curtime;
    private float _moved = Seconds; // how long the present motion has run
    private float _height;

    /// <summary>Seconds from one to the next; 0 or less for never.</summary>
    public float inter { get; set; } = 3;

    /// <summary>Shakes instead of hopping.</summary>
    public bool IsShake { get; set; }

    /// <summary>Plays the clip <see cref="aniStatue"/> of the puppet on its object instead.</summary>
    public bool IsSkeletal { get; set; }

    public string aniStatue { get; set; } = "01";

    /// <summary>Turns all the time, by <see cref="AniInter"/> degrees a step.</summary>
    public bool IsRotating { get; set; }

    public float AniInter { get; set; } = 0.5f;

    protected override void OnUpdated(float seconds)
    {
        _curtime += Stage.Clock.RealDelta;
        if (inter > 0 && _curtime >= inter)
            Begin();
        if (IsRotating)
            Transform.LocalRotation = (Transform.LocalRotation + AniInter) % 360;
        if (_moved < Seconds)
            Pose(_moved + Stage.Clock.RealDelta);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Pose(Seconds);
    }

    private void Begin()
    {
        _curtime = 0;
        if (IsSkeletal)
            Get<Skeleton>()?.Play(aniStatue, loops: false);
        else
            _moved = 0;
    }

    private void Pose(float moved)
    {
        _moved = MathF.Min(moved, Seconds);
        var share = _moved / Seconds;
        if (IsShake)
        {
            Transform.LocalRotation = share < 1 ? ShakeAngle * MathF.Sin(3 * MathF.PI * share) : 0;
            return;
        }

        var height = HopHeight * 4 * share * (1 - share);
        Transform.LocalPosition += new Vector2(0, height - _height);
        _height = height;
    }
}
