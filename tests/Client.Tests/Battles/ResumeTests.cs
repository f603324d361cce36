/*
 * Checks that a battle can be saved, turned into JSON text and gone on with. The usual path is to
 * play a TestBattle up to the start of a wave, copy the global fightData through Reload, and start
 * a second battle from that copy. Other tests write a SaveFightData by hand to reach cases such as
 * a boss wave or a wave beyond the level. The resumed battle is then compared with the saved
 * values or with what the first one went on to gain.
 */
using System.Reflection;
using System.Text.Json;
using Gloamfield.Client.Battles;
using Gloamfield.Client.Battles.Actors;
using static Gloamfield.Client.Tests.Battles.Row;

namespace Gloamfield.Client.Tests.Battles;

/// <summary>A battle that was left stands again as it was.</summary>
public sealed class ResumeTests
{
    private const int GoldChest = 217001;
    private const int DiamondChest = 224001;
    private const int Gem = 205001;
    private const int Coins = 204002;
    private const int Crystal = 213007;

    /// <summary>
    /// SaveFightData keeps its values in public fields, which System.Text.Json skips unless
    /// IncludeFields is set; without it the text would lose them.
    /// </summary>
    private static readonly JsonSerializerOptions WithFields = new() { IncludeFields = true };

    /// <summary>
    /// Wave n, counted from 0, begins at second 4 * n. The second one brings an elite and the
    /// others bring no enemies, so what a test finds later is easy to trace. Tests that need a boss
    /// append another row for wave 103, which is applied after the one here and replaces its cells.
    /// </summary>
    private static readonly Row[] ThreeWaves =
    [
        new("Level", 1, ("WavesTime", "0;4;8;12"), ("EnemyWaves", "101;102;103;104"), ("InitialExp", "205001;5;1;3"),
            ("InitialBox1", $"{DiamondChest}"), ("Term", "2")),
        Wave(101, ("FarCam", "1")), Wave(102, ("EliteEnemyGroup", "(201,1,0)")), Wave(103), Wave(104),
    ];

    [Fact]
    public void Everything_is_there_again()
    {
        SaveFightData saved;
        int elite;
        using (var test = new TestBattle(ThreeWaves))
        {
            test.Disarm();
            test.Run(seconds: 6);
            test.Battle.PickExpGem(1700);
            test.Battle.AddGold(40);
            test.Hero.weaponControl.SetEquipWeapon(101, level: 2);
            test.Hero.weaponControl.equWeapons[0].SetLevel(3);
            test.Hero.SetHp(700);
            // This is a number of hit points, 100 below the maximum; it must differ from full
            // health to show that the wound is kept.
            elite = test.Battle.EliteList[0].MaxHp - 100;
            test.Battle.EliteList[0].SetHp(elite);
            test.Battle.DropItem(GoldChest, new Vector2(6, 0), BattleDropType.Elite);
            test.Battle.PickTurnTableBox(MarqueeType.Skill, BattleDropType.Boss);
            // The save is read just as wave 2 begins, at second 8, so the values set above have to
            // be in place before that.
            test.RunUntil(() => test.Battle.CurWave == 2, atMost: 5);
            // The copy is made while the first battle still stands, because the next one works on
            // the same global data.
            saved = Reload(ClientEntry.Global.fightData);
        }

        // Another seed keeps equal results from coming merely from equal random numbers.
        using var again = new TestBattle(seed: 2, saved: saved, changes: ThreeWaves);
        again.Disarm();
        again.Run(seconds: 0.2f);

        var (battle, hero) = (again.Battle, again.Hero);
        Assert.Equal((2, 8, 40), (battle.CurWave, battle.FightTime, battle.Gold));
        Assert.Equal((3, 200, 700), (hero.Level, hero.Exp, hero.Hp));
        // The 1700 experience raised the hero from level 1 to 3, so the choices for levels 2 and 3
        // are still open.
        Assert.Equal([2, 3], battle.WaitingChoices);
        Assert.Equal([GoldChest, DiamondChest], battle.ClosedChests.Order()); // the second is the level's own
        Assert.Equal([new Battle.OpenTurnTableData(MarqueeType.Skill, BattleDropType.Boss)], battle.turnTableCache);
        // The far camera was set by wave 101, which is not played again, so it has to be restored
        // on its own.
        Assert.True(battle.Spawn.CamFar);
        Assert.Equal((1404, 3, 2), (hero.MaxHp, hero.GetWeaponLevel(1), hero.GetWeaponLevel(101)));
        Assert.Equal(LevelBuffType.Shield, Assert.Single(battle.levelBuff.Datas).type);
        var wounded = Assert.Single(battle.EliteList);
        // The elite belongs to wave 102, which is over, so it can only come from the save, with
        // its wound and a bar that shows it.
        Assert.Equal(elite, wounded.Hp);
        Assert.Equal((float)elite / wounded.MaxHp, wounded.Object.GetBelow<Slider2D>()!.bar.LocalScale.X, tolerance: 0.01f);
        Assert.Empty(again.Errors);
    }

    /// <summary>What a battle keeps is listed by hand where it is saved, and again where it is loaded.</summary>
    [Fact]
    public void Saved_once_more_it_is_the_same()
    {
        // These fields are not compared. Any other public field of SaveFightData must get a value
        // below that differs from its default, and must survive loading and saving.
        string[] leftOut =
        [
            nameof(SaveFightData.LevelID), nameof(SaveFightData.LevelResIndex), // known before there is a battle
            nameof(SaveFightData.bossWave), nameof(SaveFightData.BossIndex), nameof(SaveFightData.WatchedFilms), // over as a wave begins
        ];
        // Wave 2 and second 8 have to fit the level's times, since the resumed battle takes its
        // clock from the wave.
        var saved = new SaveFightData
        {
            LevelID = 1, battleWave = 2, fightTime = 8, LevelBuffs = [2], killAmount = 30, killBossAmount = 1,
            battleGetGold = 40, getItems = [new(Crystal, 2)], getEquipment = [310101],
            heroLevel = 4, heroExp = 5, heroHp = 600, MainWeaponID = 1, getWeapons = [new(1, 3), new(8, 1), new(101, 2)],
            TriedEquipment = [310102], TrialAttack = 1.5f, TryPetID = 700003, PetWeaponLevel = 7,
            EnemyElites = [new() { id = 201, hp = 50, waveId = 102, drops = [1101] }],
            ClosedChests = [GoldChest], PickedChests = [new((int)MarqueeType.Skill, (int)BattleDropType.Boss)],
            WaitingChoices = [0, 3], ADGetAllWeaponDisableCount = 1, ADGetAllWeaponCount = 2, ADRefreshWeaponCount = 3,
            ResetWeaponCount = 4, GodCount = 5, EquipResurrectionCount = 6, fightADCount = [new((int)Battle.ADType.Magnet, 1)],
            ResurrectionCount = 1,
        };
        using var test = new TestBattle(seed: 1, saved: Reload(saved), changes: ThreeWaves);
        ClientEntry.Global._LevelRevive.ReviveGem = saved.ResurrectionCount; // the server keeps it
        test.Disarm();
        test.Run(seconds: 0.2f);

        var again = new SaveFightData();
        // The three calls together fill an empty object with what the running battle holds; a
        // field that none of them writes keeps its default and fails the comparison.
        again.SaveInitData(test.Battle);
        again.SaveWave(test.Battle);
        again.SaveBattle(test.Battle);

        foreach (var field in typeof(SaveFightData).GetFields().ExceptBy(leftOut, static field => field.Name))
        {
            // A field left at its default would match even if it were never saved, so this makes
            // whoever adds a field give it a value first.
            Assert.True(Text(field, saved) != Text(field, new SaveFightData()), $"{field.Name} needs a value here");
            // The values are compared as JSON text, so lists count by content, and the field's
            // name in both strings shows which one failed.
            Assert.Equal($"{field.Name} {Text(field, saved)}", $"{field.Name} {Text(field, again)}");
        }

        static string Text(FieldInfo field, SaveFightData data) => JsonSerializer.Serialize(field.GetValue(data), WithFields);
    }

    [Fact]
    public void What_flies_to_the_hero_as_a_wave_begins_is_his()
    {
        SaveFightData saved;
        string landed;
        using (var test = new TestBattle(ThreeWaves))
        {
            test.Disarm();
            // Wave 1 begins at second 4. Dropping at 3.8 and using the magnet at 3.9 leaves the
            // items about a tenth of a second in flight when the save is made.
            test.Run(seconds: 3.8f);
            foreach (var item in (int[])[Coins, Crystal, .. Enumerable.Repeat(Gem, 12)])
                test.Battle.DropItem(item, new Vector2(4, 0), BattleDropType.Enemy);
            test.Run(seconds: 0.1f);
            test.Battle.PickMagnet();
            test.Battle.DropItem(Coins, new Vector2(4, 0), BattleDropType.Enemy); // lies there as the wave begins
            test.RunUntil(() => test.Battle.CurWave == 1, atMost: 1);
            // The hero has received nothing yet, so whatever the resumed battle gives him was
            // still in the air.
            Assert.Equal("1+0, 0 gold", Harvest(test));
            saved = Reload(ClientEntry.Global.fightData);
            test.Run(seconds: 2);
            landed = Harvest(test);
        }

        using var again = new TestBattle(seed: 2, saved: saved, changes: ThreeWaves);
        // The resumed battle has the gains at once, without running, and they equal what landed in
        // the first one two seconds later.
        Assert.Equal(landed, Harvest(again));
        // A hero starts at level 1, so the levels above it are the number of weapon choices still
        // owed to him.
        Assert.Equal(again.Hero.Level - 1, again.Battle.WaitingWeaponChoices);

        static string Harvest(TestBattle test) => $"{test.Hero.Level}+{test.Hero.Exp}, {test.Battle.Gold} gold"
            + string.Concat(test.Battle.GetItems.Select(static item => $", {item.Count} of {item.TableId}"));
    }

    [Theory]
    [InlineData(2, false, 1)] // the wave before a boss brings its alert and its walls
    [InlineData(1, true, 0)]
    [InlineData(0, true, 0)] // there is none before the first
    [InlineData(1, false, 1)]
    [InlineData(99, false, 3)] // beyond the level: its last wave, not a victory
    public void It_goes_on_with_a_wave_that_makes_sense(int savedWave, bool bossWave, int expected)
    {
        var saved = new SaveFightData { LevelID = 1, battleWave = savedWave, bossWave = bossWave, heroLevel = 1, heroHp = 100 };
        // The last row turns wave 2 into a boss wave. A save at wave 2 therefore goes back to 1,
        // and one marked as a boss wave goes back by one but not below 0; 99 is brought down to 3.
        Row[] rows = [.. ThreeWaves, Wave(103, ("BOSSGroup", "(301,1)"))];

        using var test = new TestBattle(seed: 1, saved: saved, changes: rows);

        // The clock follows the wave that was chosen and not the one saved: wave 1 stands at
        // second 4, wave 3 at second 12.
        Assert.Equal((expected, expected * 4), (test.Battle.CurWave, test.Battle.FightTime));
        test.Run(seconds: 1.5f);
        Assert.Equal(expected == 3, test.Battle.IsVictory); // nobody is left in the last wave of this level
    }

    [Fact]
    public void Before_a_boss_the_wave_before_it_begins_anew_and_its_gains_are_not_kept()
    {
        Row[] rows = [.. ThreeWaves, Wave(103, ("BOSSGroup", "(301,1)"))];
        using var test = new TestBattle(rows);
        test.RunUntil(() => test.Battle.CurWave == 1, atMost: 5);
        // The gold is gained after wave 1 has begun. As that wave is played again, keeping it
        // would let the player earn it twice.
        test.Battle.AddGold(40);
        test.RunUntil(() => test.Battle.BossWave, atMost: 5);
        var saved = Reload(ClientEntry.Global.fightData);

        using var again = new TestBattle(seed: 2, saved: saved, changes: rows);
        again.Run(seconds: 0.5f);

        Assert.Equal((1, 0), (again.Battle.CurWave, again.Battle.Gold));
        // The elite of wave 102 appears anew with its wave, and no second one is added from the
        // save.
        Assert.Single(again.Battle.EliteList);
    }

    [Fact]
    public void An_elite_of_the_wave_that_begins_anew_comes_once()
    {
        // The saved wave is the boss wave, so the battle goes back to wave 1, which brings elite
        // 201 itself. The saved one has the same waveId, 102, and must be dropped, or there would
        // be two.
        var saved = new SaveFightData
        {
            LevelID = 1, battleWave = 2, heroLevel = 1, heroHp = 100, EnemyElites = [new() { id = 201, hp = 5, waveId = 102 }],
        };

        using var test = new TestBattle(seed: 1, saved: saved, changes: [.. ThreeWaves, Wave(103, ("BOSSGroup", "(301,1)"))]);
        test.Run(seconds: 0.5f);

        Assert.Equal((1, 1), (test.Battle.CurWave, test.Battle.EliteList.Count));
    }

    [Fact]
    public void A_new_fight_forgets_the_rules_of_the_last_one()
    {
        using var test = new TestBattle(ThreeWaves);
        var global = ClientEntry.Global;
        global.fightData.LevelBuffs = [7, 8];

        // The list is replaced and not added to: the level's Term cell holds 2, and neither 7 nor
        // 8 remains.
        global.SaveFightInitData();

        Assert.Equal([2], global.fightData.LevelBuffs);
    }

    /// <summary>Through the text that a save file holds.</summary>
    private static SaveFightData Reload(SaveFightData saved) =>
        JsonSerializer.Deserialize<SaveFightData>(JsonSerializer.Serialize(saved, WithFields), WithFields)!;
}
