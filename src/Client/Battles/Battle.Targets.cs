using Gloamfield.Client.Battles.Actors;
using Gloamfield.Client.Battles.Drops;
using Gloamfield.Engine;
using Gloamfield.Engine.Physics;

namespace Gloamfield.Client.Battles;

// Who is there to aim at, and what is in view.
public sealed partial class Battle
{
    private const float BossAbove = 3; // units above the hero

    private readonly Collider[] _results = new Collider[512];
    private readonly List<int> _createBossIds = []; // on their way to the field
    private readonly List<SceneObject> _tagged = [];
    private Vector2 _viewSize;
    private float _fallenBossesHealth; // that they had; none once all have fallen

    /// <summary>Living bosses.</summary>
    public List<Enemy> BossEnemys { get; } = [];

    /// <summary>From 0 to 1: what the bosses of this fight have left of the health that all had, also those that have fallen.</summary>
    public float BossHealth
    {
        get
        {
            var (left, all) = (0f, _fallenBossesHealth);
            foreach (var boss in BossEnemys)
            {
                left += Math.Max(0, boss.Hp);
                all += boss.MaxHp;
            }

            return all > 0 ? left / all : 0;
        }
    }

    /// <summary>Nothing is open over the fight, not even a film, and no boss makes its entrance, which no page shall cover.</summary>
    public bool HasRoomForPage => Utils.UI.fightUIState == Utils.UI.FightUIState.Normal && Stage.Clock.Scale > 0
        && !BossEnemys.Exists(static boss => boss.IsArriving);

    /// <summary>Living elites of the kind that is saved with the battle.</summary>
    public List<Enemy> EliteList { get; } = [];

    /// <summary>Crates that can be broken.</summary>
    public List<DropBase> brokenItems { get; } = [];

    /// <summary>Enemies in view, and crates that are hit like enemies, in the order in which they came.</summary>
    public List<SceneObject> ViewMonsterList => monsterSearch.TargetList;

    private Area ViewArea => Area.Around(LogicCamera!.TF.Position, viewBlock.GetViewBound());

    public bool PointInView(Vector2 point) => Utils.Math.PointInRect(ViewArea, point);

    /// <summary>What the camera shows is what weapons may aim at. It moves away for large fights.</summary>
    private void FollowView()
    {
        var size = viewBlock.GetViewBound();
        if (size == _viewSize)
            return;
        _viewSize = size;
        monsterSearch.SetColliderSize(size);
    }

    /// <summary>Puts something that has left the view back just inside it.</summary>
    /// <returns>The side at which it was; the right one also when it was at none.</returns>
    public BlockView CheckView(Transform thing)
    {
        const float inside = 0.1f;
        var view = ViewArea;
        var (x, y) = (thing.Position.X, thing.Position.Y);
        thing.Position = new Vector2(
            x >= view.Max.X ? view.Max.X - inside : x <= view.Min.X ? view.Min.X + inside : x,
            y >= view.Max.Y ? view.Max.Y - inside : y <= view.Min.Y ? view.Min.Y + inside : y);
        return y >= view.Max.Y ? BlockView.Up : y <= view.Min.Y ? BlockView.Down : x <= view.Min.X ? BlockView.Left : BlockView.Right;
    }

    /// <summary>Finds colliders in a circle. The answer is valid until the next question.</summary>
    public ReadOnlySpan<Collider> OverlapCircleAll(Vector2 position, float radius, uint layerMask) =>
        _results.AsSpan(0, Stage.Physics.OverlapCircle(position, radius, layerMask, _results));

    /// <summary>The first boss, else an elite in view, else anybody there. Elites that trail far behind can't be hit.</summary>
    public SceneObject? GetPriorityTarget()
    {
        if (BossEnemys.Count > 0 && BossEnemys[0] is { IsDead: false } boss)
            return boss.Object;
        foreach (var elite in EliteList)
        {
            if (ViewMonsterList.Contains(elite.Object))
                return elite.Object;
        }

        return Utils.RandomList(ViewMonsterList);
    }

    /// <summary>Whether it is still worth running at: it lives, and unless it is a boss, it is in view.</summary>
    public bool IsTarget(SceneObject target) =>
        ViewMonsterList.Contains(target) || target.Get<Enemy>() is { GetActorType: ActorType.EnemyBoss, IsDead: false };

    /// <summary>A crate within a distance of the hero; any crate for 0.</summary>
    public SceneObject? GetBrokenItem(float distance)
    {
        if (distance == 0)
            return Utils.RandomList(brokenItems) is { IsDestroyed: false } any ? any.Object : null;
        if (controlHero == null)
            return null;
        foreach (var item in brokenItems)
        {
            if (item.IsAlive() && Vector2.Distance(item.TF.Position, controlHero.WPosition) <= distance)
                return item.Object;
        }

        return null;
    }

    public void AddBrokenItem(DropBase item) => Utils.Collections.ListAdd(brokenItems, item);

    public void DeleteBrokenItem(DropBase item) => brokenItems.Remove(item);

    public void AddBoss(Enemy boss) => Utils.Collections.ListAdd(BossEnemys, boss);

    public void DeleteBoss(Enemy boss)
    {
        if (BossEnemys.Remove(boss))
            _fallenBossesHealth = BossEnemys.Count == 0 ? 0 : _fallenBossesHealth + boss.MaxHp;
    }

    /// <summary>A boss was asked for and is not on the field yet.</summary>
    public void AddCreateBoss(int enemyId) => _createBossIds.Add(enemyId);

    public void RemoveCreateBoss(int enemyId) => _createBossIds.Remove(enemyId);

    /// <summary>Where the next boss comes down: between his walls, if they stand.</summary>
    public Vector2 BossPlace => FencePos != Vector2.Zero ? FencePos : GetBossEventPos();

    /// <summary>Where a boss appears and its walls rise.</summary>
    public Vector2 GetBossEventPos()
    {
        var hero = controlHero?.WPosition ?? bornPosition;
        return MapType switch
        {
            MapType.Rect => bornPosition,
            MapType.Vertical => new Vector2(bornPosition.X, hero.Y + BossAbove),
            _ => hero + new Vector2(0, BossAbove),
        };
    }

    // Floating numbers: fewer the more there are

    /// <param name="throttle">It may be left out when there are many.</param>
    /// <param name="isLasting">One of the many small hits of burning or poisoned ground.</param>
    public void PopText(PopTextType type, int content, Vector2 position, float multiple, bool throttle, bool isLasting = false)
    {
        if (!ClientEntry.Global.FightDamageText || (throttle && !HasRoomForText(damageTextGenerate.UseCount)))
            return;
        damageTextGenerate.PopText(type, content, position, multiple, isLasting);
    }

    /// <summary>Whether an enemy's damage is shown, now that so many are alive.</summary>
    public bool PopEnemyDamageProbability()
    {
        var alive = enemiesSpawn.EnemyAmout;
        var (crowd, least) = ClientEntry.Global.GraphicsQuality == Const.GraphicsQuality.High ? (200, 30) : (100, 15);
        if (alive < crowd)
            return true;
        var chance = alive > 300 ? least : MathF.Ceiling(float.Lerp(100, least, MathF.Min((alive - crowd) / 150f, 1)));
        return Utils.Probability((int)chance, 100);
    }

    /// <summary>Does something to all that have a tag now. Calls may nest: a bomb kills a boss, whose end is a bomb.</summary>
    private void ForAll<T, TWith>(string tag, TWith with, Action<T, TWith> act) where T : class
    {
        var first = _tagged.Count;
        Stage.FindAllByTag(tag, _tagged);
        for (var i = first; i < _tagged.Count; i++)
        {
            if (_tagged[i].Get<T>() is { } found)
                act(found, with);
        }

        _tagged.RemoveRange(first, _tagged.Count - first);
    }

    private static bool HasRoomForText(int shown) =>
        shown < 21 || (shown <= 100 && Utils.Probability((int)MathF.Ceiling(float.Lerp(100, 10, shown / 150f)), 100));
}
