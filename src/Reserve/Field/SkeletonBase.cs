using Gloamfield.Client.Battles.Actors;
using Gloamfield.Engine;
using Gloamfield.Engine.Skeletons;

namespace Gloamfield.Reserve.Field;

/// <summary>A puppet on the field that is no actor: it knows a fixed set of actions, faces to a side and flinches.</summary>
public abstract class SkeletonBase : ActorEntity
{
    private const float ShakeSeconds = 0.5f;
    private const float ShakeWay = 0.2f;

    private static readonly string[] AnimNames = ["dj", "zou", "pao", "sw", "gj1", "gj2", "gj3", "zz"];
    private static readonly Color Hurt = Color.Parse("#ff0000");

    public Skeleton skeleton = null!;
    public Color defaultColor = Color.White;
    public float ScaleX = 0.5f;

    public enum ActType { idle, walk, run, die, atk1, atk2, atk3, skill }

    public ActType CurAction { get; private set; }

    /// <summary>Its action has not been seen to its end yet. Standing about never ends.</summary>
    public bool IsPlaying { get; private set; }

    public bool IsDead { get; private set; }

    public void Play(ActType action)
    {
        (CurAction, IsPlaying) = (action, true);
        skeleton.Play(AnimNames[(int)action], loops: action != ActType.die, done: _ => IsPlaying = CurAction == ActType.idle);
    }

    public void Face(bool right) => skeleton.Transform.LocalScale = skeleton.Transform.LocalScale with { X = right ? ScaleX : -ScaleX };

    public void HurtShake()
    {
        FadeTo(Hurt, ShakeSeconds / 2, () => FadeTo(defaultColor, ShakeSeconds / 2));
        AutoKillTweener(Stage.Tweens.Value(skeleton, ShakeWay, 0, ShakeSeconds, static (skeleton, way) =>
            skeleton.Transform.LocalPosition = Utils.RandomCirclePos(way, Vector2.Zero)));
    }

    public void FadeTo(Color color, float seconds, Action? done = null)
    {
        var fade = Stage.Tweens.Tint(skeleton, color, seconds);
        AutoKillTweener(done == null ? fade : fade.OnDone(done));
    }

    public void Die() => IsDead = true;
}
