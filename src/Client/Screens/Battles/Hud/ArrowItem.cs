using Gloamfield.Client.Battles;
using Gloamfield.Client.Battles.Actors;
using Gloamfield.Client.Battles.Drops;
using Gloamfield.Engine;
using Gloamfield.Engine.Graphics;

namespace Gloamfield.Client.Screens.Battles.Hud;

/// <summary>
/// An arrow where the way from the hero to something leaves the screen. It is hidden while that thing is in view, and behind a nearer
/// thing alike. Along the head of the screen there is one at most, so that it never reads like a menu. None leads beyond a boss's walls:
/// nothing there could be fetched.
/// </summary>
public sealed class ArrowItem : GameComponent
{
    private const float Glide = 0.5f; // of the way that is left, in each step
    private const float Width = 70; // canvas units
    private const float Alike = 140; // canvas units within which one arrow stands for all things alike
    private const float Tip = 50; // from its middle
    private const float BossScale = 1.35f;
    private const float FarScale = 0.84f;
    private const float FarScreens = 2;
    private const float Loyalty = 0.85f; // of two that are about as far, the one that is seen stays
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
    private float _distance;
    private bool _isWanted; // its thing is out of view
    private bool _isReachPos;

    /// <summary>Points so many units before the thing, seen from the hero.</summary>
    public float targetOffset { get; set; }

    /// <summary>How far from the edge of its parent it stands, in canvas units.</summary>
    public float BoundaryOffset { get; set; }

    private bool IsSeen => Object.Active && Root.Active;

    private bool IsAbove => Track.Max.Y - _border.Y < 1;

    /// <summary>The lower, the rather it is shown.</summary>
    private float Rank => IsSeen ? _distance * Loyalty : _distance;

    private Area Track => ((UiRect)Object.Parent!.Transform).WorldArea.Grown(-BoundaryOffset);

    /// <param name="pool">Where it goes when the thing is gone.</param>
    /// <param name="all">The arrows of the screen, this one among them.</param>
    /// <param name="buttons">What it steps aside for.</param>
    public void InitArrow(Transform target, GameObjectPoolComponent.Pool pool, List<ArrowItem> all, UiRect buttons)
    {
        (_target, _pool, _all, _buttons, _isWanted, _isReachPos) = (target, pool, all, buttons, false, false);
        Root.Active = false;
        _boss = target.Object.Get<Enemy>();
        var icon = _boss != null ? Figure.SmallBoss(_boss.tableData.Icon) : target.Object.Get<DropBase>()?.table.Icon;
        Icon.Picture = icon == null ? null : Stage.Pictures.Find(icon);
    }

    protected override void OnLateUpdated(float seconds)
    {
        if (_target == null)
            return;
        if (_target.Object is { IsDestroyed: true } or { Active: false } || _boss is { IsDead: true })
        {
            (_target, _isWanted) = (null, false);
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
        _distance = way.Length();
        _isWanted = IsFar(camera, thing) && TryFindBorder(aim, from, out _border);
        Root.Active = _isWanted && !IsCovered();
        if (!Root.Active)
            return;
        Root.Transform.LocalScale = new(_boss != null ? BossScale : IsVeryFar(way, camera.WorldView) ? FarScale : 1);
        SetPos(Aside(_border));
        UILookAt(aim - from);
    }

    private static bool IsVeryFar(Vector2 way, Area view) =>
        MathF.Abs(way.X) > view.Width * FarScreens || MathF.Abs(way.Y) > view.Height * FarScreens;

    private bool IsFar(Camera camera, Vector2 thing) => _boss == null
        ? !camera.WorldView.Contains(thing) && Battle.Instance.WithinWalls(thing, margin: 0) == thing
        : !_boss.IsAloft && !camera.WorldView.Grown(BossReach).Contains(thing);

    private void UILookAt(Vector2 way)
    {
        var wanted = float.RadiansToDegrees(-MathF.Atan2(way.X, way.Y));
        ArrowRoot.LocalRotation += MathF.IEEERemainder(wanted - ArrowRoot.LocalRotation, 360) * Glide;
    }

    /// <summary>A nearer thing alike lies that way too, or anything nearer above.</summary>
    private bool IsCovered()
    {
        var isEarlier = true;
        foreach (var other in _all)
        {
            if (other == this)
                isEarlier = false;
            else if (other._isWanted && SharesPlaceWith(other) && (other.Rank < Rank || other.Rank == Rank && isEarlier))
                return true;
        }

        return false;
    }

    private bool SharesPlaceWith(ArrowItem other) =>
        IsAbove && other.IsAbove || other.Icon.Picture == Icon.Picture && Vector2.Distance(other._border, _border) < Alike;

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
