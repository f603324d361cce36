using Gloamfield.Client.Battles;
using Gloamfield.Client.Battles.Actors;
using Gloamfield.Client.Battles.Drops;
using Gloamfield.Client.Battles.Traps;
using Gloamfield.Client.Battles.View;
using Gloamfield.Client.Battles.Weapons.Enemies;
using Gloamfield.Client.Battles.Weapons.Wand;

namespace Gloamfield.Balance;

/// <summary>
/// A plain player: keeps out of the crowd and out of what is marked, gathers what lies about when it is safe, and turns to the
/// nearest enemy for each blow, or holds a beam where it hits most.
/// </summary>
internal class PlainPlayer(Battle battle) : Player(battle)
{
    protected const float Ahead = 1.1f; // units to where it imagines itself

    private const int WaryFor = 120; // steps after it has seen an enemy with skills
    private const int Ways = 16;
    private const float Elbow = 0.8f; // room that it keeps from a fence
    private const float Sight = 4.5f;
    private const float Treasure = 4; // a chest or a magnet, in gems
    private const float FightingDistance = 1.6f; // farther away its blows don't reach
    private const float WithinWalls = 4.6f; // from their middle
    private const float Margin = 0.4f; // to be safe
    private const float MarkedGround = 12; // as bad as four enemies at once
    private const float PoolReach = 1.1f;
    private const float BlowAt = 0.88f; // of the cool-down
    private const float BlowReach = 2.6f;
    private const float InBeam = 0.15f; // what an enemy there is worth to it
    private const int BossInBeam = 5; // enemies
    private const int FullBeam = 8; // enemies; more don't tempt it

    private static readonly Vector2 Waist = new(0, 0.22f);

    private readonly List<(Vector2 Place, float Reach, float Weight)> _dangers = [];
    private readonly List<(Vector2 Place, float Worth)> _finds = [];
    private readonly List<(Vector2 Place, int Count)> _targets = [];
    private readonly List<ActorEntity> _things = [];
    private readonly List<AreaWarning> _marks = [];
    private readonly bool _hasTraps =
        battle.levelBuff.Datas.Exists(static rule => rule.type is LevelBuffType.DisasterComes or LevelBuffType.VenomDrench);

    private int _waryUntil;
    private Vector2? _nearest;

    /// <summary>How much it gives for what lies about.</summary>
    protected virtual float Greed => 1.2f;

    protected override Vector2 Decide(Hero hero)
    {
        var here = hero.WPosition;
        _nearest = Look(hero) ?? (Battle.BossEnemys.Count > 0 ? Battle.BossEnemys[0].WPosition : null);
        var wand = hero.weaponControl.equWeapons.Find(static weapon => weapon is { IsEquip: true, mainWeapon: true }) as WandWeapon;
        var isBlowDue = wand == null && hero.ActionBar!.bar.LocalScale.X > BlowAt;
        if (isBlowDue && _nearest is { } enemy && Vector2.Distance(enemy, here) is > 0.5f and < BlowReach)
            return Vector2.Normalize(enemy - here);

        var best = Vector2.Zero;
        var least = Prospect(here, here) + 0.05f - BeamWorth(wand, here, wand?.Dir ?? default);
        for (var i = 0; i < Ways; i++)
        {
            var way = Transform.Direction(360f / Ways * i);
            if (IsBarred(here, way))
                continue;
            var worry = Prospect(here, here + way * Ahead) - BeamWorth(wand, here, way) - 0.03f * Vector2.Dot(way, Way); // not to and fro
            if (worry < least)
                (least, best) = (worry, way);
        }

        return best;
    }

    /// <summary>A beam lasts, and points where the hero last walked.</summary>
    private float BeamWorth(WandWeapon? wand, Vector2 here, Vector2 way)
    {
        if (wand == null)
            return 0;
        var (size, hit) = (wand.Size, 0);
        foreach (var (place, count) in _targets)
        {
            if (RangeDetect.RectAttack(here, here + way, place, size.X, size.Y + Margin))
                hit += count;
        }

        return InBeam * Math.Min(hit, FullBeam);
    }

    /// <summary>The edge of the map is there.</summary>
    private bool IsBarred(Vector2 here, Vector2 way) =>
        Battle.MapType != MapType.Normal && Battle.Stage.Physics.RayCast(here + Waist, way, Elbow, Const.Layer.BlockLayerMask, out _);

    /// <summary>Takes in what is in sight.</summary>
    /// <returns>The nearest enemy.</returns>
    private Vector2? Look(Hero hero)
    {
        var here = hero.WPosition;
        _dangers.Clear();
        _targets.Clear();
        Vector2? nearest = null;
        foreach (var found in Battle.OverlapCircleAll(here, Sight, Const.Layer.EnemyAndWeaponLayerMask))
        {
            var place = found.Transform.Position;
            if (found.Object.Get<Enemy>() is { IsDead: false } enemy)
            {
                var isBoss = enemy.GetActorType == Shared.Tables.TableDefine.ActorType.EnemyBoss;
                _dangers.Add((place, isBoss ? 1.7f : 0.75f, 1));
                _targets.Add((place, isBoss ? BossInBeam : 1));
                if (enemy.tableData.Skill.Count + enemy.tableData.DeadSkill.Count > 0)
                    _waryUntil = Steps + WaryFor;
                if (nearest is not { } other || Vector2.DistanceSquared(place, here) < Vector2.DistanceSquared(other, here))
                    nearest = place;
            }
            else if (found.Object.Get<EnemyBallistic>() != null)
            {
                _dangers.Add((place, 0.8f, 2));
            }
        }

        _marks.Clear();
        if (Steps < _waryUntil || Battle.BossEnemys.Count > 0 || _hasTraps)
            LookAtGround();

        _finds.Clear();
        foreach (var found in Battle.OverlapCircleAll(here, Sight, Const.Layer.ItemLayerMask))
        {
            if (found.Object.Get<DropBase>() is { isPick: false } drop)
                _finds.Add((found.Transform.Position, drop is TreasureChest or Magnet ? Treasure : 1));
        }

        return nearest;
    }

    /// <summary>Bombs, marks and pools. To find them takes long, so it looks only when there can be any.</summary>
    private void LookAtGround()
    {
        _things.Clear();
        Battle.Stage.FindAll(_things);
        foreach (var thing in _things.Where(static thing => !thing.poolState))
        {
            if (thing is AreaWarning mark)
                _marks.Add(mark);
            else if (thing is EnemyBomb)
                _dangers.Add((thing.WPosition, thing.Transform.Scale.X / 2 + 0.3f, 4));
            else if (thing is EnemyTrap or Venom)
                _dangers.Add((thing.WPosition, PoolReach, 2));
        }
    }

    /// <summary>How bad it would be to go to a place a little away.</summary>
    protected virtual float Prospect(Vector2 here, Vector2 there) => Worry(here, there);

    /// <summary>How bad it is to go from one place to another: what is near there, less what is to be had.</summary>
    protected float Worry(Vector2 here, Vector2 there)
    {
        var worry = 0f;
        foreach (var (place, reach, weight) in _dangers)
        {
            var distance = MathF.Min(Vector2.Distance(place, there), Vector2.Distance(place, (here + there) / 2));
            worry += weight * (distance < reach ? 3 + (reach - distance) * 3 : 0.35f / (0.3f + (distance - reach) * (distance - reach)));
        }

        foreach (var mark in _marks)
        {
            if (!mark.poolState && IsMarked(mark, there))
                worry += MarkedGround;
        }

        if (Battle.FencePos != Vector2.Zero)
            worry += 10 * MathF.Max(0, Vector2.Distance(there, Battle.FencePos) - WithinWalls);

        var gain = 0f;
        foreach (var (place, worth) in _finds)
            gain = MathF.Max(gain, worth / (0.5f + Vector2.Distance(place, there)));
        if (_nearest is { } enemy)
            worry += 0.25f * MathF.Max(0, Vector2.Distance(enemy, there) - FightingDistance);
        return worry - gain * Greed;
    }

    private static bool IsMarked(AreaWarning mark, Vector2 place)
    {
        var (from, size) = (mark.WPosition, mark.Transform.Scale);
        return mark switch
        {
            CircleWarning => RangeDetect.CircleAttack(place, from, size.X / 2 + Margin),
            RectWarning => RangeDetect.RectAttack(from, from + mark.Transform.Right, place, size.X + Margin, size.Y + 2 * Margin),
            _ => RangeDetect.SectorAttack(from, from + mark.Transform.Right, place, size.X / 2 + Margin, mark.shape.Angle),
        };
    }
}
