using Gloamfield.Client.Battles.Traps;
using Gloamfield.Client.Battles.Weapons;

namespace Gloamfield.Client.Battles;

// What the level itself does to the hero: things that fall, and the walls around a boss.
public sealed partial class Battle
{
    private const float UsualTrapRange = 5;

    private readonly List<Vector2> _cacheMovePoints = [];
    private LevelTrap? _meteorites;
    private LevelTrap? _venom;
    private Fence? _curFence;

    /// <summary>Where the boss's walls stand; none at the origin.</summary>
    public Vector2 FencePos { get; private set; }

    /// <summary>Raises the walls in which a boss will be fought.</summary>
    public void BattleWalls(string resource)
    {
        RemoveBattleWalls();
        FencePos = GetBossEventPos();
        var loaded = Utils.Actor.LoadFence(resource);
        _curFence = loaded as Fence;
        if (_curFence != null)
            _curFence.WPosition = FencePos;
        else
            Utils.Actor.RemoveScenesEntity(loaded);
    }

    /// <summary>The nearest place that lies inside of the boss's walls, by so much at least. Without walls that is every place.</summary>
    public Vector2 WithinWalls(Vector2 place, float margin) => _curFence?.Within(place, margin) ?? place;

    /// <summary>Where an enemy on command walks next: one of the walls' points near the hero, else the hero.</summary>
    /// <param name="range">The farthest that the place may be from the hero.</param>
    public Vector2 GetCommnadMovePos(float range)
    {
        var hero = controlHero!.WPosition;
        _cacheMovePoints.Clear();
        if (_curFence == null)
            return hero;
        foreach (var point in _curFence.MovePoints)
        {
            if (Vector2.Distance(point.Position, hero) <= range)
                _cacheMovePoints.Add(point.Position);
        }

        return _cacheMovePoints.Count > 0 ? Utils.RandomList(_cacheMovePoints) : hero;
    }

    private void RemoveBattleWalls()
    {
        Utils.Actor.RemoveScenesEntity(_curFence);
        _curFence = null;
        FencePos = Vector2.Zero;
    }

    private void CreateLevelTrap(LevelTrap timer)
    {
        if (!CheckHeroVaild || WavesTable == null)
            return;
        if (BattleEntityPool.Get<Traps.LevelTrap>(timer.ResName, BattleEntityPool.EntityType.Effect) is not { } trap)
            return;
        trap.SetEffect(GetLevTrapPosition(controlHero.WPosition), autoReturn: false);
        trap.InitData(timer.DmgRate);
    }

    /// <summary>Somewhere around the hero, or within the arena where it has edges.</summary>
    private Vector2 GetLevTrapPosition(Vector2 hero)
    {
        if (WavesTable!.TrapRefresh is not [var min, var max, ..])
            return Utils.RandomCirclePos(UsualTrapRange, hero);
        return MapType switch
        {
            MapType.Normal => hero + Utils.RandomPosInRange(max, min),
            MapType.Vertical => new Vector2(bornPosition.X + Utils.RandomFloat(-max, max), hero.Y + Utils.RandomFloat(-min, min)),
            MapType.Rect => bornPosition + new Vector2(Utils.RandomFloat(-max, max), Utils.RandomFloat(-min, min)),
            _ => hero,
        };
    }
}
