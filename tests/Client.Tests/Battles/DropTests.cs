/*
 * Follows dropped items from the moment they are asked for until they are picked up, broken or
 * gone. Drop puts an item in through Battle.DropItem, and it lies on the stage after a later step,
 * which is why the typed Drop steps once before it looks for the object. Lying lists the drops now
 * on the stage, by class. Most tests place items either within the hero's reach or at FarAway,
 * then let time pass and compare his experience, the gold or what still lies there.
 */
using Gloamfield.Client.Battles;
using Gloamfield.Client.Battles.Drops;

namespace Gloamfield.Client.Tests.Battles;

public sealed class DropTests : IDisposable
{
    /// <summary>
    /// These ids go to DropItem, and the object that appears carries the same id in its table row.
    /// </summary>
    private const int SmallGem = 205001;
    private const int Coin = 204002;
    private const int Food = 206001;
    private const int Magnet = 207001;
    private const int BombItem = 208001;
    private const int Crate = 215001;
    private const int WeaponChest = 216001;
    private const int GoldChest = 217001;
    private const int PetFood = 209002;
    private const int PetCrate = 222001;
    private const int WeaponCrate = 223001;
    private const int DiamondChest = 224001;

    private const int GoldChestRow = 1104; // of the Drop table

    /// <summary>
    /// Beyond the hero's reach, so an item here stays until something else fetches it or breaks it.
    /// </summary>
    private static readonly Vector2 FarAway = new(6, 0);

    private readonly TestBattle _test = new([.. TestBattle.EmptyField,
        new Row("Waves", 101, ("SkillAtkTimes", "3;4")), new Row("Const", (int)ConstType.LockResurrectionTime, ("Data", "0"))]);

    public DropTests()
    {
        _test.Disarm();
        // Gives the battle its first steps before a test drops anything.
        _test.Run(seconds: 0.1f);
    }

    [Fact]
    public void Drops_appear_a_few_in_each_step()
    {
        for (var i = 0; i < 50; i++)
            Drop(SmallGem, FarAway);

        var seen = new List<int>();
        for (var i = 0; i < 3; i++)
        {
            _test.Stage.Step();
            seen.Add(Lying<ExpGem>().Count);
        }

        // A step places at most 20, so 50 gems need three steps, the last one with 10. The rest
        // wait and are not lost.
        Assert.Equal([20, 40, 50], seen);
    }

    [Fact]
    public void What_an_elite_leaves_beyond_the_walls_of_a_boss_falls_within_them()
    {
        // The elite dies 15 up, outside the walls raised below, so its chest has to be moved to
        // within 5 of FencePos.
        var elite = _test.AddEnemy(101, new Vector2(0, 15), ActorType.EnemyElite);
        elite.DeadDrops.Add(GoldChestRow);
        _test.Battle.BattleWalls("ThornHedge");

        elite.BombActor(int.MaxValue);
        _test.Run(seconds: 0.1f);

        Assert.InRange(Vector2.Distance(_test.Battle.FencePos, Assert.Single(Lying<TreasureChestGold>()).TF.Position), 1, 5);
    }

    [Fact]
    public void A_gem_in_reach_jumps_away_and_flies_into_the_hero()
    {
        var gem = Drop<ExpGem>(SmallGem, new Vector2(0.9f, 0.4f));
        _test.Run(seconds: 0.45f);
        Assert.Equal((0, false), (_test.Hero.Exp, gem.GoHero));
        // The gem first jumps away, from 0.9 to beyond 2, and GoHero is still false. It turns back
        // afterwards, and the experience counts on arrival, not when the gem is touched.
        Assert.True(gem.TF.Position.X > 2);

        _test.Run(seconds: 0.4f);

        Assert.Equal(100, _test.Hero.Exp);
        Assert.Empty(Lying<ExpGem>());
        Assert.Same(gem, Drop<ExpGem>(SmallGem, FarAway)); // the next one is the same object
        // The pooled gem was picked in its last flight, so without a reset it would count as taken
        // already.
        Assert.False(gem.isPick);
    }

    [Fact]
    public void What_is_out_of_reach_waits_for_a_magnet()
    {
        Drop<ExpGem>(SmallGem, FarAway);
        Drop<Gold>(Coin, -FarAway);
        Drop<TreasureChestBroken>(Crate, new Vector2(0, 3));
        _test.Run(seconds: 2);
        Assert.Equal((0, 0), (_test.Hero.Exp, _test.Battle.Gold));

        Drop<Magnet>(Magnet, Vector2.Zero);
        _test.Run(seconds: 3);

        // The magnet fetches the gem and the coin from 6 away but leaves the crate, although that
        // lies nearer.
        Assert.Equal((100, 5), (_test.Hero.Exp, _test.Battle.Gold));
        Assert.Single(Lying<TreasureChestBroken>());
    }

    [Theory]
    [InlineData(0, 5, 0)] // the item's own worth
    [InlineData(15, 15, 0)]
    [InlineData(16, 16, 1)]
    [InlineData(45, 45, 1)]
    [InlineData(46, 46, 2)]
    public void More_gold_looks_like_more(int param, int amount, int look)
    {
        var gold = Drop<Gold>(Coin, FarAway, param);

        Assert.Equal((amount, look), (gold.Amount, gold.Look));
        // Up to 15 pieces give look 0, 16 to 45 look 1, and from 46 on look 2. The first active
        // object must be the one with that index, so the shown shape agrees with Look.
        Assert.Equal(look, gold.typeObjs.FindIndex(static shown => shown.Active));
    }

    [Fact]
    public void Gold_nearby_comes_along_when_the_battle_ends()
    {
        Drop<Gold>(Coin, FarAway);
        Drop<ExpGem>(SmallGem, FarAway);

        _test.Battle.PassLevel();
        _test.Run(seconds: 2);

        Assert.Equal(5, _test.Battle.Gold);
        // The end of the battle draws in the gold but not the gem, though both lie at the same
        // spot.
        Assert.Single(Lying<ExpGem>());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_winner_takes_home_once_what_lies_there_what_is_in_chests_and_what_he_carries(bool wins)
    {
        // At 150 away, nothing can reach the hero by an ordinary pick-up within the second that
        // runs before the end.
        var farther = new Vector2(0, 150);
        Drop<Gold>(Coin, farther);
        Drop<NormalItem>(PetFood, farther);
        foreach (var chest in (int[])[WeaponChest, GoldChest, DiamondChest])
            Drop<TreasureChest>(chest, farther);
        _test.Battle.PickTurnTableBox(MarqueeType.Gold, default);
        _test.Run(seconds: 1);
        // The prize from the turntable is not counted yet either, although its box has been picked
        // up.
        Assert.Equal(0, _test.Battle.Harvest().Values.Sum());

        if (wins)
            _test.Battle.PassLevel();
        else
            _test.Battle.PassFail();
        // Read at once after the end, before another step, so the winner's loot must be credited
        // right here and not when it arrives. The comparison after 1.6 s shows that nothing is
        // added twice.
        var reported = _test.Battle.Harvest(); // should the game be closed now
        _test.Run(seconds: 1.6f); // the end is no longer than without them

        Assert.Equal(reported, _test.Battle.Harvest());
        Assert.False(wins && _test.Battle.dropItemMng.IsLootUnderWay());
        // The loser leaves all five lying: the coin, the pet food and the three chests.
        Assert.Equal(wins ? 0 : 5, Lying<DropBase>().Count);
        // A winner needs at least 5 + 30 + 60 = 95 gold. For the loser the same line demands less
        // than that.
        Assert.Equal(wins, reported[ItemIds.Gold] >= 5 + 30 + 2 * 30); // a coin, a handful and two chests
        Assert.Equal((wins, wins), (reported.GetValueOrDefault(ItemIds.Diamonds) > 0, reported.GetValueOrDefault(PetFood) == 1));
        Assert.Empty(_test.Errors);
    }

    [Fact]
    public void What_falls_or_flies_while_the_hero_lies_dead_waits_until_he_gets_up()
    {
        Drop<Gold>(Coin, Vector2.Zero);
        _test.Run(seconds: 0.55f);
        Assert.True(Assert.Single(Lying<Gold>()).GoHero);

        _test.Hero.KillSelf();
        Drop<ExpGem>(SmallGem, Vector2.Zero);
        // Healing must not wake a dead hero: his health is still 0 after 3 s, and neither the coin
        // in flight nor the gem dropped after his death has been credited.
        _test.Hero.RecoveryHp(100); // an enemy of his has burnt to death
        _test.Run(seconds: 3);
        Assert.Equal((0, 0, 0), (_test.Hero.Hp, _test.Battle.Gold, _test.Hero.Exp));

        _test.Battle.Resurrection(ResurrectionType.Coin);
        _test.Run(seconds: 2);

        // Both were held back and not lost, so they arrive within 2 s of his getting up.
        Assert.Equal((5, 100), (_test.Battle.Gold, _test.Hero.Exp));
    }

    [Fact]
    public void Food_heals_and_a_bomb_hurts_everybody()
    {
        var enemy = _test.AddEnemy(201, FarAway, ActorType.EnemyElite);
        enemy.SetHold(true);
        _test.Hero.SetHp(100);

        Drop<BottleHp>(Food, Vector2.Zero);
        Drop<Bomb>(BombItem, Vector2.Zero);
        _test.Run(seconds: 1);

        // Starting at 100, the hero must have gained at least 200 from the food.
        Assert.True(_test.Hero.Hp >= 300);
        Assert.True(enemy.Hp < enemy.MaxHp);
        Assert.Empty(_test.Errors);
    }

    [Theory]
    [InlineData(WeaponChest, MarqueeType.Skill)]
    [InlineData(GoldChest, MarqueeType.Gold)]
    [InlineData(DiamondChest, MarqueeType.Diamond)]
    public void Each_chest_opens_its_own_turntable(int item, MarqueeType expected)
    {
        Drop<TreasureChest>(item, Vector2.Zero);
        _test.Run(seconds: 1);

        // Picking up the chest puts its turntable into the cache with the kind of prize and the
        // source of the drop.
        Assert.Equal([new Battle.OpenTurnTableData(expected, BattleDropType.Elite)], _test.Battle.turnTableCache);
    }

    [Theory]
    [InlineData(Crate, 1)]
    [InlineData(PetCrate, 3)]
    public void Weapons_break_a_crate_after_so_many_hits(int item, int hits)
    {
        var crate = Drop<BreakableBox>(item, FarAway);
        Assert.Equal([crate], _test.Battle.brokenItems);

        for (var i = 0; i < hits; i++)
        {
            // The crate stays in the list of breakable things until its last hit, so the weapons
            // can still find it. Each hit here does 1 damage, and the number of hits decides.
            Assert.Single(_test.Battle.brokenItems);
            crate.TakeDamage(_test.Hero, 1, null);
        }

        // By now the crate is broken, and a further hit must do no harm. What it held lies on the
        // ground afterwards.
        crate.TakeDamage(_test.Hero, 1, null); // a second blade in the same step
        _test.Run(seconds: 0.1f);
        Assert.Empty(_test.Battle.brokenItems);
        Assert.Empty(Lying<BreakableBox>());
        Assert.NotEmpty(Lying<DropBase>());
    }

    [Fact]
    public void A_crate_far_from_the_hero_waits_before_it_goes()
    {
        // Needs a battle of its own, because the constants have to be in the tables when it is
        // built. The crate is still there at 1.5 s and gone by 2.5 s.
        using var test =
            new TestBattle([.. TestBattle.EmptyField, new Row("Const", 9, ("Data", "2")), new Row("Const", 10, ("Data", "5"))]);
        test.Battle.DropItem(Crate, FarAway, BattleDropType.AutoSpawn);

        test.Run(seconds: 1.5f);
        Assert.Single(test.Battle.brokenItems);
        test.Run(seconds: 1);

        Assert.Empty(test.Battle.brokenItems);
    }

    [Fact]
    public void A_weapon_crate_asks_for_its_weapon_and_goes_without_one()
    {
        // With nobody to name a weapon, the crate does not stay on the field, not even for the
        // step that would place it.
        _test.Battle.OnPickWeaponEvent = null;
        Drop(WeaponCrate, FarAway);
        _test.Stage.Step();
        Assert.Empty(Lying<TreasureChestWeapon>());

        _test.Battle.OnPickWeaponEvent = static () => Client.Util.Utils.Table.Load<Shared.Tables.DRWeapon>(2);
        // At 0.8 it lies within reach, so the hero would take it during the next half second if it
        // could be picked before it is broken.
        var crate = Drop<TreasureChestWeapon>(WeaponCrate, new Vector2(0.8f, 0));
        _test.Run(seconds: 0.5f);
        Assert.False(crate.isPick); // it must be broken first

        for (var i = 0; i < 3; i++)
            crate.TakeDamage(_test.Hero, 1000, null);
        Assert.True(crate.CanPick);
        _test.Run(seconds: 1.5f);

        Assert.Empty(Lying<TreasureChestWeapon>());
        Assert.Empty(_test.Errors);
    }

    [Fact]
    public void Gems_come_and_go_without_garbage()
    {
        _test.Battle.GM_FixedLv = true; // a new level is worth some garbage
        // The first round fills the pools, so the second, which is measured, should find
        // everything ready.
        Gather();

        Assert.Equal(0, Garbage.Of(rounds: 1, Gather));

        void Gather()
        {
            // Ten columns from 0.9 down to -0.72, with ten gems in each, all near enough to be
            // picked up. At 20 a step they appear within five steps.
            for (var i = 0; i < 100; i++)
                Drop(SmallGem, new Vector2(0.9f - i % 10 * 0.18f, 0.3f));
            _test.Run(seconds: 2);
        }
    }

    public void Dispose() => _test.Dispose();

    /// <summary>
    /// A param of 0 leaves the amount to the item itself, as the gold test shows.
    /// </summary>
    private void Drop(int item, Vector2 at, int param = 0) => _test.Battle.DropItem(item, at, BattleDropType.Elite, param);

    private T Drop<T>(int item, Vector2 at, int param = 0)
        where T : DropBase
    {
        // The step is needed because DropItem does not place the object at once. The search
        // compares the id too, since T may be a base class such as TreasureChest that several
        // items share. If two of the same item lie there, the first one found is returned. If none
        // does, the result is null despite the type, and the caller fails on first use.
        Drop(item, at, param);
        _test.Stage.Step();
        return Lying<T>().Find(drop => drop.table.Id == item)!;
    }

    private List<T> Lying<T>()
        where T : DropBase
    {
        // Each call fills a new list, so a result is a snapshot that later steps do not change.
        // Asked for DropBase, it counts drops of every kind.
        var found = new List<T>();
        _test.Stage.FindAll(found);
        return found;
    }
}
