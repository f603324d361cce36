using System.Diagnostics;
using Gloamfield.Client;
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

    /// <param name="attend">Called before it begins; what it returns is called after every step.</param>
    public static Outcome Play(Bout bout, Func<Stage, Action>? attend = null)
    {
        var start = Stopwatch.GetTimestamp();
        using var game = new HeadlessGame(new Log(), bout.Seed, (name, text) => name == "Const" ? Strengthen(text, bout.Power) : text);
        ClientEntry.Global._LevelInfo.LevelNow = Needs.MainLevelOf(bout.Level); // says which weapons he knows;
        var witness = attend?.Invoke(game.Stage);
        var battle = game.StartBattle(bout.Level);
        Action act = bout.StandsStill ? new Learner(battle).Learn : new Player(battle).Act;
        var (alive, inView) = (new List<int>(), new List<int>());
        var (time, nextLook) = (0f, InViewFrom);
        for (; !battle.GameOver && time < Longest; time = (float)game.Stage.Clock.GameTime)
        {
            act();
            game.Stage.Step();
            witness?.Invoke();
            if (time >= alive.Count * AliveEvery)
                alive.Add(battle.Spawn.EnemyAmout);
            if (time < nextLook)
                continue;
            nextLook++;
            if (!battle.Spawn.BossFighting)
                inView.Add(CountInView(game.Stage));
        }

        var hero = battle.controlHero!;
        var damage = hero.weaponControl.equWeapons.Where(static weapon => weapon.IsEquip)
            .ToDictionary(static weapon => weapon.TableData.Name, static weapon => (double)weapon.TotalDamage);
        var evolved = hero.weaponControl.equWeapons.Count(static weapon => weapon.GroupType == WeaponGroupType.Super);
        return new Outcome(
            battle.IsVictory, time, battle.Spawn.AllCreateOver, hero.Level, evolved, battle.KillAmount, battle.Gold, damage, alive, inView,
            Stopwatch.GetElapsedTime(start).TotalSeconds);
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
            if (cells.Length < 4 || cells[1] is not ("1" or "2"))
                continue;
            cells[3] = $"{float.Parse(cells[3]) * power}";
            lines[i] = string.Join('\t', cells);
        }

        return string.Join('\n', lines);
    }
}
