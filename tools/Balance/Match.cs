using System.Diagnostics;
using Gloamfield.Client;
using Gloamfield.Client.Battle;
using Gloamfield.Client.Framework;
using Gloamfield.Client.Battle.Weapons;
using Gloamfield.Engine;

namespace Gloamfield.Balance;

/// <summary>One battle, from its beginning to its end.</summary>
internal static class Match
{
    private const float Longest = 900; // seconds; nobody should need so long
    private const float Period = 30;

    public static Outcome Play(int level, int seed, float power)
    {
        var start = Stopwatch.GetTimestamp();
        using var game = new HeadlessGame(new Log(), seed, (name, text) => name == "Const" ? Strengthen(text, power) : text);
        ClientEntry.Global._LevelInfo.LevelNow = level;
        var battle = game.StartBattle(level);
        var player = new Player(battle);
        var alive = new List<int>();
        var sawBoss = false;
        var time = 0f;
        for (; !battle.GameOver && time < Longest; time = (float)game.Stage.Clock.GameTime)
        {
            player.Act();
            game.Stage.Step();
            sawBoss |= battle.BossWave;
            if (time >= alive.Count * Period)
                alive.Add(battle.Spawn.EnemyAmout);
        }

        var hero = battle.controlHero!;
        var damage = hero.weaponControl.equWeapons.Where(static weapon => weapon.IsEquip)
            .ToDictionary(static weapon => weapon.TableData.Name, static weapon => (double)weapon.TotalDamage);
        var evolved = hero.weaponControl.equWeapons.Count(static weapon => weapon.GroupType == WeaponGroupType.Super);
        return new Outcome(
            seed, battle.IsVictory, time, sawBoss, hero.Level, evolved, battle.KillAmount, damage, alive,
            Stopwatch.GetElapsedTime(start).TotalSeconds);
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
