/*
 * Lets hundreds of round monsters run at a hero and measures how the crowd behaves. Monsters start
 * on a spiral, and a chase turns each one's velocity towards the hero before every step, so the
 * solver has to hold them apart against constant pressure. Tests run until the crowd has settled,
 * then measure overlaps, distances or garbage.
 */
using System.Numerics;
using Gloamfield.Engine.Physics;
using Gloamfield.Engine.Scenes;

namespace Gloamfield.Engine.Tests.Physics;

public sealed class HordeTests : IDisposable
{
    private readonly PhysicsScene _scene = new();
    private readonly List<Body> _monsters = [];
    private readonly Body _hero;

    public HordeTests()
    {
        // Layer 1 holds the shots of the garbage test, which shall not touch each other.
        _scene.World.SetLayersMeet(1, 1, false);
        // So heavy that the crowd can hardly shift him; one test sets another mass.
        _hero = _scene.Add("Hero", default, new CircleCollider { Radius = 0.3f }, new Body { Mass = 10_000 }, new Counter()).Get<Body>()!;
    }

    [Fact]
    public void A_horde_presses_around_the_hero_without_stacking_or_trembling()
    {
        AddMonsters(300);
        Chase(steps: 1000);
        // Places before one more step. In a settled crowd the way between the two is the
        // trembling.
        var before = _monsters.ConvertAll(monster => monster.Transform.Position);
        Chase(steps: 1);

        // Pressed together, neighbours overlap by a few hundredths of a radius and nobody jumps about.
        var overlaps = new List<float>();
        for (var a = 0; a < _monsters.Count; a++)
        {
            for (var b = a + 1; b < _monsters.Count; b++)
            {
                var distance = Vector2.Distance(_monsters[a].Transform.Position, _monsters[b].Transform.Position);
                // Two radii of 0.3 touch at 0.6. The overlap is told as a share of one radius, so
                // a distance of 0.585 gives 0.05.
                if (distance < 0.6f)
                    overlaps.Add((0.6f - distance) / 0.3f);
            }
        }

        // The lower limit makes sure that the crowd is really pressed together; loose monsters
        // would pass the other checks easily.
        Assert.InRange(overlaps.Count, 300, 1000);
        Assert.InRange(overlaps.Average(), 0, 0.05f);
        Assert.InRange(overlaps.Max(), 0, 0.3f);
        var ways = _monsters.Zip(before, (monster, place) => Vector2.Distance(monster.Transform.Position, place));
        Assert.InRange(ways.Average(), 0, 0.01f);
        Assert.InRange(_hero.Transform.Position.Length(), 0, 0.1f);
    }

    [Fact]
    public void Elbow_room_loosens_a_horde_and_keeps_nobody_from_the_hero()
    {
        AddMonsters(100);
        _monsters.ForEach(static monster => monster.Elbow = 0.1f);
        Chase(steps: 1000);

        var places = _monsters.ConvertAll(static monster => monster.Transform.Position);
        var neighbours = places.ConvertAll(place => places.Where(other => other != place).Min(other => Vector2.Distance(place, other)));
        Assert.InRange(neighbours.Average(), 0.75f, 0.82f); // twice 0.3 and twice 0.1
        // The hero is touched at 0.3 + 0.3 = 0.6. If elbow room counted against him, nobody would
        // come closer than 0.7.
        Assert.InRange(places.Min(place => Vector2.Distance(place, _hero.Transform.Position)), 0.5f, 0.6f);
    }

    [Theory]
    [InlineData(10_000, 5, 100)] // ploughs through
    [InlineData(1, -1, 3)] // is held
    public void The_hero_s_mass_decides_whether_a_horde_can_hold_him(float mass, float least, float most)
    {
        _hero.Mass = mass;
        AddMonsters(300);
        Chase(steps: 500);
        var start = _hero.Transform.Position;
        // Set once, after the crowd has closed in. Unhindered he would go 4 * 2 = 8 in the 100
        // steps, which take two seconds.
        _hero.Velocity = new(4, 0);
        Chase(steps: 100);

        Assert.InRange(_hero.Transform.Position.X - start.X, least, most);
    }

    [Fact]
    public void Nobody_is_pressed_through_a_wall()
    {
        // The first point is repeated at the end to close the square.
        _scene.Add("Fence", default, new EdgeCollider { Points = [new(-3, -3), new(3, -3), new(3, 3), new(-3, 3), new(-3, -3)] });
        // From 5 on, all begin outside, as the corners are only about 4.24 from the middle.
        AddMonsters(300, from: 5);
        Chase(steps: 1500);

        Assert.DoesNotContain(_monsters, monster => Vector2.Abs(monster.Transform.Position) is { X: < 3, Y: < 3 });
    }

    [Fact]
    public void A_warm_step_leaves_no_garbage()
    {
        AddMonsters(300);
        var shots = new List<SceneObject>();
        for (var i = 0; i < 200; i++)
        {
            shots.Add(_scene.Add("Shot", default, new CircleCollider { IsTrigger = true, Radius = 0.1f }, new Counter()));
            shots[i].Layer = 1;
        }

        var found = new Collider[512];
        var step = 0;
        // Pools and lists grow to their full size here. Each shot is switched three times before
        // anything is measured.
        for (; step < 600; step++)
            Run(step);

        Assert.Equal(0, Garbage.Of(300, () => Run(step++)));
        // Shows that the shots did touch things, so the step without garbage was not an idle one.
        Assert.True(shots.Sum(shot => shot.Get<Counter>()!.Count) > 1000);

        void Run(int step)
        {
            for (var i = 0; i < shots.Count; i++)
                shots[i].Transform.Position = Transform.Direction(step * 7 + i) * (i % 9);
            shots[step % shots.Count].Active ^= true; // into the pool or out of it
            _scene.World.OverlapCircle(default, 3, uint.MaxValue, found);
            _scene.World.RayCast(new(-9, 0), Vector2.UnitX, 18, uint.MaxValue, out _);
            Chase(steps: 1);
        }
    }

    public void Dispose() => _scene.Dispose();

    private void AddMonsters(int count, float from = 1)
    {
        for (var i = 0; i < count; i++)
        {
            // Turning by 137.5 degrees each time, close to the golden angle, spreads the places
            // evenly. Each lies 0.03 further out, so 300 monsters reach from 1 to about 10.
            var place = Transform.Direction(i * 137.5f) * (from + i * 0.03f);
            _monsters.Add(_scene.Add("Monster", place, new CircleCollider { Radius = 0.3f }, new Body()).Get<Body>()!);
        }
    }

    private void Chase(int steps)
    {
        for (; steps > 0; steps--)
        {
            var hero = _hero.Transform.Position;
            // The direction changes as monsters move, so it is set anew before each step. None may
            // stand exactly on the hero: a zero difference has no direction and gives NaN, which a
            // body refuses.
            foreach (var monster in _monsters)
                monster.Velocity = Vector2.Normalize(hero - monster.Transform.Position) * 2;
            _scene.Step();
        }
    }

    /// <summary>
    /// Counts the touches of shots, and gives the hero a listener for the pressing crowd.
    /// </summary>
    private sealed class Counter : Component, ITriggerEnter, ICollisionStay
    {
        public int Count { get; private set; }

        public void OnTriggerEnter(Collider own, Collider other) => Count++;

        public void OnCollisionStay(Collider own, Collider other, in Contact contact) => Count++;
    }
}
