/*
 * Turns a promise into the numbers a hero really gets, by staging small battles and reading the
 * state they leave. Compare fights once without the promise and once with it and takes a
 * difference for each thing looked at; See fights only with it. Both go through Fight, which
 * grants what must be there before the battle, then makes the choices of the battle, clears the
 * weapons and only then calls the look. The looks give named values, while the moments at the end
 * act on the battle step by step until something changes.
 */
using Gloamfield.Client.Battles.Actors;
using Gloamfield.Client.Battles.Drops;
using Gloamfield.Client.Battles.Equipment;
using Gloamfield.Client.Battles.Weapons;
using Gloamfield.Client.Battles.Weapons.Claw;
using Gloamfield.Client.Battles.Weapons.GasolineBomb;
using Gloamfield.Client.Battles.Weapons.KeelCannon;
using Gloamfield.Client.Battles.Weapons.NextBox;
using Gloamfield.Client.Battles.Weapons.Thunder;
using Gloamfield.Client.Tests.Battles;
using Row = Gloamfield.Client.Tests.Battles.Row;

namespace Gloamfield.Client.Tests.Equipment;

/// <summary>Finds the numbers of a promise as the hero gets them; of a promise about several things, for each of them.</summary>
internal delegate IEnumerable<(string Of, double[] Numbers)> Measure(Promise promise);

/// <summary>Looks at one battle.</summary>
internal delegate IEnumerable<(string Of, double Value)> Look(TestBattle test, Promise promise);

// How a wording is measured: in a battle with what was promised, and where it matters in one without it.
internal static partial class PromiseMeasures
{
    private const int Monster = 101;
    private const int Penguin = 700001;
    private const int UntouchableWhenHurt = 1032;
    private const int BurningRing = 1044;
    private const int CheerForAnElite = 1057;
    /// <summary>
    /// A hundredth of it is 1,000 points, so percents show without rounding, yet it is tiny beside
    /// the monster's billion health, so a single blow never uses that up.
    /// </summary>
    private const int Blow = 100_000;
    /// <summary>
    /// Bounds the loops that wait for something that may never come.
    /// </summary>
    private const int LongEnough = 20_000; // steps

    /// <summary>These have a size of their own.</summary>
    private static readonly Type[] FixedSizes =
        [typeof(Bottle), typeof(KeelCannon), typeof(SwordArray), typeof(ThunderShockWave), typeof(NextBoxAreaDamage)];

    // From one look or two to the numbers

    /// <param name="beside">An effect that both battles have.</param>
    private static Measure Compare(Func<double, double, double> difference, Look look, int beside = 0) => promise =>
    {
        // The look may be a lazy query, so ToDictionary has to run it inside Fight, while the
        // battle still exists. It also demands that a look gives each name only once.
        var without = Fight(null, beside, test => look(test, promise).ToDictionary());
        var with = Fight(promise, beside, test => look(test, promise).ToDictionary());
        // The names of the fight without the promise lead: each must turn up again in the other
        // fight, or the lookup throws. A name found only with the promise is left out.
        return without.Select(usual => (usual.Key, new[] { difference(usual.Value, with[usual.Key]) }));
    };

    /// <summary>
    /// For promises whose numbers can be read from one battle. The look has to return them in the
    /// order in which the text names them.
    /// </summary>
    private static Measure See(Func<TestBattle, double[]> numbers, int beside = 0) =>
        promise => [("the hero", Fight(promise, beside, numbers))];

    /// <summary>
    /// Pairs by position, so both measures must list the same things in the same order. Only the
    /// first number of each is kept, under the name that the first measure gave.
    /// </summary>
    private static Measure Both(Measure first, Measure second) =>
        promise => first(promise).Zip(second(promise), static (one, other) => (one.Of, new[] { one.Numbers[0], other.Numbers[0] }));

    /// <summary>
    /// From 200 to 220 is 100 * (1.1 - 1) = 10. A usual value of 0 would give no finite number.
    /// </summary>
    private static double PercentMore(double without, double with) => 100 * (with / without - 1);

    /// <summary>
    /// Positive when the value shrinks: from 5 to 4 is 100 * (1 - 0.8) = 20.
    /// </summary>
    private static double PercentLess(double without, double with) => 100 * (1 - with / without);

    private static double More(double without, double with) => with - without;

    private static double Less(double without, double with) => without - with;

    private static double Times(double without, double with) => with / without;

    /// <summary>A hero without a weapon, so strong that no rounding shows, among monsters that nothing kills.</summary>
    private static T Fight<T>(Promise? promise, int beside, Func<TestBattle, T> look)
    {
        Row[] field =
        [
            .. TestBattle.EmptyField, new Row("Const", 1, ("Data", "100000")), new Row("Const", 2, ("Data", "10000")),
            new Row("Enemy", Monster, ("Hp", "1000000000"), ("Speed", "0"), ("Drop", "")), new Row("Patrol", 1, ("Display1", "100000")),
        ];
        // The callback earns the promise as part of the set-up, since some effects belong to the
        // state with which a battle begins. The effect beside it goes into both fights of a
        // comparison and so cancels out.
        using var test = new TestBattle(
            () =>
            {
                ClientEntry.Global._LevelInfo.LevelNow = 2;
                StandaloneGame.Instance!.TestEquipEffID.Add(beside);
                promise?.Earn();
            },
            field);
        // Cards need a battle to be chosen in, so this follows the set-up. It comes before the
        // look equips weapons, which therefore start out with the cards in force.
        promise?.Choose(test);
        test.Hero.weaponControl.UnEquipMainWeapon();
        test.Hero.weaponControl.equWeapons.Clear();
        // The battle is disposed of on return, so the look must hand back finished values, not a
        // query that still reads the battle.
        return look(test);
    }

    // What can be looked at

    private static Look Field(Func<TestBattle, double> value) => (test, _) => [("the hero", value(test))];

    private static Look Hero(Func<Hero, double> value) => Field(test => value(test.Hero));

    /// <summary>Each weapon that the promise is about, else all of the hero's. One for which it means nothing has 0.</summary>
    private static Look Weapons(Func<TestBattle, BaseWeapon, double> value) => (test, promise) =>
        from weapon in Take(test, promise.Weapons)
        let found = value(test, weapon)
        where found != 0
        select (weapon.TableData.Name, found);

    /// <summary>
    /// Weapons drops a value of 0, so one that may rightly be 0 has to be shifted by its caller: 1
    /// + weapon.Level goes from 1 to 2 and still differs by 1.
    /// </summary>
    private static Look Each(Func<BaseWeapon, double> value) => Weapons((_, weapon) => value(weapon));

    /// <summary>
    /// All items are picked up one after the other in the same battle, so the value has to be the
    /// gain from one item, not a running total.
    /// </summary>
    private static Look PickedUp(ItemType type, Func<TestBattle, int, double> value) => (test, _) =>
        from item in Utils.Table.LoadAll<DRItem>()
        where item.Type == (int)type && item.Value > 0
        select ($"item {item.Id}", value(test, item.Value));

    /// <summary>Pets share these with each other, outside of battles.</summary>
    private static Measure OfPets(ActorAttribute attribute) => promise => Fight(null, beside: 0, _ =>
    {
        // The base is given here, so no second fight is needed: a result of 1,100 reads as 10
        // percent more. The promise isn't earned either; its id goes straight to
        // GetPetEquipEffect.
        const int usual = 1000;
        ClientEntry.Global.GetPetEquipEffect(promise.Id, petSelf: false, out var attack, out var health);
        return new[] { ("a pet", new[] { PercentMore(usual, ClientEntry.Global.PetAttr((int)attribute, usual, attack, health)) }) };
    });

    /// <summary>Gives the hero weapons, or those of pets a pet to carry them.</summary>
    /// <param name="ids">None for all of the hero's.</param>
    public static List<BaseWeapon> Take(TestBattle test, List<int> ids)
    {
        if (ids.Count == 0)
            ids = [.. from row in Utils.Table.LoadAll<DRWeapon>()
                      where (WeaponGroupType)row.Type is WeaponGroupType.Normal or WeaponGroupType.Super
                      select row.Id];
        // ConvertAll runs at once, so every weapon is equipped when this returns, in the order of
        // the ids.
        return ids.ConvertAll(id =>
        {
            if ((WeaponGroupType)Utils.Table.Load<DRWeapon>(id)!.Type is not (WeaponGroupType.PetNormal or WeaponGroupType.PetSuper))
                return test.Hero.weaponControl.EquipWeapon(id)!;
            // The first pet weapon brings the pet; later ones join it on the same pet.
            if (test.Battle.pet == null)
                test.Battle.CreateTryPet(Penguin);
            return test.Battle.pet!.Weapon.EquipWeapon(id, level: 0, coolDownCallback: null)!;
        });
    }

    /// <summary>How large everything becomes that the hero's weapons bring onto the field.</summary>
    private static IEnumerable<(string, double)> Sizes(TestBattle test, Promise promise)
    {
        test.Battle.GM_God = true;
        test.Run(seconds: 1.1f); // until the battle knows what is in view
        // Each monster stands 2.4 radians on from the last and 0.1 farther out, from 0.8 to 3.1,
        // so shots of short and long reach both find somebody.
        for (var i = 0; i < 24; i++)
            test.AddEnemy(Monster, test.Hero.WPosition + Utils.GetCircularPosition(i * 2.4f, 0.8f + i * 0.1f));
        Take(test, promise.Weapons);

        var sizes = new Dictionary<string, double>();
        var shots = new List<BaseWeaponEntity>();
        for (var steps = 0; steps < 8 * 60; steps++)
        {
            test.Stage.Step();
            shots.Clear();
            test.Stage.FindAll(shots);
            foreach (var shot in shots)
            {
                // Shots resting in the pool or without a weapon say nothing about size. The types
                // are compared exactly, so a subclass of a fixed type would still be measured.
                if (shot.poolState || shot.parent == null || FixedSizes.Contains(shot.GetType()))
                    continue;
                var name = $"{shot.parent.TableData.Name}'s {shot.GetType().Name}";
                // Shots may grow or shrink in flight, so the largest width counts: 0.8, 1.2 and
                // 0.5 leave 1.2. The shot's type is in the name so that a weapon with several
                // kinds compares like with like.
                sizes[name] = Math.Max(sizes.GetValueOrDefault(name), shot.Transform.LocalScale.X);
            }
        }

        return sizes.Select(static size => (size.Key, size.Value));
    }

    /// <summary>
    /// An Atk of 12,000 reads as 120, so the difference from 100 is the bonus that a text names.
    /// </summary>
    private static double Attack(Hero hero) => hero.Atk / 100.0; // in percent of the usual one

    /// <summary>
    /// CritProb counts tenths of a percent: 150 reads as 15.
    /// </summary>
    private static double CriticalChance(Hero hero) => hero.CritProb / 10.0;

    private static double Health(Hero hero) => 100.0 * hero.Hp / hero.MaxHp;

    /// <summary>
    /// Takes the damage that the call returns, not the health lost, because weapons hit the same
    /// monster in turn and its losses add up.
    /// </summary>
    private static double Hit(TestBattle test, BaseWeapon weapon) => Standing(test).TakeDamage(test.Hero, weapon);

    private static double Push(TestBattle _, BaseWeapon weapon) => weapon.KnockBack * weapon.BeatBackPower;

    /// <summary>
    /// Adds a fresh monster each time, since effects on unhurt or healthy enemies depend on full
    /// health.
    /// </summary>
    private static double FirstBlow(TestBattle test, ActorType type = ActorType.EnemyNormal)
    {
        var enemy = test.AddEnemy(Monster, new Vector2(9, 0), type);
        enemy.TakeDamage(test.Hero, Blow, null);
        return enemy.MaxHp - enemy.Hp;
    }

    /// <summary>In percent of a usual one.</summary>
    private static double CriticalHit(TestBattle test)
    {
        // 1,000 tenths of a percent make the blow critical for certain. One of 150,000 points then
        // gives 100 * 150,000 / 100,000 = 150.
        test.Hero.SetData(ActorAttribute.CritProb, AttriOriginType.Type.Base, 1000);
        return 100 * FirstBlow(test) / Blow;
    }

    /// <summary>
    /// Heals him fully afterwards, so callers can bite a thousand times without killing him.
    /// </summary>
    private static double Bite(TestBattle test, int percent)
    {
        var hurt = test.Hero.TakeDamage(Standing(test), test.Hero.MaxHp / 100 * percent, null);
        test.Hero.SetHp(test.Hero.MaxHp);
        return hurt;
    }

    private static double Healed(TestBattle test, Action deed)
    {
        // Starting from a tenth leaves room for the healing, which full health would cut off.
        test.Hero.SetHp(test.Hero.MaxHp / 10);
        var before = Health(test.Hero);
        deed();
        return Health(test.Hero) - before;
    }

    /// <summary>What he has learned from the beginning.</summary>
    private static double LearnFrom(TestBattle test, int gem)
    {
        var before = Learned(test.Hero);
        test.Battle.PickExpGem(gem);
        return Learned(test.Hero) - before;

        // Exp counts within the current level, so the sum of the levels already passed is added.
        // Otherwise a gem that brings a level-up would seem to teach too little.
        static int Learned(Hero hero) =>
            hero.Exp + Utils.Table.LoadAll<DRFightLevelExp>().Where(row => row.Id < hero.Level).Sum(static row => row.Exp);
    }

    private static double EarnFrom(TestBattle test, int coin)
    {
        var before = test.Battle.Gold;
        test.Battle.PickGold(coin);
        return test.Battle.Gold - before;
    }

    /// <summary>Fans of bolts in one emission.</summary>
    private static double FansAtOnce(TestBattle test, BaseWeapon weapon)
    {
        var (shots, flying, seen) = (0, new HashSet<BaseWeaponEntity>(), new List<BaseWeaponEntity>());
        // Watches for just one cooldown, so that the shots of a later emission don't count as
        // well.
        for (var time = 0f; time < weapon.RealCoolDown; time += test.Stage.Clock.RealDelta)
        {
            test.Stage.Step();
            seen.Clear();
            test.Stage.FindAll(seen);
            seen.RemoveAll(shot => shot.poolState || shot.parent != weapon);
            // Add is true only the first time, so a shot that flies through many steps counts
            // once. Ten bolts with an Amount of 5 make two fans.
            shots += seen.Count(flying.Add);
        }

        return shots / weapon.Amount;
    }

    /// <summary>
    /// The ring has to come from an effect given beside the promise; without one Find has nothing
    /// to return and the width can't be read.
    /// </summary>
    private static (double Damage, double Width) Ring(TestBattle test)
    {
        var enemy = test.AddEnemy(Monster, test.Hero.WPosition + Vector2.UnitX);
        test.Run(seconds: 1);
        return (enemy.MaxHp - enemy.Hp, test.Stage.Find<EquipEff_MagicField>()!.Transform.LocalScale.X);
    }

    // Moments

    private static void BeatElite(TestBattle test)
    {
        var elite = test.AddEnemy(Monster, new Vector2(9, 9), ActorType.EnemyElite);
        // The elite has a billion health, which the blow alone wouldn't end.
        elite.SetHp(1);
        elite.TakeDamage(test.Hero, Blow, null);
    }

    /// <summary>
    /// Reports a kill to the hero without putting an enemy on the field, which keeps thousands of
    /// kills cheap.
    /// </summary>
    private static void Kill(TestBattle test) => test.Hero.KillEnemy(1, new Vector2(9, 9), ActorType.EnemyNormal);

    private static Enemy Standing(TestBattle test) => test.Stage.Find<Enemy>() ?? test.AddEnemy(Monster, new Vector2(9, 0));

    /// <returns>How much lies between two gains, and what one gains.</returns>
    private static double[] Every(TestBattle test, Func<Hero, double> value, double step, Action<TestBattle> pass)
    {
        test.Hero.SetHp(test.Hero.MaxHp / 2);
        // The first gain is thrown away: the count may already have been under way, and only from
        // one gain to the next is the distance whole.
        Wait();
        var before = value(test.Hero);
        // The elements are evaluated from left to right, so the second gain has happened before
        // the value is read again. Ten passes of half a second give 5 seconds.
        return [step * Wait(), value(test.Hero) - before];

        int Wait()
        {
            var usual = value(test.Hero);
            for (var steps = 1; steps < LongEnough; steps++)
            {
                pass(test);
                if (value(test.Hero) != usual)
                    return steps;
            }

            // Nothing changed in all that time; 0 then disagrees with the text.
            return 0;
        }
    }

    /// <returns>What he gains, and for how many whole seconds.</returns>
    private static double[] Lasting(TestBattle test, Func<Hero, double> value, Action<TestBattle> deed)
    {
        var usual = value(test.Hero);
        deed(test);
        var gain = value(test.Hero) - usual;
        var tenths = 0;
        for (; value(test.Hero) > usual && tenths < 1000; tenths++)
            test.Run(seconds: 0.1f);
        // The division drops the started second: 52 tenths give 5, so the last tenth run past the
        // end doesn't matter.
        return [gain, tenths / 10];
    }

    /// <returns>For how many whole seconds nothing hurts him, and the seconds from one time to the next.</returns>
    private static double[] Untouchable(TestBattle test)
    {
        Bite(test, percent: 1);
        var (tenths, untouchable) = (0, 0);
        // Two phases share the loop: while untouchable is 0 it waits for the protection to end,
        // then for a bite to bring it back.
        for (; tenths < 1000 && (untouchable == 0 || !test.Hero.buff.IsInvincible); tenths++)
        {
            test.Run(seconds: 0.1f);
            // The tenth just run isn't counted yet, hence the 1: an end seen when tenths is 19
            // gives 20, or 2 seconds.
            if (untouchable == 0 && !test.Hero.buff.IsInvincible)
                untouchable = tenths + 1;
            Bite(test, percent: 1);
        }

        return [untouchable / 10, tenths / 10.0];
    }

    /// <returns>The share of health at which his rage begins, and what it gives.</returns>
    private static double[] RageFrom(TestBattle test, int first, int step)
    {
        // Going down from 100 finds the highest share that enrages him, going up from 1 the
        // lowest.
        for (var percent = first; percent is > 0 and <= 100; percent += step)
        {
            test.Hero.SetHp(test.Hero.MaxHp / 100 * percent);
            test.Run(seconds: 1.1f);
            if (Attack(test.Hero) > 100)
                return [percent, Attack(test.Hero) - 100];
        }

        return [0, 0];
    }

    private static double[] KillsUntilLoot(TestBattle test)
    {
        var kills = 0;
        // The kill is counted after its step, so the loop ends with the number of kills that it
        // took. Any kind of drop ends it.
        for (; kills < LongEnough && test.Stage.Find<DropBase>() == null; kills++)
        {
            Kill(test);
            test.Stage.Step();
        }

        return [kills];
    }
}
