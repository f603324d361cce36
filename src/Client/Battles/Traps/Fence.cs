using Gloamfield.Client.Battles.Actors;
using Gloamfield.Client.Battles.Weapons;
using Gloamfield.Engine.Graphics;
using Gloamfield.Engine.Motion;
using Gloamfield.Engine.Physics;
using Gloamfield.Engine.Templates;

namespace Gloamfield.Client.Battles.Traps;

/// <summary>
/// The walls in which a boss is fought: a ring that rises after a warning. It hurts the hero who touches it, and holds what rolls
/// into it.
/// </summary>
public sealed class Fence : ActorEntity, ICollisionEnter, ICollisionStay, ITriggerEnter, ITriggerExit
{
    /// <summary>How far from the ring a hero is held who would leave it.</summary>
    public const float Inside = 0.3f;

    private const float RisesAfter = 3;
    private const float RiseSeconds = 0.35f;
    private const float ShadeAlpha = 0.5f;

    public SceneObject WarningObj = null!;

    /// <summary>The shade over all that the hero can no longer reach.</summary>
    public Shape? Beyond;

    /// <summary>Holds the pieces and the ring that nobody passes.</summary>
    public Transform root = null!;

    /// <summary>One piece of the wall.</summary>
    public Template perfab = null!;

    public float radius = 5;

    public int count = 30;

    /// <summary>What a touch costs, in percent of the hero's health.</summary>
    public int Dmg = 1;

    public float DmgInterval = 0.1f;

    /// <summary>Shown where the hero touches it.</summary>
    public string TouchRes = "";

    private readonly List<SceneObject> _pieces = [];
    private IntervalTime _hurtTime = null!;
    private EnemyMovePoint? _movePoint;

    /// <summary>Where a boss may walk.</summary>
    public List<Transform> MovePoints => _movePoint?.Points ?? [];

    /// <summary>Lays the pieces out anew, by <see cref="count"/> and <see cref="radius"/>.</summary>
    public void CreateCircular()
    {
        _pieces.ForEach(static piece => piece.DestroyNow());
        _pieces.Clear();
        var ring = new Vector2[count + 1];
        for (var i = 0; i <= count; i++)
            ring[i] = Utils.GetCircularPosition(i % count * MathF.Tau / count, radius);
        root.Object.Get<EdgeCollider>()!.Points = ring;
        for (var i = 0; i < count; i++)
        {
            _pieces.Add(perfab.Create(root.Object));
            _pieces[i].Transform.LocalPosition = ring[i];
        }
    }

    /// <summary>The nearest place that lies inside, by so much at least.</summary>
    public Vector2 Within(Vector2 place, float margin)
    {
        var (away, room) = (place - WPosition, radius - margin);
        return away.Length() > room ? WPosition + Vector2.Normalize(away) * room : place;
    }

    public void OnCollisionEnter(Collider own, Collider other, in Contact contact) => Touch(other);

    public void OnCollisionStay(Collider own, Collider other, in Contact contact) => Touch(other);

    public void OnTriggerEnter(Collider own, Collider other) => Hold(other, isHeld: true);

    public void OnTriggerExit(Collider own, Collider other) => Hold(other, isHeld: false);

    protected override void OnWoken()
    {
        base.OnWoken();
        _movePoint = Object.GetBelow<EnemyMovePoint>(evenInactive: true);
        _hurtTime = new IntervalTime(DmgInterval);
        CreateCircular();
    }

    protected internal override void OnShow(object? userData)
    {
        base.OnShow(userData);
        root.Object.Active = false;
        WarningObj.Active = true;
        SchedulerTrigger(RisesAfter, _ => Rise());
        if (Beyond != null)
            AutoKillTweener(Stage.Tweens.Value(Beyond, 0, ShadeAlpha, RisesAfter, Darken));
    }

    /// <summary>Nobody runs from the fight: neither before the walls stand nor when a blow throws the hero through them.</summary>
    protected override void OnPhysicsStep(float seconds)
    {
        if (!Battle.Instance.CheckHeroVaild)
            return;
        var hero = Battle.Instance.controlHero;
        if (Vector2.Distance(hero.WPosition, WPosition) > (WarningObj.Active ? radius - Inside : radius))
            hero.WPosition = Within(hero.WPosition, Inside);
    }

    private static void Darken(Shape shade, float alpha) => shade.Edge = shade.Edge.WithAlpha(alpha);

    private void Rise()
    {
        WarningObj.Active = false;
        root.Object.Active = true;
        foreach (var piece in root.Object.Children)
        {
            piece.Transform.LocalScale = new Vector2(1, 0);
            AutoKillTweener(Stage.Tweens.Scale(piece.Transform, 1, RiseSeconds).Ease(Ease.OutBack));
        }
    }

    private void Touch(Collider other)
    {
        if (other.Object.Layer != Const.Layer.HeroLayer || !Battle.Instance.CheckHeroVaild || _hurtTime.Invalid())
            return;
        var hero = Battle.Instance.controlHero;
        hero.Hurt(hero.MaxHp * Dmg / 100, 0);
        SimplePlayEffect(TouchRes, hero.WPosition);
    }

    private static void Hold(Collider other, bool isHeld)
    {
        if (other.Object.Tag == Const.StuckTag && other.Object.Layer == Const.Layer.WeaponLayer)
            other.Object.Get<BaseWeaponEntity>()?.WeaponStuck(isHeld);
    }
}
