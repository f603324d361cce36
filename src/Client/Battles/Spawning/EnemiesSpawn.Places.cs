namespace Gloamfield.Client.Battles.Spawning;

// Where enemies and drops appear.
public sealed partial class EnemiesSpawn
{
    private const float ScatterAtStart = 0.2f;
    private const int MostDraws = 50;

    /// <summary>The least distance from the hero in a closed arena.</summary>
    public float SafeDistance_Rect = 5;

    private static Vector2 HeroPosition => Battle.Instance.controlHero?.WPosition ?? Battle.Instance.bornPosition;

    /// <summary>A random place around the hero, or where the arena begins.</summary>
    /// <param name="min">Of the ring; half the width of other maps.</param>
    /// <param name="max">Of the ring; half the height of other maps.</param>
    /// <param name="offset">How deep the band along their edges is.</param>
    /// <param name="enemy">In a closed arena enemies keep away from the hero at first.</param>
    private Vector2 GetPosition(float min, float max, float offset, bool enemy)
    {
        switch (_mapType)
        {
            case MapType.Normal:
                return HeroPosition + Utils.RandomPosInRange(max, min);
            case MapType.Vertical:
                var across = Utils.RandomFloat(-min, min);
                var along = RandomSide() * (max - Utils.RandomFloat(0, offset));
                return new Vector2(_bornPos.X + across, HeroPosition.Y + along);
            case MapType.Rect:
                var place = EdgePoint(min, max, offset);
                for (var draws = 1; enemy && draws < MostDraws && Vector2.Distance(place, HeroPosition) < SafeDistance_Rect; draws++)
                    place = EdgePoint(min, max, offset);
                return place;
            default:
                return Vector2.Zero;
        }
    }

    private Vector2 EdgePoint(float halfWidth, float halfHeight, float depth)
    {
        var offset = Utils.Probability(1, 2)
            ? new Vector2(Utils.RandomFloat(-halfWidth, halfWidth), RandomSide() * (halfHeight - Utils.RandomFloat(0, depth)))
            : new Vector2(RandomSide() * (halfWidth - Utils.RandomFloat(0, depth)), Utils.RandomFloat(-halfHeight, halfHeight));
        return _bornPos + offset;
    }

    private static int RandomSide() => Utils.Probability(1, 2) ? -1 : 1;

    /// <param name="moveDir">Straight across the field for groups that come from a side and go to one; zero for all others.</param>
    private Vector2 GetEnemyStartPosition(RefreshInfo group, out Vector2 moveDir)
    {
        moveDir = Vector2.Zero;
        var wave = WavesTable!;
        if (group.StartDir == SpawnDirection.Random)
            return GetPosition(wave.RadiusMin, wave.RadiusMax, wave.SpawnParam, enemy: true);
        if (group.StartDir == SpawnDirection.HeroAround)
            return HeroAlertPos;
        var place = GetDirctionPosition(group.StartDir);
        if (group.TargetDir != SpawnDirection.Random && GetDirctionPosition(group.TargetDir) - place is var way && way != Vector2.Zero)
            moveDir = Vector2.Normalize(way);
        return place;
    }

    private Vector2 GetDirctionPosition(SpawnDirection direction)
    {
        var center = _mapType switch
        {
            MapType.Normal => HeroPosition,
            MapType.Vertical => new Vector2(_bornPos.X, HeroPosition.Y),
            _ => _bornPos,
        };
        if (direction is < SpawnDirection.Up or > SpawnDirection.RightDown)
            return center;
        var radius = (WavesTable!.RadiusMin + WavesTable.RadiusMax) / 2;
        return center + Utils.Math.GetCircleAnglePos(AngleOf(direction), radius);
    }

    private static float AngleOf(SpawnDirection direction) => direction switch
    {
        SpawnDirection.Up => 90,
        SpawnDirection.Down => 270,
        SpawnDirection.Left => 180,
        SpawnDirection.Right => 0,
        SpawnDirection.LeftUp => 135,
        SpawnDirection.RightUp => 45,
        SpawnDirection.LeftDown => 225,
        _ => 315,
    };
}
