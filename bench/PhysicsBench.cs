/*
 * Times physics alone: Run moves the scene by hand and calls Physics.Step, never the step of the
 * stage. The constructor first settles which layers meet and then lays out hero, monsters, shots,
 * escort, drops and walls. MillisecondsPerStep lets the horde close in before it records. Every
 * random number comes from the stage's seeded generator, so adding, removing or reordering a draw
 * changes the whole scene that follows.
 */
using System.Diagnostics;
using Gloamfield.Engine;
using Gloamfield.Engine.Physics;

namespace Gloamfield.Bench;

/// <summary>
/// What physics costs in a fight: a horde chases a walking hero among 12 walls, 460 shots fly, 32 blades, 7 areas and a line circle
/// the hero, 400 drops lie about, and in each step two monsters die and come back.
/// </summary>
public sealed class PhysicsBench : IDisposable
{
    /// <summary>
    /// Seconds per step, used both for physics and for moving the shots by hand.
    /// </summary>
    private const float Step = 0.02f;

    private readonly Stage _stage = new(new StageSettings
    {
        Layers = new Layers("Hero", "Enemy", "Weapon", "Item", "Magnet", "Block"),
        Seed = 7,
    });

    private readonly Body _hero;
    private readonly Body[] _monsters;
    /// <summary>
    /// Runs parallel to _monsters: entry i is the speed of monster i. _directions belongs to _shots
    /// in the same way.
    /// </summary>
    private readonly float[] _speeds;
    private readonly Transform[] _shots = new Transform[460];
    private readonly Vector2[] _directions = new Vector2[460];
    private readonly Transform[] _escort = new Transform[40];
    private int _steps;

    private PhysicsBench(int monsters)
    {
        SetLayers();
        _hero = new Body { Mass = 20 };
        Add("Hero", "Hero", Vector2.Zero, new CircleCollider { Radius = 0.3f }, _hero, new Counter());
        // A child of the hero's object, so it moves along with him. That object exists only once
        // Add has put _hero on it, hence the order.
        new SceneObject(_stage, "Magnet", _hero.Object) { Layer = _stage.Layers.Require("Magnet") }.Add<Counter>()
            .Object.Add(new CircleCollider { IsTrigger = true, Radius = 1.5f });

        _monsters = new Body[monsters];
        _speeds = new float[monsters];
        for (var i = 0; i < monsters; i++)
        {
            _speeds[i] = Between(1.2f, 3);
            _monsters[i] = new Body();
            Add("Monster", "Enemy", Around(4, 14), new CircleCollider { Radius = Between(0.22f, 0.34f) }, _monsters[i]);
        }

        for (var i = 0; i < _shots.Length; i++)
        {
            // With both bounds at 1 this is a unit vector at a random angle.
            _directions[i] = Around(1, 1);
            var shape = new CircleCollider { IsTrigger = true, Radius = 0.12f };
            _shots[i] = Add("Shot", "Weapon", Around(0, 9), shape, new Counter()).Transform;
        }

        for (var i = 0; i < _escort.Length; i++)
        {
            // Indices 0 to 31 are blades, 32 to 38 the seven areas, and 39 the line, 4 long.
            Collider shape = i switch
            {
                < 32 => new BoxCollider { IsTrigger = true, Size = new Vector2(0.7f, 0.2f) },
                < 39 => new CircleCollider { IsTrigger = true, Radius = 1.2f },
                _ => new EdgeCollider { IsTrigger = true, Points = [new Vector2(-2, 0), new Vector2(2, 0)] },
            };
            // All start at the origin; Run puts them in their places before the first physics
            // step.
            _escort[i] = Add("Blade", "Weapon", Vector2.Zero, shape, new Counter()).Transform;
        }

        for (var i = 0; i < 400; i++)
            Add("Drop", "Item", Around(0, 12), new CircleCollider { IsTrigger = true, Radius = 0.15f });
        for (var i = 0; i < 12; i++)
            Add("Wall", "Block", Around(3, 10), new BoxCollider { Size = new Vector2(1.5f, 0.5f) }).Transform.LocalRotation = i * 30;
    }

    /// <summary>The median of 1,500 steps once the horde has closed in.</summary>
    public static double MillisecondsPerStep(int monsters)
    {
        using var bench = new PhysicsBench(monsters);
        // At 0.02 a step this is ten seconds of the fight.
        for (var i = 0; i < 500; i++)
            bench.Run();
        var times = new double[1500];
        for (var i = 0; i < times.Length; i++)
        {
            var start = Stopwatch.GetTimestamp();
            bench.Run();
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }

        return Median.Of(times);
    }

    public void Dispose() => _stage.Dispose();

    private void Run()
    {
        _steps++;
        // Read once, so that monsters, shots and escort all go by the same place within a step.
        var hero = _hero.Transform.Position;
        // The heading turns half a degree a step, so a full turn takes 720 steps or 14.4 seconds.
        // At speed 3 that is a path of 43.2, a circle of radius about 6.9 as long as nothing
        // pushes the hero.
        _hero.Velocity = Transform.Direction(_steps * 0.5f) * 3;
        for (var i = 0; i < _monsters.Length; i++)
            _monsters[i].Velocity = Vector2.Normalize(hero - _monsters[i].Transform.Position) * _speeds[i];

        for (var i = 0; i < _shots.Length; i++)
        {
            var shot = _shots[i];
            // Shots have no body, so they are moved by hand: speed 8 makes 0.16 a step.
            var position = shot.LocalPosition + _directions[i] * (8 * Step);
            // 81 is 9 squared: a shot 9 or more from the hero starts again at him and keeps its
            // direction.
            shot.LocalPosition = Vector2.DistanceSquared(position, hero) < 81 ? position : hero;
        }

        for (var i = 0; i < _escort.Length; i++)
        {
            // The rotation must be set before the position, which is taken from Right. At step 10,
            // escort 5 is turned to 40 + 85 = 125 degrees and stands 1 + 5 % 4 = 2 from the hero.
            _escort[i].LocalRotation = _steps * 4 + i * 17;
            _escort[i].LocalPosition = hero + _escort[i].Right * (1 + i % 4);
        }

        for (var i = 0; i < 2; i++)
        {
            var monster = _monsters[_stage.Random.Next(_monsters.Length)];
            // Switched off, moved and switched on again, so that it leaves the fight and returns
            // elsewhere instead of jumping while active. Both draws may hit the same monster.
            monster.Object.Active = false;
            monster.Transform.Position = hero + Around(8, 14);
            monster.Object.Active = true;
        }

        _stage.Physics.Focus = hero;
        _stage.Physics.Step(Step);
    }

    private void SetLayers()
    {
        var physics = _stage.Physics;
        // Switches every pair off first, so that only those named below meet. The inner loop
        // starts at a, since a pair needs setting only once; this includes each layer with itself.
        for (var a = 0; a < 32; a++)
        {
            for (var b = a; b < 32; b++)
                physics.SetLayersMeet(a, b, false);
        }

        // What is not listed passes through: shots and blades ignore walls, and drops meet nothing
        // but the magnet.
        Meet("Hero", "Enemy");
        Meet("Hero", "Block");
        Meet("Enemy", "Enemy");
        Meet("Enemy", "Block");
        Meet("Weapon", "Enemy");
        Meet("Magnet", "Item");

        void Meet(string a, string b) => physics.SetLayersMeet(_stage.Layers.Require(a), _stage.Layers.Require(b), true);
    }

    private SceneObject Add(string name, string layer, Vector2 position, params ReadOnlySpan<Component> components)
    {
        var thing = new SceneObject(_stage, name) { Layer = _stage.Layers.Require(layer) };
        thing.Transform.LocalPosition = position;
        foreach (var component in components)
            thing.Add(component);
        return thing;
    }

    private float Between(float from, float to) => from + (to - from) * _stage.Random.NextSingle();

    /// <summary>
    /// The distance is drawn evenly, not the area, so things lie denser near the centre: of the
    /// drops, placed 0 to 12 out, about half lie within 6, a quarter of the area.
    /// </summary>
    private Vector2 Around(float from, float to) => Transform.Direction(Between(0, 360)) * Between(from, to);

    /// <summary>Listens, as weapons and heroes do.</summary>
    private sealed class Counter : Component, ITriggerEnter, ICollisionStay
    {
        /// <summary>
        /// One total for both handlers: triggers such as shots and the magnet count on entering,
        /// the hero's solid collider through OnCollisionStay.
        /// </summary>
        public int Count { get; private set; }

        public void OnTriggerEnter(Collider own, Collider other) => Count++;

        public void OnCollisionStay(Collider own, Collider other, in Contact contact) => Count++;
    }
}
