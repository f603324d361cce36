using Gloamfield.Client.Battles;
using Gloamfield.Client.Battles.Actors;
using Gloamfield.Client.Battles.Drops;
using Gloamfield.Engine;
using Gloamfield.Engine.Graphics;

namespace Gloamfield.Client.Screens.Battles.Hud;

/// <summary>
/// An arrow where the way from the hero to something leaves the screen. It is hidden while that thing is in view. While a boss fights,
/// only arrows to bosses are seen: nothing else could be fetched.
/// </summary>
public sealed class ArrowItem : GameComponent
{
    private const float Glide = 0.5f; // of the way that is left, in each step
    private const float Width = 70; // canvas units
    private const float Alike = 140; // canvas units within which one arrow stands for all things alike
    private const float Tip = 50; // from its middle
    private const float BossScale = 1.35f;
    private const float BossReach = 0.5f; // units: so far outside of the view, enough of it is still seen

    /// <summary>What turns towards the thing.</summary>
    public Transform ArrowRoot = null!;

    /// <summary>What is seen.</summary>
    public SceneObject Root = null!;

    /// <summary>The thing itself.</summary>
    public Image Icon = null!;

    private Transform? _target;
    private Enemy? _boss;
    private GameObjectPoolComponent.Pool? _pool;
    private List<ArrowItem> _all = [];
    private UiRect? _buttons;
    private Vector2 _border;
    private bool _isReachPos;

    /// <summary>Points so many units before the thing, seen from the hero.</summary>
    public float targetOffset { get; set; }

    /// <summary>How far from the edge of its parent it stands, in canvas units.</summary>
    public float BoundaryOffset { get; set; }

    private bool IsSeen => Object.Active && Root.Active;

    private Area Track => ((UiRect)Object.Parent!.Transform).WorldArea.Grown(-BoundaryOffset);

    /// <param name="pool">Where it goes when the thing is gone.</param>
    /// <param name="all">The arrows of the screen, this one among them.</param>
    /// <param name="buttons">What it steps aside for.</param>
    public void InitArrow(Transform target, GameObjectPoolComponent.Pool pool, List<ArrowItem> all, UiRect buttons)
    {
        (_target, _pool, _all, _buttons, _isReachPos) = (target, pool, all, buttons, false);
        Root.Active = false;
        _boss = target.Object.Get<Enemy>();
        Icon.Picture = (_boss?.tableData.Icon ?? target.Object.Get<DropBase>()?.table.Icon) is { } icon ? Stage.Pictures.Find(icon) : null;
        Root.Transform.LocalScale = new(_boss == null ? 1 : BossScale);
    }

    protected override void OnLateUpdated(float seconds)
    {
        if (_target == null)
            return;
        if (_target.Object is { IsDestroyed: true } or { Active: false } || _boss is { IsDead: true })
        {
            _target = null;
            _pool?.Push(Object);
            return;
        }

        if (Battle.IsValid() && Battle.Instance.controlHero is { } hero && LogicSceneBase.LogicCamera is { } camera)
            PointAt(camera.mainCamera, hero.WPosition, _target.Position);
    }

    private void PointAt(Camera camera, Vector2 hero, Vector2 thing)
    {
        var way = thing - hero;
        var aim = camera.ToCanvas(way == Vector2.Zero ? thing : thing - Vector2.Normalize(way) * targetOffset);
        var from = camera.ToCanvas(hero);
        Root.Active = IsFar(camera, thing) && TryFindBorder(aim, from, out _border) && !IsTaken();
        if (!Root.Active)
            return;
        SetPos(Aside(_border));
        UILookAt(aim - from);
    }

    private bool IsFar(Camera camera, Vector2 thing) => _boss == null
        ? !Battle.Instance.Spawn.BossFighting && !camera.WorldView.Contains(thing)
        : !_boss.IsAloft && !camera.WorldView.Grown(BossReach).Contains(thing);

    private void UILookAt(Vector2 way)
    {
        var wanted = float.RadiansToDegrees(-MathF.Atan2(way.X, way.Y));
        ArrowRoot.LocalRotation += MathF.IEEERemainder(wanted - ArrowRoot.LocalRotation, 360) * Glide;
    }

    /// <summary>Of the arrows to things alike that lie one way, one is enough.</summary>
    private bool IsTaken()
    {
        foreach (var other in _all)
        {
            if (other == this)
                return false;
            if (other.IsSeen && other.Icon.Picture == Icon.Picture && Vector2.Distance(other._border, _border) < Alike)
                return true;
        }

        return false;
    }

    /// <summary>
    /// Beside the buttons, and past the arrows that were there before: along the edge, towards its middle, where there is always room.
    /// </summary>
    private Vector2 Aside(Vector2 place)
    {
        if (_buttons?.WorldArea.Grown(Tip) is { } buttons && buttons.Contains(place))
            place.X = buttons.Min.X;
        var track = Track;
        var isAtSide = place.Y - track.Min.Y > 1 && track.Max.Y - place.Y > 1;
        var inwards = (isAtSide ? place.Y > track.Center.Y : place.X > track.Center.X) ? -Width : Width;
        foreach (var other in _all)
        {
            if (other == this)
                break;
            var taken = other.TF.Position;
            if (!other.IsSeen || Vector2.Distance(taken, place) >= Width)
                continue;
            if (isAtSide)
                place.Y = taken.Y + inwards;
            else
                place.X = taken.X + inwards;
        }

        return place;
    }

    /// <summary>Where the way crosses the track: at its lower edge first, then right, top and left.</summary>
    private bool TryFindBorder(Vector2 aim, Vector2 from, out Vector2 border)
    {
        var track = Track;
        Vector2 lowerRight = new(track.Max.X, track.Min.Y), upperLeft = new(track.Min.X, track.Max.Y);
        return Utils.Math.SegmentsInterPoint(aim, from, lowerRight, track.Min, out border)
            || Utils.Math.SegmentsInterPoint(aim, from, track.Max, lowerRight, out border)
            || Utils.Math.SegmentsInterPoint(aim, from, upperLeft, track.Max, out border)
            || Utils.Math.SegmentsInterPoint(aim, from, upperLeft, track.Min, out border);
    }

    private void SetPos(Vector2 position)
    {
        TF.Position = _isReachPos ? Vector2.Lerp(TF.Position, position, Glide) : position;
        _isReachPos = true;
    }
}
