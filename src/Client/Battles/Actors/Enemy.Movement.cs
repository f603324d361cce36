using Gloamfield.Engine.Physics;

namespace Gloamfield.Client.Battles.Actors;

// How an enemy finds the hero, and what happens to those that are left behind.
public sealed partial class Enemy
{
    private const float SolidWithin = 10; // units from the hero: farther away it is a shadow that nothing touches
    private const float CatchUpSpeed = 10; // times as fast, for those that may not get lost
    private const float CaughtUp = 9; // units from the hero, just out of the widest view: from there they walk
    private const float CommandReach = 0.25f;
    private const float CommandPause = 0.5f; // seconds after a skill
    private const int NearestCheckSteps = 20;

    /// <summary>How far from the hero it walks on command.</summary>
    public float MovePointRange = 3;

    /// <summary>Units from the hero at which it counts as left behind.</summary>
    public float DestoryDistance = 17;

    /// <summary>The same for a common one outside yards; in these it sets out from the far side.</summary>
    public float CommonDestoryDistance = 17;

    /// <summary>Seconds after which a common one that was left behind is gone; 0 takes the game's constant.</summary>
    public float outViewDestoryTime;

    private Vector2 _moveDir;
    private Vector2? _commandPos;
    private double _lastMoveSkillTime;
    private double _nextDistanceCheck;
    private double? _goneAt;

    public enum AI { Normal, CommandMove }

    /// <summary>It is in a leap, far above the field.</summary>
    public bool IsAloft { get; private set; }

    /// <summary>In the air nothing touches it.</summary>
    public void BecomeAloft(bool isAloft)
    {
        IsAloft = isAloft;
        BecomeSolid(!isAloft);
    }

    /// <summary>Uses its next skill on command. A clip of its picture may call for that as well, by an event of this name.</summary>
    public void MoveCommandEvent() => Weapon?.EmitterCommandWeapon();

    protected override void CustomUpdate(float seconds)
    {
        var battle = Battle.Instance;
        if (IsDead || _god || battle.GameOver || battle.controlHero is not { } hero)
        {
            StopMove();
            return;
        }

        if (_modifySpeed > 1 && Vector2.Distance(hero.WPosition, WPosition) < CaughtUp)
            _modifySpeed = 1;
        Walk(hero);
        if (Stage.Clock.StepCount % NearestCheckSteps == 0)
            hero.UpdateNearstEnemy(this);
        if (Stage.Clock.RealTime >= _nextDistanceCheck)
            CheckDistance(hero);
    }

    private void OnClipEvent(string name)
    {
        if (name == nameof(MoveCommandEvent) && !IsDead)
            MoveCommandEvent();
    }

    private void ResetMovement(Vector2 moveDir)
    {
        _moveDir = moveDir;
        _commandPos = null;
        _goneAt = null;
        _nextDistanceCheck = 0;
        BecomeAloft(false);
    }

    private void Walk(Hero hero)
    {
        switch ((AI)tableData.AI)
        {
            case AI.Normal:
                Chase(hero);
                break;
            case AI.CommandMove:
                WalkOnCommand();
                break;
        }
    }

    private void Chase(Hero hero)
    {
        if (_moveDir != Vector2.Zero)
            ActorMove(_moveDir * Speed);
        else if (hero.IsDead)
            StopMove();
        else
            WalkTowards(hero.WPosition);
    }

    /// <summary>Walks from point to point and uses a skill at each.</summary>
    private void WalkOnCommand()
    {
        var target = _commandPos ??= Battle.Instance.GetCommnadMovePos(MovePointRange);
        WalkTowards(target);
        var now = Stage.Clock.GameTime;
        if (now < _lastMoveSkillTime + CommandPause || Vector2.Distance(WPosition, target) > CommandReach)
            return;
        MoveCommandEvent();
        _commandPos = null;
        _lastMoveSkillTime = now;
    }

    private void WalkTowards(Vector2 target)
    {
        var way = target - WPosition;
        var distance = way.Length();
        ActorMove(distance > 0 ? way * (Speed / distance) : Vector2.Zero);
    }

    /// <summary>Once a second of real time: who is far away costs nothing, and common monsters do not come back.</summary>
    private void CheckDistance(Hero hero)
    {
        _nextDistanceCheck = Stage.Clock.RealTime + 1;
        var distance = Vector2.Distance(hero.WPosition, WPosition);
        if (!IsAloft)
            BecomeSolid(distance < SolidWithin);
        var isCommon = GetActorType == ActorType.EnemyNormal;
        var isLeftBehind = distance > (isCommon && Battle.Instance.MapType != MapType.Rect ? CommonDestoryDistance : DestoryDistance);
        if (!isCommon)
        {
            _modifySpeed = isLeftBehind ? CatchUpSpeed : 1;
            return;
        }

        if (!isLeftBehind)
        {
            _goneAt = null;
            return;
        }

        var now = Stage.Clock.GameTime;
        _goneAt ??= now + outViewDestoryTime;
        if (now > _goneAt)
            OnDead(KillType.Default, null);
    }

    private void BecomeSolid(bool isSolid)
    {
        EnableCollider(isSolid);
        rgdb2d.Kind = isSolid ? BodyKind.Dynamic : BodyKind.Kinematic;
    }
}
