using Gloamfield.Engine.Templates;

namespace Gloamfield.Client.Battles.Drops;

/// <summary>Lays out what drops, a few things in each step, and keeps what was picked up for the next time.</summary>
public sealed class DropItemManager : GameComponent
{
    private const int MostPerStep = 20;
    private const float FadeSeconds = 0.6f;
    private const float FromFences = 0.4f;

    // One for each kind of drop

    public Template goldPrefab = null!;
    public Template expGemPrefab = null!;
    public Template magnetPrefab = null!;
    public Template BombPrefab = null!;
    public Template bottleHpPrefab = null!;
    public Template normalItemPrefab = null!;
    public Template treasureChestPrefab = null!;
    public Template treasureChestGoldPrefab = null!;
    public Template treasureChestDiamondPrefab = null!;
    public Template treasureChestBrokenPrefab = null!;
    public Template treasureChestPetPrefab = null!;
    public Template treasureChestWeaponPrefab = null!;

    private readonly Dictionary<Template, GameObjectPoolComponent.Pool> _pools = [];
    private readonly Queue<DropParam> _waitCreates = new();

    /// <summary>From 0 to 1: how far the gems have stepped back for a boss.</summary>
    public float GemsFaded { get; private set; }

    public void AddDrop(DropParam drop) => _waitCreates.Enqueue(drop);

    public void DropUpdate()
    {
        GemsFaded = Math.Clamp(GemsFaded + (Battle.Instance.BossWave ? 1 : -1) * Stage.Clock.RealDelta / FadeSeconds, 0, 1);
        for (var i = 0; i < MostPerStep && _waitCreates.TryDequeue(out var drop); i++)
            CreateDrop(drop);
    }

    /// <summary>Items: chests that nobody has opened, also those that are falling or flying to the hero.</summary>
    public IEnumerable<int> ClosedChests => Lying<TreasureChest>().Select(static chest => chest.table.Id)
        .Concat(_waitCreates.Select(static drop => drop.id))
        .Where(static id => Utils.Table.Load<DRItem>(id) is
            { Type: (int)ItemType.BoxWeapon or (int)ItemType.BoxGold or (int)ItemType.BoxDiamond });

    /// <summary>What still flies into the hero when the battle has ended.</summary>
    public IEnumerable<DropBase> LootUnderWay => Lying<DropBase>().Where(static drop => drop.ComesAlong);

    /// <summary>Gems that fly to the hero, or are about to.</summary>
    public IEnumerable<ExpGem> GemsUnderWay => Lying<ExpGem>().Where(static gem => gem.isPick);

    /// <summary>Whether something is still to fall, or on its way into the hero.</summary>
    public bool IsLootUnderWay() => _waitCreates.Count > 0 || LootUnderWay.Any();

    public void DeleteDrop(SceneObject drop) => PoolOf(drop.Template!).Push(drop);

    private IEnumerable<T> Lying<T>() where T : DropBase =>
        Object.Children.Where(static drop => drop.Active).Select(static drop => drop.Get<T>()).OfType<T>();

    private void CreateDrop(in DropParam drop)
    {
        if (Utils.Table.Load<DRItem>(drop.id) is not { } row || TemplateFor((ItemType)row.Type) is not { } template)
            return;
        var made = PoolOf(template).Get(Object);
        made.Transform.Position = WithinReach(drop.position);
        made.Get<DropBase>()!.SetData(row, drop._dropType, drop.param);
    }

    /// <summary>Monsters also die behind a fence that only they can climb: what they leave falls on the hero's side.</summary>
    private Vector2 WithinReach(Vector2 place)
    {
        if (Battle.Instance.controlHero is not { } hero || place == hero.WPosition)
            return place;
        var way = Vector2.Normalize(place - hero.WPosition);
        var distance = Vector2.Distance(place, hero.WPosition);
        return Stage.Physics.RayCast(hero.WPosition, way, distance, Const.Layer.HeroBlockLayerMask, out var fence)
            ? fence.Point - FromFences * way
            : place;
    }

    /// <summary>None for gems where the hero grows by what it finds instead, nor for loot that isn't paid.</summary>
    private Template? TemplateFor(ItemType type) => type switch
    {
        ItemType.GemExp => Battle.Instance.fightLvUpType == FightLevUpType.Pick ? null : expGemPrefab,
        ItemType.HpBottle => bottleHpPrefab,
        ItemType.Magnet => magnetPrefab,
        ItemType.Bomb => BombPrefab,
        ItemType.BoxItem => treasureChestBrokenPrefab,
        ItemType.BoxWeapon => treasureChestPrefab,
        ItemType.BoxDiamond => treasureChestDiamondPrefab,
        ItemType.PetBox_Fight => treasureChestPetPrefab,
        ItemType.WeaponbBox_Fight => treasureChestWeaponPrefab,
        _ when !Battle.Instance.PaysLoot => null, // all else is only worth taking home
        ItemType.Gold => goldPrefab,
        ItemType.BoxGold => treasureChestGoldPrefab,
        _ => normalItemPrefab,
    };

    /// <summary>They wait where they are used: moving them to another parent and back would cost more than they do.</summary>
    private GameObjectPoolComponent.Pool PoolOf(Template template)
    {
        if (!_pools.TryGetValue(template, out var pool))
            _pools[template] = pool = ClientEntry.GameObjectPool.CreatePool(template, Object);
        return pool;
    }
}
