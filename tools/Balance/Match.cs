/*
 * Plays one bout and measures it. A bare hero fights in a headless game whose constants are
 * multiplied by the power; a kept account fights in a Sitting, where the level is weakened
 * instead. Both ways end in Follow, which gets the battle and the means to step it, lets the
 * player act before each step, samples the enemies as game time passes and gathers the Outcome.
 */
using System.Diagnostics;
using Gloamfield.Balance.Course;
using Gloamfield.Client;
using Gloamfield.Client.Battles;
using Gloamfield.Client.Battles.Actors;
using Gloamfield.Client.Battles.Weapons;
using Gloamfield.Engine;

namespace Gloamfield.Balance;

/// <summary>One battle, from its beginning to its end.</summary>
internal static class Match
{
    public const int AliveEvery = 30; // seconds

    private const float Longest = 900; // seconds; nobody should need so long
    private const int InViewFrom = 60;
    private const int LongEnough = 30; // seconds with a weapon to tell what it does

    private static readonly TimeSpan LongAfter = TimeSpan.FromDays(60); // than any account was kept; he is rested

    /// <param name="attend">Called before it begins; what it returns is called after every step.</param>
    public static Outcome Play(Bout bout, Func<Stage, Action>? attend = null)
    {
        if (bout.Account != null)
            return PlayFromAccount(bout, bout.Account);
        using var game = new HeadlessGame(new Log(), bout.Seed, (name, text) => name == "Const" ? Strengthen(text, bout.Power) : text);
        // Must be set before the battle starts. Special level 2003, for one, counts as main level
        // 15.
        ClientEntry.Global._LevelInfo.LevelNow = Needs.MainLevelOf(bout.Level); // says which weapons he knows
        var witness = attend?.Invoke(game.Stage);
        return Follow(game.StartBattle(bout.Level), bout.Player, () =>
        {
            game.Stage.Step();
            witness?.Invoke();
        });
    }

    private static Outcome PlayFromAccount(Bout bout, string account)
    {
        var folder = Account.Borrow(account);
        try
        {
            // Disposed at the end of the try block, which waits for the server to stop; only then
            // is the folder deleted.
            using var game = new Sitting(folder.FullName, Life.FirstEvening + LongAfter, bout.Seed);
            // The row has to be changed before the fight is entered. A power of 1 leaves it as it
            // is.
            Ease(Utils.Table.Load<DRLevel>(bout.Level)!, bout.Power);
            game.Do(Utils.Game.RequestEnterDailyFight(bout.Level, []));
            game.WaitFor<ProcedureBattle>();
            return Follow(Battle.Instance, bout.Player, game.Step);
        }
        finally
        {
            folder.Delete(recursive: true);
        }
    }

    /// <summary>As if the hero were so much stronger: what makes him so lies with the server.</summary>
    private static void Ease(DRLevel level, float power)
    {
        // With a power of 2, an Atk of 100 becomes 50, and Hp likewise.
        foreach (var strength in new[] { nameof(DRLevel.Atk), nameof(DRLevel.Hp) }.Select(typeof(DRLevel).GetProperty))
            strength!.SetValue(level, (float)strength.GetValue(level)! / power);
    }

    private static Outcome Follow(Battle battle, PlayerKind kind, Action step)
    {
        var start = Stopwatch.GetTimestamp();
        var clock = battle.Stage.Clock;
        var begin = clock.GameTime;
        var player = Player.Of(kind, battle);
        var (alive, inView) = (new List<int>(), new List<int>());
        // Infinity stands for a boss phase that hasn't begun: the subtraction below then gives
        // minus infinity, which Max turns into 0 seconds.
        var (time, nextLook, bossSince) = (0f, InViewFrom, float.PositiveInfinity);
        for (; !battle.GameOver && time < Longest; time = (float)(clock.GameTime - begin))
        {
            player.Act();
            step();
            // The minimum keeps the first moment: if all enemies are out at 400 and the battle
            // ends at 430, the phase lasted 30 seconds.
            if (battle.Spawn.AllCreateOver)
                bossSince = MathF.Min(bossSince, time);
            // The list's length is its own timer: entry 0 is taken at once, entry 1 from second
            // 30, entry 2 from second 60.
            if (time >= alive.Count * AliveEvery)
                alive.Add(battle.Spawn.EnemyAmout);
            if (time < nextLook)
                continue;
            // Moves on even while a boss fights, so those seconds are left out and not made up for
            // later. An entry's index therefore doesn't tell its second.
            nextLook++;
            if (!battle.Spawn.BossFighting)
                inView.Add(CountInView(battle.Stage));
        }

        var hero = battle.controlHero!;
        var damage = hero.weaponControl.equWeapons.Where(static weapon => weapon.IsEquip)
            .ToDictionary(static weapon => weapon.TableData.Name, static weapon => (double)weapon.TotalDamage);
        var evolved = hero.weaponControl.equWeapons.Count(static weapon => weapon.GroupType == WeaponGroupType.Super);
        return new Outcome(
            battle.IsVictory, time, MathF.Max(0, time - bossSince), hero.Level, evolved, battle.KillAmount, battle.Gold, damage,
            PaceOf(hero, player.Learner), player.Learner.Early, player.Learner.Waits, alive, inView,
            Stopwatch.GetElapsedTime(start).TotalSeconds);
    }

    /// <summary>
    /// Each common weapon's damage per second held, relative to their mean: 300 and 100 have a mean
    /// of 200 and give 1.5 and 0.5.
    /// </summary>
    private static Dictionary<string, double> PaceOf(Hero hero, Learner learner)
    {
        var common = hero.weaponControl.equWeapons.FindAll(
            weapon => weapon is { IsEquip: true, GroupType: WeaponGroupType.Normal } && learner.Held(weapon.TableData.Name) > LongEnough);
        var pace = common.ToDictionary(
            static weapon => weapon.TableData.Name, weapon => weapon.TotalDamage / learner.Held(weapon.TableData.Name));
        // Without such weapons the mean is 0, and below, a mean under 1 counts as 1, so nothing is
        // divided by zero.
        var usual = pace.Values.DefaultIfEmpty().Average();
        return pace.ToDictionary(static weapon => weapon.Key, weapon => weapon.Value / Math.Max(1, usual));
    }

    private static int CountInView(Stage stage)
    {
        var view = LogicSceneBase.LogicCamera!.mainCamera.WorldView;
        var enemies = new List<Enemy>();
        stage.FindAll(enemies);
        return enemies.Count(enemy => !enemy.IsDead && view.Contains(enemy.WPosition));
    }

    /// <summary>Health and attack are the first two rows.</summary>
    private static string Strengthen(string table, float power)
    {
        var lines = table.Split('\n');
        for (var i = 0; i < lines.Length; i++)
        {
            var cells = lines[i].Split('\t');
            // Lines that are too short or have another id stay untouched, so the table keeps its
            // shape; in the two rows only the fourth cell is multiplied.
            if (cells.Length < 4 || cells[1] is not ("1" or "2"))
                continue;
            cells[3] = $"{float.Parse(cells[3]) * power}";
            lines[i] = string.Join('\t', cells);
        }

        return string.Join('\n', lines);
    }
}
