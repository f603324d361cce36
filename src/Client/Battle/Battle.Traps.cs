using System.Numerics;

namespace Gloamfield.Client.Battle;

// What the level itself does to the hero: things that fall, and the walls around a boss.
public sealed partial class Battle
{
    private LevelTrapTimer? _meteorites;
    private LevelTrapTimer? _venom;

    /// <summary>Where the boss's walls stand; none at the origin.</summary>
    public Vector2 FencePos { get; private set; }

    /// <summary>Raises the walls in which a boss will be fought.</summary>
    public void BattleWalls(string resource) => FencePos = GetBossEventPos();

    /// <summary>Where an enemy on command walks next.</summary>
    /// <param name="range">The farthest that the place may be from the hero.</param>
    public Vector2 GetCommnadMovePos(float range) => controlHero!.WPosition;

    private void RemoveBattleWalls() => FencePos = Vector2.Zero;

    private void CreateLevelTrap(LevelTrapTimer timer)
    {
    }
}
