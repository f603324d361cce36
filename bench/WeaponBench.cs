using Gloamfield.Client;
using Gloamfield.Client.Battles.Actors;
using Gloamfield.Client.Battles.View;
using Gloamfield.Client.Battles.Weapons;
using Gloamfield.Engine;

namespace Gloamfield.Bench;

/// <summary>
/// The damage per second of every weapon on every level, in four scenes with monsters that nothing kills: one that comes from the
/// front again and again, a crowd that presses from all sides, a file that marches towards the hero, and a crowd that he leads around.
/// </summary>
public static class WeaponBench
{
    private const int MonsterId = 101;
    private const int AnyPet = 700001; // all move alike
    private const int Levels = 5;
    private const float Settles = 4; // seconds until the shots of the last level are gone
    private const float Measured = 12; // from each side
    private const float Round = 6; // seconds in which he leads a crowd around

    /// <summary>Where the hero looks and monsters come from, one after the other: some weapons have sides of their own.</summary>
    private static readonly Vector2[] Fronts = [Vector2.UnitX, Vector2.Normalize(Vector2.One)];

    private enum Scene { One, Crowd, Line, Chase }

    public sealed record Result(DRWeapon Weapon, int Level, float One, float Crowd, float Line, float Chase)
    {
        /// <summary>Its share of what all common weapons do at this level, on average over the scenes: 1 is usual.</summary>
        public double Strength { get; init; }

        public bool IsSuper => (WeaponGroupType)Weapon.Type is WeaponGroupType.Super or WeaponGroupType.PetSuper;

        public bool IsPets => IsOfPet(Weapon);

        public override string ToString() => $"{Weapon.Name} on level {Level + 1} (strength {Strength:0.00})";
    }

    /// <summary>Measures every weapon that can be offered or that a pet fights with, and what comes of it.</summary>
    public static List<Result> Measure()
    {
        var found = new List<Result>();
        foreach (var id in WeaponIds())
        {
            var one = Fight(id, Scene.One);
            var crowd = Fight(id, Scene.Crowd);
            var line = Fight(id, Scene.Line);
            var chase = Fight(id, Scene.Chase);
            for (var level = 0; level < one.Length; level++)
                found.Add(new Result(Utils.Table.Load<DRWeapon>(id)!, level, one[level], crowd[level], line[level], chase[level]));
        }

        return found.ConvertAll(result => result with { Strength = StrengthOf(result, found) });
    }

    private static bool IsOfPet(DRWeapon row) => (WeaponGroupType)row.Type is WeaponGroupType.PetNormal or WeaponGroupType.PetSuper;

    private static bool IsOffered(DRWeapon row) => (WeaponGroupType)row.Type == WeaponGroupType.Normal && row.AppearConditions > 0;

    private static double StrengthOf(Result result, List<Result> all)
    {
        // An evolved weapon takes the place of one at its top level: it is compared with those.
        var level = result.IsSuper ? Levels - 1 : result.Level;
        var usual = all.FindAll(other => other is { IsSuper: false, IsPets: false } && other.Level == level);
        return (result.One / usual.Average(static other => other.One)
            + result.Crowd / usual.Average(static other => other.Crowd)
            + result.Line / usual.Average(static other => other.Line)
            + result.Chase / usual.Average(static other => other.Chase)) / 4;
    }

    private static List<int> WeaponIds()
    {
        using var game = new HeadlessGame(new Log(), seed: 1);
        var common = Utils.Table.LoadAll<DRWeapon>()
            .Where(static row => IsOfPet(row) ? row.CompositeResults.Count > 0 : IsOffered(row))
            .ToList();
        return [.. common.Select(static row => row.Id), .. common.SelectMany(static row => row.CompositeResults).Distinct()];
    }

    /// <returns>The damage per second on each level.</returns>
    private static float[] Fight(int weaponId, Scene scene)
    {
        using var game = new HeadlessGame(new Log(), seed: 7, TableText.EmptyField);
        var battle = game.StartBattle(levelId: 1);
        battle.GM_God = true;
        var weapon = Arm(battle, Utils.Table.Load<DRWeapon>(weaponId)!);

        var monsters = Place(scene, battle.controlHero!);
        var found = new float[weapon.GroupType == WeaponGroupType.PetSuper ? 1 : Levels]; // a pet's evolved weapon never grows
        for (var level = 0; level < found.Length; level++)
        {
            weapon.SetLevel(level);
            foreach (var front in Fronts)
            {
                LookTo(front);
                Run(Settles, front);
                var before = HealthLeft();
                Run(Measured, front);
                found[level] += (before - HealthLeft()) / Measured / Fronts.Length;
            }
        }

        return found;

        long HealthLeft() => monsters.Sum(static monster => (long)monster.Hp);

        void LookTo(Vector2 front)
        {
            JoystickInstance.Instance!.SetKeyBoardDir(front.X, front.Y);
            game.Stage.Step();
            JoystickInstance.Instance.SetKeyBoardDir(0, 0);
        }

        void Walk(float angle)
        {
            var way = Utils.GetCircularPosition(angle, 1);
            JoystickInstance.Instance!.SetKeyBoardDir(way.X, way.Y);
        }

        void Run(float seconds, Vector2 front)
        {
            for (var steps = (int)(seconds * 60); steps > 0; steps--)
            {
                if (scene == Scene.Chase)
                    Walk(MathF.Tau * steps / 60 / Round);
                game.Stage.Step();
                if (scene is Scene.One or Scene.Line)
                    SendBack(monsters, battle.controlHero!, front);
            }
        }
    }

    /// <summary>Makes it the only weapon on the field.</summary>
    private static BaseWeapon Arm(Client.Battles.Battle battle, DRWeapon row)
    {
        var slots = battle.controlHero!.weaponControl;
        slots.UnEquipMainWeapon();
        slots.equWeapons.Clear();
        if (!IsOfPet(row))
            return slots.EquipWeapon(row.Id)!;
        battle.CreateTryPet(AnyPet);
        battle.pet!.Weapon.ClearEquipWeapon();
        return battle.pet.Weapon.EquipWeapon(row.Id, level: 0, coolDownCallback: null)!;
    }

    private static List<Enemy> Place(Scene scene, Hero hero)
    {
        var count = scene switch { Scene.One => 1, Scene.Crowd or Scene.Chase => 60, _ => 12 };
        var monsters = new List<Enemy>();
        for (var i = 0; i < count; i++)
        {
            var row = Utils.Table.Load<DREnemy>(MonsterId)!;
            var monster = BattleEntityPool.Get<Enemy>(row.Model, BattleEntityPool.EntityType.Enemy)!;
            var isCrowd = scene is Scene.Crowd or Scene.Chase;
            var place = isCrowd ? Utils.GetCircularPosition(i * 2.4f, 0.7f + i * 0.05f) : new Vector2(1 + i * 0.6f, 0);
            monster.SetPosition(hero.WPosition + place);
            monster.SetData(row, Utils.Table.Load<DRWaves>(101)!, TableDefine.ActorType.EnemyNormal, Vector2.Zero);
            monsters.Add(monster);
        }

        return monsters;
    }

    /// <summary>Who has reached the hero begins anew, at the end of the file.</summary>
    private static void SendBack(List<Enemy> monsters, Hero hero, Vector2 front)
    {
        foreach (var monster in monsters)
        {
            if (Vector2.Distance(monster.WPosition, hero.WPosition) < 0.55f)
                monster.SetPosition(hero.WPosition + front * MathF.Max(2.5f, 0.6f * monsters.Count));
        }
    }
}
