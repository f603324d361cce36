/*
 * Times the steps of a stage filled with a battle, and of one filled with the same numbers of
 * plain bodies. Each single measurement creates its own HeadlessGame, fills its stage, hands it to
 * Run together with the action due before each step, and disposes of the game afterwards. Run
 * first steps without measuring and then records time and allocated memory. FullBattleBench
 * borrows Run, PlaceOf and Figures, so a change to them moves its results too.
 */
using System.Diagnostics;
using Gloamfield.Client;
using Gloamfield.Client.Battles.Actors;
using Gloamfield.Client.Battles.Weapons;
using Gloamfield.Engine;
using Gloamfield.Engine.Physics;

namespace Gloamfield.Bench;

/// <summary>
/// What the rules of a battle cost: a crowd that never dies presses on a hero who strikes and whose shots fly through it. The bare
/// loop beside it has the same bodies, shots and pictures and no game in them.
/// </summary>
public sealed class BattleBench : IDisposable
{
    private const int MonsterId = 101;

    private readonly HeadlessGame _game;
    private readonly int _shots;
    private readonly int _monsters;

    private BattleBench(int monsters, int shots)
    {
        (_monsters, _shots) = (monsters, shots);
        _game = new HeadlessGame(new Log(), seed: 7, TableText.EmptyField);
    }

    private Stage Stage => _game.Stage;

    /// <summary>The medians of three runs each, taken in turn so that both have the same luck with the machine.</summary>
    public static (Figures Battle, Figures Bare) Measure(int monsters, int shots)
    {
        const int rounds = 3;
        var battle = new Figures[rounds];
        var bare = new Figures[rounds];
        for (var i = 0; i < rounds; i++)
        {
            battle[i] = Measure(monsters, shots, isBare: false);
            bare[i] = Measure(monsters, shots, isBare: true);
        }

        return (Median(battle), Median(bare));

        // Picks a whole run, the one whose time is in the middle (index 1 of 3), so Bytes comes
        // from the same run as Milliseconds and is no median of its own.
        static Figures Median(Figures[] all) => all.OrderBy(static figures => figures.Milliseconds).ElementAt(rounds / 2);
    }

    private static Figures Measure(int monsters, int shots, bool isBare)
    {
        using var bench = new BattleBench(monsters, shots);
        // No battle is started here. FillBareField runs before Run does and returns the steering
        // that the battle's own rules do in the other case.
        if (isBare)
            return Run(bench.Stage, bench.FillBareField());
        bench.FillBattle();
        return Run(bench.Stage, static () => { });
    }

    public void Dispose() => _game.Dispose();

    private void FillBattle()
    {
        var battle = _game.StartBattle(levelId: 1);
        battle.GM_God = true;
        var row = Utils.Table.Load<DREnemy>(MonsterId)!;
        var wave = Utils.Table.Load<DRWaves>(101)!;
        for (var i = 0; i < _monsters; i++)
        {
            var enemy = BattleEntityPool.Get<Enemy>(row.Model, BattleEntityPool.EntityType.Enemy)!;
            // The places form a spiral that widens with the root of the index: monster 0 stands 1
            // from the centre, monster 100 at 1 + 0.26 * 10 = 3.6.
            enemy.SetPosition(PlaceOf(i));
            enemy.SetData(row, wave, TableDefine.ActorType.EnemyNormal, Vector2.Zero);
        }

        // All shots share the hero's first weapon, so the battle must have been started before
        // this.
        var weapon = battle.controlHero!.weaponControl.equWeapons[0];
        for (var i = 0; i < _shots; i++)
            NewObject("Shot", Const.Layer.Weapon, Vector2.Zero, isShot: true).Add<EndlessShot>().Launch(weapon, i);
    }

    /// <returns>What has to be done in each step.</returns>
    private Action FillBareField()
    {
        var bodies = new Body[_monsters];
        for (var i = 0; i < _monsters; i++)
            bodies[i] = NewObject("Monster", Const.Layer.Enemy, PlaceOf(i), isShot: false).Get<Body>()!;
        var shots = new Body[_shots];
        for (var i = 0; i < _shots; i++)
        {
            shots[i] = NewObject("Shot", Const.Layer.Weapon, Vector2.Zero, isShot: true).Get<Body>()!;
            // Successive shots are turned by 137.5 degrees (0, 137.5, 275, then 412.5, which is
            // 52.5), so any number of them spreads around the circle. The velocity is set just
            // once; later only the position is put back.
            shots[i].Velocity = Transform.Direction(i * 137.5f) * EndlessShot.Speed;
            shots[i].Object.Add<Listener>();
        }

        var hero = NewObject("Hero", Const.Layer.Hero, Vector2.Zero, isShot: false).Get<Body>()!;
        // A dynamic body this heavy is hardly moved by the crowd, so the hero stays near the
        // origin, at which the monsters are steered.
        hero.Mass = 10000;
        return () =>
        {
            foreach (var body in bodies)
                body.Velocity = Vector2.Normalize(-body.Transform.Position) * 0.9f;
            foreach (var shot in shots)
            {
                // Compares squares to save a root: a shot more than 7 away, 49 squared, starts
                // again at the origin.
                if (shot.Transform.Position.LengthSquared() > EndlessShot.Range * EndlessShot.Range)
                    shot.Transform.Position = Vector2.Zero;
            }
        };
    }

    /// <summary>Steps a stage until the crowd has closed in and every list has found its size, and then measures.</summary>
    internal static Figures Run(Stage stage, Action eachStep)
    {
        const int warmUp = 4000;
        const int steps = 1200;
        for (var i = 0; i < warmUp; i++)
            Step();
        // Allocated before the first reading of the byte counter, so that the array is not counted
        // as a cost of the steps.
        var times = new double[steps];
        var bytes = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < steps; i++)
        {
            var start = Stopwatch.GetTimestamp();
            Step();
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }

        // Read before Median.Of sorts, which allocates too. The counter covers the current thread
        // only.
        bytes = GC.GetAllocatedBytesForCurrentThread() - bytes;
        return new Figures(Median.Of(times), bytes / (double)steps);

        // The action comes first, so that the velocities it sets already count in the stage step
        // that follows.
        void Step()
        {
            eachStep();
            stage.Step();
        }
    }

    /// <summary>
    /// Builds shots for both variants, and monsters and hero for the bare one. A shot is a
    /// kinematic trigger that pushes nobody; the others are solid dynamic bodies of twice its
    /// radius.
    /// </summary>
    private SceneObject NewObject(string name, string layer, Vector2 place, bool isShot)
    {
        var thing = new SceneObject(Stage, name) { Layer = Stage.Layers.Require(layer) };
        thing.Transform.LocalPosition = place;
        thing.Add(new CircleCollider { Radius = isShot ? 0.12f : 0.24f, IsTrigger = isShot });
        thing.Add(new Body { Kind = isShot ? BodyKind.Kinematic : BodyKind.Dynamic });
        return thing;
    }

    /// <summary>A field that they fill to its edge, so that none is left behind.</summary>
    internal static Vector2 PlaceOf(int monster) => Transform.Direction(monster * 137.5f) * (1 + 0.26f * MathF.Sqrt(monster));

    /// <summary>
    /// Milliseconds is the median of the steps, Bytes their mean: a rare large allocation shows in
    /// Bytes, while a rare slow step hardly shows in Milliseconds.
    /// </summary>
    public readonly record struct Figures(double Milliseconds, double Bytes);

    /// <summary>A shot that flies through everybody and begins again at the hero.</summary>
    private sealed class EndlessShot : Ballistic
    {
        public const float Range = 7;
        public const float Speed = 6;

        private BaseWeapon _weapon = null!;

        /// <summary>
        /// Begin comes after InitData, so that its range, speed and flags have the last word.
        /// </summary>
        public void Launch(BaseWeapon weapon, int index)
        {
            _weapon = weapon;
            modifySize = false;
            InitData(weapon, weapon.Owner, Transform.Direction(index * 137.5f));
            Begin();
        }

        /// <summary>
        /// Does not call the base method: the object stays, goes back to where the weapon's owner
        /// is now and flies again, which keeps the number of shots constant.
        /// </summary>
        protected override void DestoryThis()
        {
            Transform.Position = _weapon.Owner.WPosition;
            Begin();
        }

        private void Begin()
        {
            (destoryByDistance, destroyDistance, speed) = (true, Range, Speed);
            (HitDestory, usePassthough) = (false, false);
        }
    }

    /// <summary>
    /// Gives each bare shot a handler for its contacts, so that reporting them is part of the bare
    /// loop's cost as well.
    /// </summary>
    private sealed class Listener : Component, ITriggerEnter
    {
        private int _touches;

        public void OnTriggerEnter(Collider own, Collider other) => _touches++;
    }
}
