/*
 * Checks that effects do what their texts say, in three ways. A table of cases holds single
 * effects to fixed values; a second test reads the numbers out of all texts and compares them with
 * what PromiseMeasures finds; two more compare whole fights with and without an effect, for
 * promises that numbers don't cover. Those two work only if equal fights end equally, so each
 * first checks that by repeating a plain one. Failures are gathered in lists, so that one run
 * names them all. Each measurement has its own battle, from Field or from BusyFight.
 */
using Gloamfield.Client.Battles.Actors;
using Gloamfield.Client.Tests.Battles;
using Row = Gloamfield.Client.Tests.Battles.Row;

namespace Gloamfield.Client.Tests.Equipment;

/// <summary>The effects of the game's own tables do in a battle what their lines on the cards say.</summary>
public sealed class PromisedEffectTests
{
    private const int Monster = 101;
    private const int Gunner = 202;
    private const int Bat = 1;
    /// <summary>
    /// Big enough for a bonus to show in whole points, as 20 percent more is 1,200, and small
    /// beside the health that Field gives the monster.
    /// </summary>
    private const int Blow = 1000;

    private const int ShotGuard = 1031;
    private const int UntouchableWhenHurt = 1032;
    private const int BurningRing = 1044;
    private const int CheerForAnElite = 1057;

    /// <summary>An effect, what it needs beside it, what is measured, and the measure without and with it.</summary>
    private static readonly Dictionary<string, Case> Cases = new()
    {
        ["meals heal more"] = new(1018, test => test.Hero.BottleHpValue(50) * 100 / test.Hero.MaxHp, 50, 55),
        ["the healthy take more"] = new(1041, FirstBlow, Blow, 1200),
        ["the first hit"] = new(1048, FirstBlow, Blow, 1300),
        ["a shield that breaks with a wave"] = new(1049, WaveOfABrokenShield, 0, 120),
        ["a hotter ring"] = new(1050, test => Burn(test, distance: 1), 32, 48, BurningRing),
        ["a wider ring"] = new(1051, test => Burn(test, distance: 2.1f), 0, 32, BurningRing),
        ["a cheer sharpens the eye"] = new(1052, test => After(test, BeatElite).CritProb, 0, 100, CheerForAnElite),
        ["strong while healthy"] = new(1053, test => After(test, _ => test.Run(seconds: 1.1f)).Atk, 100, 120),
        ["faster in a crowd"] = new(1054, SpeedInACrowd, 100, 125),
        ["strong while untouchable"] = new(1055, test => After(test, Bite).Atk, 100, 120, UntouchableWhenHurt),
        ["scars"] = new(1056, CritAfterManyWounds, 0, 100),
        ["a cheer for an elite"] = new(1057, test => After(test, BeatElite).Atk, 100, 120),
    };

    /// <summary>
    /// Only the names go to the test runner, since a case holds a delegate; the test looks the case
    /// up again by its name.
    /// </summary>
    public static TheoryData<string> Names => [.. Cases.Keys];

    [Theory]
    [MemberData(nameof(Names))]
    public void An_effect_gives_what_its_line_says(string name)
    {
        var (effect, measure, without, with, beside) = Cases[name];

        // Compares both values as one pair, so a failure shows the fight without the effect next
        // to the one with it. What stands beside the effect is in both.
        Assert.Equal((without, with), (Measure(beside), Measure(beside, effect)));

        int Measure(params int[] effects)
        {
            // A battle of its own for each measurement, so no wound, shield or bonus carries over
            // to the next.
            using var test = Field(effects);
            return measure(test);
        }
    }

    /// <summary>The numbers are those of the English texts; a rule of the content holds the other languages to them.</summary>
    [Fact]
    public void Every_number_that_a_text_names_is_what_the_hero_gets()
    {
        var lies = new List<string>();
        foreach (var promise in Promise.ReadAll().Where(static promise => promise.Numbers.Length > 0))
        {
            // A new or reworded text fails here until PromiseMeasures has an entry for it, so no
            // number goes unchecked unnoticed.
            if (!PromiseMeasures.All.TryGetValue(promise.Wording, out var measure))
            {
                lies.Add($"{promise} has a wording that {nameof(PromiseMeasures)} doesn't know");
                continue;
            }

            var found = measure(promise).ToList();
            // Without this an empty result would pass, because the loop below would have nothing
            // to complain about.
            if (found.Count == 0)
                lies.Add($"{promise} does nothing");
            foreach (var (of, numbers) in found.Where(found => !Agree(promise.Numbers, found.Numbers)))
                lies.Add($"{promise}: for {of} it is {string.Join(" and ", numbers.Select(static number => $"{number:0.##}"))}");
        }

        Assert.True(lies.Count == 0, string.Join('\n', lies));

        // The margin is a twentieth of the promised number, but at most half a point: 0.05 for 1,
        // 0.25 for 5 and 0.5 for 10 and above.
        static bool Agree(double[] promised, double[] found) => // texts name whole numbers
            promised.Zip(found).All(static pair => Math.Abs(pair.First - pair.Second) <= Math.Min(0.5, pair.First / 20));
    }

    /// <summary>With the same seed two fights are alike to the last point, unless the trick does something.</summary>
    [Fact]
    public void Every_trick_changes_how_its_weapon_fights_in_each_form_that_its_text_means()
    {
        const int fallingHouse = 205, twinComets = 214; // these go through everybody by themselves
        int[] helpers = [406, 407, 408]; // pets that don't fight: all that their tricks say are numbers
        // A promise without weapons has nothing left after Except and drops out too, so cards and
        // talents don't get here.
        var tricks = Promise.ReadAll().FindAll(promise => promise.Weapons.Except(helpers).Any());
        // One plain fight for each weapon, kept for all the tricks that share it.
        var plain = tricks.SelectMany(static trick => trick.Weapons).Distinct().ToDictionary(weapon => weapon, weapon => Fight(weapon));
        // If the same fight ended differently a second time, a difference would prove nothing
        // about a trick.
        Assert.Equal(plain[Bat], Fight(Bat));

        // A trick is idle for a weapon when all five values of the fight equal the plain ones. One
        // changed value is enough to pass, whether or not it is the one that the text speaks of.
        var idle = (
            from trick in tricks
            from weapon in trick.Weapons
            where Fight(weapon, trick.Id) == plain[weapon]
                && (trick.Wording, weapon)
                    is not (("Bricks fall through everybody", fallingHouse) or ("Comets pierce # more enemy", twinComets))
            select $"{trick} does nothing for weapon {weapon}").ToList();
        Assert.True(idle.Count == 0, string.Join('\n', idle));
    }

    /// <summary>As for tricks, in a fight in which all happens that an effect can wait for.</summary>
    [Fact]
    public void Every_effect_that_names_no_number_is_felt_in_a_busy_fight()
    {
        var effects = Promise.ReadAll().FindAll(static promise => promise is { Numbers.Length: 0, Weapons.Count: 0 });
        var plain = BusyFight(null);
        Assert.Equal(plain, BusyFight(null));

        var idle = effects.FindAll(effect => BusyFight(effect) == plain);
        // The count guards the test itself: if the selection ever came out nearly empty, there
        // would be no idle effect to find and it would pass.
        Assert.True(effects.Count > 10 && idle.Count == 0, string.Join('\n', idle));
    }

    /// <summary>A hero of attack 100 without a weapon, among monsters that nothing kills.</summary>
    private static TestBattle Field(params int[] effects)
    {
        var test = new TestBattle([.. TestBattle.EmptyField, new Row("Enemy", Monster, ("Hp", "100000000"), ("Weight", "0.5"))]);
        test.Hero.weaponControl.UnEquipMainWeapon();
        test.Hero.weaponControl.equWeapons.Clear();
        test.Hero.SetData(ActorAttribute.Ap, AttriOriginType.Type.Base, 100);
        test.Hero.SetData(ActorAttribute.MaxHp, AttriOriginType.Type.Base, 1000);
        // The new base values take hold here, and his health is filled up to the new maximum. The
        // effects come after it, so they meet a healthy hero.
        test.Hero.UpdateHeroData(resetHp: true);
        foreach (var id in effects)
            test.Hero.EquEff.AddEquEff(id, AttriOriginType.Type.Accssory);
        return test;
    }

    /// <returns>All that a player could tell two fights apart by.</returns>
    private static (long Damage, Vector2 Crowd, int Health, float Speed, bool FindsTwice) Fight(int weapon, int effect = 0)
    {
        using var test = Field(effect);
        var hero = test.Hero;
        test.Battle.GM_God = true;
        // Half health lets a trick that heals show in the result.
        hero.SetHp(hero.MaxHp / 2);
        var taken = PromiseMeasures.Take(test, [weapon])[0];
        test.Run(seconds: 8); // what lies in wait gathers
        // Spread in a spiral from 0.8 to 5.4 around him, so weapons of different reach have
        // somebody to hit.
        var crowd = Enumerable.Range(0, 24)
            .Select(i => test.AddEnemy(Monster, hero.WPosition + Utils.GetCircularPosition(i * 2.4f, 0.8f + i * 0.2f))).ToList();
        // Four bosses stand a quarter turn apart at a distance of 4, as targets that don't walk
        // off.
        crowd.AddRange(Enumerable.Range(0, 4).Select(side => Giant(test, Utils.GetCircularPosition(side * MathF.PI / 2, 4))));
        test.Run(seconds: 12);
        // The sum of places tells pushes apart and the health tells healing. DoubleExp is read
        // from the weapon because nothing dies here, so double pay would never show.
        return (crowd.Sum(Lost), crowd.Aggregate(Vector2.Zero, static (sum, enemy) => sum + enemy.WPosition), hero.Hp, hero.Speed,
            taken.DoubleExp);
    }

    /// <summary>The hero runs about among monsters and elites, is bitten and shot at, eats, kills and in the end is struck down.</summary>
    private static (int Kills, int Health, Vector2 Crowd, long Wounds, int Choices, bool IsDead) BusyFight(Promise? effect)
    {
        using var test = new TestBattle(
            () =>
            {
                StandaloneGame.Instance!.TestEquipEffID.Add(ShotGuard); // whatever sweeps shots away comes with it
                // Earned before the battle begins, unlike in Field, so effects that act at its
                // start are felt too. The plain fight passes null and earns nothing here.
                effect?.Earn();
            },
            [.. TestBattle.EmptyField, new Row("Const", 1, ("Data", "100000")), new Row("Enemy", Monster, ("Hp", "300"), ("Drop", ""))]);
        // A chance of 20 percent gives effects that wait for a critical hit their occasion.
        test.Hero.SetData(ActorAttribute.CritProb, AttriOriginType.Type.Base, 200);
        for (var second = 0; second < 30; second++)
        {
            test.Steer(new Vector2(MathF.Cos(second * 0.5f), MathF.Sin(second * 0.5f)));
            var around = test.Hero.WPosition;
            var crowd = Enumerable.Range(0, 6)
                .Select(i => test.AddEnemy(Monster, around + Utils.GetCircularPosition(second + i * 0.3f, 1.5f))).ToList();
            // 1,000 points against 300 health are meant to fell one of the six each second; which
            // one goes round with the seconds.
            crowd[second % 6].TakeDamage(test.Hero, 1000, null);
            // Gunners come at seconds 0, 10 and 20, beaten elites at 5, 15 and 25, and meals at 3,
            // 10, 17 and 24. All of it hangs on the second alone, so both fights get the same
            // events.
            if (second % 10 == 0)
                test.AddEnemy(Gunner, around + Vector2.UnitX * 3, ActorType.EnemyElite);
            if (second % 10 == 5)
                BeatElite(test);
            if (second % 7 == 3)
                test.Battle.PickBottleHp(1);
            test.Run(seconds: 1);
        }

        var places = test.Enemies.Aggregate(Vector2.Zero, static (sum, enemy) => sum + enemy.WPosition);
        // Read before he is struck down, which would wipe out what the fight did to his health.
        // IsDead is read after it and shows an effect that keeps him alive.
        var (health, wounds) = (test.Hero.Hp, test.Enemies.Sum(Lost));
        test.Hero.KillSelf();
        return (test.Battle.KillAmount, health, places, wounds, test.Battle.WaitingWeaponChoices, test.Hero.IsDead);
    }

    private static long Lost(Enemy enemy) => enemy.MaxHp - enemy.Hp;

    private static Enemy Standing(TestBattle test, float distance)
    {
        var enemy = test.AddEnemy(Monster, test.Hero.WPosition + new Vector2(distance, 0));
        // Keeps it at the given distance, on which the reach of rings and waves is judged.
        enemy.ModifySpeed = 0;
        return enemy;
    }

    /// <summary>A boss that stays where it is put.</summary>
    private static Enemy Giant(TestBattle test, Vector2 offset)
    {
        var boss = test.AddEnemy(Monster, test.Hero.WPosition + offset, ActorType.EnemyBoss);
        boss.ModifySpeed = 0;
        return boss;
    }

    /// <summary>
    /// Lets a case do something and read a value of the hero in one expression.
    /// </summary>
    private static Hero After(TestBattle test, Action<TestBattle> deed)
    {
        deed(test);
        return test.Hero;
    }

    /// <summary>
    /// A billion points exceed the health of the monsters in both kinds of battle here, so one hit
    /// is enough.
    /// </summary>
    private static void BeatElite(TestBattle test) =>
        test.AddEnemy(Monster, new Vector2(9, 9), ActorType.EnemyElite).TakeDamage(test.Hero, 1_000_000_000, null);

    /// <summary>
    /// A quarter of his full health, so four bites without healing could finish him.
    /// </summary>
    private static void Bite(TestBattle test) => test.Hero.TakeDamage(Standing(test, distance: 9), test.Hero.MaxHp / 4, null);

    private static int FirstBlow(TestBattle test)
    {
        var enemy = Standing(test, distance: 3);
        enemy.TakeDamage(test.Hero, Blow, null);
        return (int)Lost(enemy);
    }

    /// <summary>
    /// At a distance of 2.1 the usual ring does nothing in this second; only the wider one gets
    /// there.
    /// </summary>
    private static int Burn(TestBattle test, float distance)
    {
        var enemy = Standing(test, distance);
        test.Run(seconds: 1);
        return (int)Lost(enemy);
    }

    /// <summary>
    /// The order matters: the near monster must stand before the wave comes, the elite must be
    /// beaten before the bite that breaks the shield, and the last second gives the wave time to
    /// arrive.
    /// </summary>
    private static int WaveOfABrokenShield(TestBattle test)
    {
        var near = Standing(test, distance: 2);
        BeatElite(test);
        test.Run(seconds: 0.1f);
        Bite(test);
        test.Run(seconds: 1);
        return (int)Lost(near);
    }

    private static int SpeedInACrowd(TestBattle test)
    {
        // Taken before the monster comes near, so the result is a percentage of his speed when
        // alone: a quarter faster gives 125.
        var usual = test.Hero.Speed;
        Standing(test, distance: 1);
        test.Run(seconds: 1.1f);
        return (int)MathF.Round(100 * test.Hero.Speed / usual);
    }

    private static int CritAfterManyWounds(TestBattle test)
    {
        for (var wounds = 0; wounds < 15; wounds++)
        {
            Bite(test);
            // Fifteen bites add up to 375 percent of his health. He is healed after each, so he
            // lives through them and only the wounds add up.
            test.Hero.SetHp(test.Hero.MaxHp);
        }

        return test.Hero.CritProb;
    }

    private sealed record Case(int Effect, Func<TestBattle, int> Measure, int Without, int With, int Beside = 0);
}
