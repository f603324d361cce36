using Gloamfield.Client.Battles.Actors;
using Gloamfield.Engine;
using Gloamfield.Engine.Graphics;
using Gloamfield.Engine.Input;
using Gloamfield.Engine.Motion;
using Gloamfield.Engine.Physics;

namespace Gloamfield.Client.Battles.View;

/// <summary>
/// Makes an event of a boss's coming: dusk falls, light stays where he will land, the camera comes near, whoever stood about is thrown
/// out of the picture, and his name crosses the screen. It is only to be seen: the fight is the same without it.
/// </summary>
public sealed class BossEntrance : GameComponent
{
    // Seconds from his landing

    private const float Announced = -2;
    private const float ComesNear = -0.8f;
    private const float Appears = -0.42f; // in the sky: his clip takes as long to bring him down
    private const float FlashEnds = 0.08f;
    private const float Roars = 0.3f;
    private const float IsNamed = 0.5f;
    private const float IsKnown = 2;
    private const float Over = 2.6f;

    private const float TurnSeconds = 0.5f; // of light and camera
    private const float CardComes = 0.25f;
    private const float CardLeaves = 0.2f;
    private const float CardWay = 900; // canvas units
    private const float BarFills = 0.6f;
    private const float Nearer = 1.6f;

    private static readonly Vector2 Room = new(1.7f, 3.4f); // around the hero and the boss, in units: for his bar and his name, too
    private static readonly Vector2 LeastRoom = new(1.3f, 2.4f); // when the hero has run on, or was thrown back

    private static readonly Vector2 Above = new(0, 0.2f); // what is between them: he is taller

    // Set in the template

    public DarkMask dusk = null!;
    public SceneObject spot = null!;
    public Transform growing = null!;
    public Transform eye = null!;
    public SceneObject flash = null!;
    public SceneObject card = null!;
    public Label title = null!;
    public Label byname = null!;

    private GroundLight? _ground;
    private Enemy? _boss;
    private float _time = Over;
    private float _darkness;
    private float _way; // of the camera, from the hero to between the two
    private float _farView; // half the height that the camera showed before
    private float _nearView;
    private bool _isNear;
    private bool _isAppearing;

    /// <summary>The HUD makes way.</summary>
    public bool HidesHud => _time is >= ComesNear and < IsKnown;

    /// <summary>The camera looks where it is told to, not after the hero.</summary>
    public bool LeadsCamera => _way > 0;

    /// <summary>From 0 to 1: how far his bar has filled. It comes with his name.</summary>
    public float Filling => Math.Clamp((_time - IsNamed) / BarFills, 0, 1);

    /// <summary>He is on his way down: who dies now is thrown out as he lands.</summary>
    public bool IsFalling => _isAppearing && _time < 0;

    /// <summary>Where he lands.</summary>
    public Vector2 Place { get; private set; }

    /// <summary>Seconds until he lands.</summary>
    public float TimeToLand => -_time;

    private static Battle Battle => Battle.Instance;

    /// <summary>Something big will come down.</summary>
    public void Announce()
    {
        (_time, _isAppearing, _boss) = (Announced, false, null);
        spot.Active = true;
        Battle.HushForBoss();
    }

    /// <summary>He appears in the sky.</summary>
    public void Appear(Vector2 at)
    {
        if (_isAppearing && _time < Over)
            return; // the second of two
        if (_time >= Over)
            Announce();
        (_time, _isAppearing, Place) = (Appears, true, at);
    }

    public void Name(Enemy boss)
    {
        if (_boss != null)
            return;
        _boss = boss;
        title.Text = Utils.Text.GetLanguageText(boss.EnemyName);
        byname.Text = Utils.Text.GetLanguageText(boss.tableData.desc);
    }

    protected override void OnStarted() => _ground = Stage.Find<GroundLight>();

    protected override void OnLateUpdated(float seconds)
    {
        if (_time >= Over && _darkness == 0 && _way == 0)
            return;
        var roars = _time < Roars && _time + seconds >= Roars;
        _time += seconds;
        if (!_isAppearing)
            (_time, Place) = (MathF.Min(_time, Appears), Battle.BossPlace);
        else if (_time < 0 && _boss != null)
            Place = _boss.WPosition; // a hero who stands there pushes him a little
        if (_time is > IsNamed and < IsKnown && HasSeenEnough())
            Skip();
        if (roars)
            Battle.PlayBossMusic();
        ShowGround(seconds);
        ShowFromNear(seconds);
        flash.Active = _time is >= 0 and < FlashEnds;
        ShowCard();
    }

    private static float Approach(float value, bool isOn, float seconds) =>
        Math.Clamp(value + (isOn ? seconds : -seconds) / TurnSeconds, 0, 1);

    /// <summary>The player taps, or confirms with another hand than a finger.</summary>
    private bool HasSeenEnough()
    {
        if (Stage.Input.WasPressed(Key.Enter) || Stage.Input.Gamepad.WasPressed(GamepadButton.South))
            return true;
        foreach (var pointer in Stage.Input.Pointers)
        {
            if (pointer.WasPressed)
                return true;
        }

        return false;
    }

    /// <summary>The player knows him already.</summary>
    private void Skip()
    {
        _time = IsKnown;
        foreach (var boss in Battle.BossEnemys)
            boss.EndDebut(Over - IsKnown);
    }

    private void ShowGround(float seconds)
    {
        _darkness = Approach(_darkness, _time < IsKnown, seconds);
        if (_ground != null)
            (_ground.Dusk, dusk.Color) = (_darkness > 0 ? dusk : null, _ground.Night.WithAlpha(_darkness));
        dusk.Transform.Position = spot.Transform.Position = Place;
        spot.Active = _time < 0;
        growing.LocalScale = new Vector2(0.3f + 0.7f * Math.Clamp((_time - Announced) / -Announced, 0, 1));
    }

    private void ShowFromNear(float seconds)
    {
        if (LogicSceneBase.LogicCamera is not { } camera || Battle.controlHero is not { } hero)
            return;
        var follows = hero.Object.GetBelow<Glide>()?.Transform ?? hero.Transform;
        var usual = camera.GetOrtSizeByScreen(Battle.Spawn.CamFar);
        if (_isNear != HidesHud)
        {
            (_isNear, _farView) = (HidesHud, camera.mainCamera.HalfHeight);
            camera.SetCameraDeadZone(0, 0);
            camera.SetCustomTarget(eye);
            if (_isNear)
                _nearView = ViewOfBoth(follows.Position, Room, usual);
            else
                camera.mainCamera.ZoomTo(usual, TurnSeconds);
        }

        var wasAway = _way > 0;
        _way = Approach(_way, _isNear, seconds);
        var way = (_isNear ? Ease.OutQuad : Ease.InOutSine).At(_way);
        var view = MathF.Max(_nearView, ViewOfBoth(follows.Position, LeastRoom, usual));
        eye.Position = Vector2.Lerp(follows.Position, Between(follows.Position, view), way);
        if (_isNear)
            camera.mainCamera.ZoomTo(float.Lerp(_farView, view, way), float.Epsilon);
        if (!wasAway || _way > 0)
            return;
        camera.SetCustomTarget(hero.Transform);
        camera.SetCameraMapType(Battle.MapType);
    }

    /// <summary>Half the height that shows the hero and the place.</summary>
    private float ViewOfBoth(Vector2 hero, Vector2 room, float usual)
    {
        var needed = Vector2.Abs(Place - hero) / 2 + room;
        return Math.Clamp(MathF.Max(needed.Y, needed.X * Field.CanvasSize.Y / Field.CanvasSize.X), usual / Nearer, usual);
    }

    /// <summary>The middle of the view. A boss who lands too far away for both is seen alone: all others are gone by then.</summary>
    private Vector2 Between(Vector2 hero, float view)
    {
        var free = view / Field.CanvasSize.Y * Field.CanvasSize - LeastRoom;
        return Place + Vector2.Clamp((hero - Place) / 2, -free, free) + Above;
    }

    private void ShowCard()
    {
        card.Active = _time is >= IsNamed and < IsKnown + CardLeaves && _boss != null;
        var comes = Ease.OutCubic.At(Math.Clamp((_time - IsNamed) / CardComes, 0, 1));
        var leaves = Ease.InCubic.At(Math.Clamp((_time - IsKnown) / CardLeaves, 0, 1));
        card.Transform.LocalPosition = card.Transform.LocalPosition with { X = CardWay * (1 - comes - leaves) };
    }
}
