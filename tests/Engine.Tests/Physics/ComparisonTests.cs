/*
 * Compares the physics world with a direct calculation over each pair of colliders. Every round
 * shakes the crowd, changes a few things, takes a plain description of each shape, checks the
 * queries and only then steps. Witness components turn the enter and exit events into a set of
 * touching pairs, which is held against the gaps between the descriptions. The witnesses and the
 * test share that set and the list of colliders, whose order decides how a pair is written.
 */
using System.Numerics;
using Gloamfield.Engine.Physics;
using Gloamfield.Engine.Scenes;

namespace Gloamfield.Engine.Tests.Physics;

/// <summary>
/// A crowd of circles, boxes and edges, some on children that turn by themselves, is moved, turned, scaled, switched and put on other
/// layers at random. After each step the reported touches must be exactly those that plain geometry finds, and the queries too.
/// </summary>
public sealed class ComparisonTests : IDisposable
{
    /// <summary>
    /// Closer to touching than this, either answer is accepted, because the two calculations may
    /// round differently.
    /// </summary>
    private const double Rounding = 1e-4;

    private readonly PhysicsScene _scene = new();
    private readonly List<Collider> _colliders = [];
    /// <summary>
    /// Holds each pair once, with the collider that comes first in the list in front. The witnesses
    /// fill it, the test only reads it.
    /// </summary>
    private readonly HashSet<(Collider, Collider)> _touching = [];

    private Random Random => _scene.Stage.Random;

    [Theory]
    [InlineData(0)]
    [InlineData(40)] // most of the crowd outside the window of the grid
    public void Touches_and_queries_agree_with_plain_geometry(float focus)
    {
        _scene.World.Focus = new(focus, 0);
        // The smaller layer comes first. MayMeet repeats these pairs, so a change here has to be
        // made there too.
        foreach (var (a, b) in new[] { (0, 0), (0, 3), (2, 31), (3, 3), (31, 31) })
            _scene.World.SetLayersMeet(a, b, false);
        for (var i = 0; i < 60; i++)
            AddThing();
        var touches = 0;

        for (var step = 0; step < 300; step++)
        {
            ShakeAll();
            for (var i = 0; i < 3; i++)
                ChangeOne();
            // Taken before the step and still true after it: the bodies are kinematic without a
            // velocity and the colliders are triggers, so the step itself moves nothing. The
            // queries come before the step as well and must therefore already see the latest
            // changes.
            var shapes = _colliders.ConvertAll(Describe);
            CheckQueries(shapes);

            _scene.Step();

            for (var a = 0; a < shapes.Count; a++)
            {
                for (var b = a + 1; b < shapes.Count; b++)
                {
                    // A pair that may not meet counts as apart by 1, well beyond rounding, so any
                    // report of it fails.
                    var gap = MayMeet(_colliders[a], _colliders[b]) ? shapes[a].GapTo(shapes[b]) : 1;
                    var reported = _touching.Contains((_colliders[a], _colliders[b]));
                    touches += reported ? 1 : 0;
                    // The comparison with 0 binds tighter than the inequality: this asks whether
                    // geometry and report disagree.
                    if (gap <= 0 != reported && Math.Abs(gap) > Rounding)
                        Assert.Fail($"step {step}, {_colliders[a]} and {_colliders[b]}: gap {gap}, reported {reported}");
                }
            }
        }

        Assert.Empty(_scene.Errors);
        // Guards against a crowd that hardly ever meets, in which agreement would mean little. The
        // limit is about 33 touching pairs per step.
        Assert.True(touches > 10_000, $"only {touches} touches were compared");
    }

    public void Dispose() => _scene.Dispose();

    private void AddThing()
    {
        var thing = _scene.Add($"Thing {_colliders.Count}", Somewhere(4), new Body { Kind = BodyKind.Kinematic }, MakeShape());
        // Only the object with the body gets a witness, so touches of a child's collider must be
        // told there too, with the child's collider as the own one.
        thing.Add(new Witness(_touching, _colliders));
        thing.Layer = SomeLayer();
        _colliders.Add(thing.Get<Collider>()!);
        // One thing in three gets a child. It has no body of its own and belongs to its parent's.
        if (Random.Next(3) > 0)
            return;
        var child = _scene.AddBelow(thing, "Child", Somewhere(1.5f), MakeShape());
        child.Layer = SomeLayer();
        _colliders.Add(child.Get<Collider>()!);
    }

    private Collider MakeShape()
    {
        Collider shape = Random.Next(3) switch
        {
            0 => new CircleCollider { Radius = Between(0.2f, 0.9f) },
            1 => new BoxCollider { Size = new(Between(0.4f, 1.8f), Between(0.2f, 1)) },
            _ => new EdgeCollider { Points = [Somewhere(1), Somewhere(1)] },
        };
        // Triggers report without pushing, so things can overlap freely.
        shape.IsTrigger = true;
        // Off the centre, the shape also swings around when its object turns.
        shape.Offset = Somewhere(0.5f);
        return shape;
    }

    private void ShakeAll()
    {
        foreach (var collider in _colliders)
        {
            var transform = collider.Transform;
            // The pull of 1 % towards the middle keeps the crowd together. Against a shake of at
            // most 0.15 it balances at 0.15 / 0.01 = 15, which no coordinate can pass.
            transform.LocalPosition = transform.LocalPosition * 0.99f + Somewhere(0.15f);
            transform.LocalRotation += Between(-6, 6);
        }
    }

    private void ChangeOne()
    {
        var collider = _colliders[Random.Next(_colliders.Count)];
        var thing = collider.Object;
        // On three times out of four, so that most of the crowd stays in play.
        var on = Random.Next(4) > 0;
        switch (Random.Next(6))
        {
            case 0:
                thing.Active = on;
                break;
            case 1:
                collider.Enabled = on;
                break;
            case 2:
                thing.Layer = SomeLayer();
                break;
            case 3 when thing.Children.Count == 0: // would shear a child that is turned
                // When the guard above fails, no case matches and nothing is changed. Negative
                // values mirror the shape.
                thing.Transform.LocalScale = new(Between(-1.6f, 1.6f), Between(-1.6f, 1.6f));
                break;
            case 4:
                // The body is shared, so this switches a parent and its child together.
                collider.Body!.Simulated = on;
                break;
            case 5:
                // Off and on again within one step leaves the object as it was. Enters and exits
                // must still match up, or a witness throws.
                thing.Active = !thing.Active;
                thing.Active = !thing.Active;
                break;
        }
    }

    private void CheckQueries(List<PlainShape> shapes)
    {
        var found = new Collider[512];
        Vector2 center = Somewhere(6), direction = Transform.Direction(Between(0, 360));
        // Half of the circles have no radius and ask about a single point.
        var radius = Random.Next(2) * Between(0, 3);
        // The narrow mask takes layers 1 and 3 only.
        var layers = Random.Next(2) == 0 ? uint.MaxValue : 0b1010;

        var count = _scene.World.OverlapCircle(center, radius, layers, found);
        _scene.World.RayCast(center, direction, 5, layers, out var hit);

        var circle = new PlainShape([center], radius);
        // Starts at the ray's length, so a ray that hits nothing compares as 5 on both sides.
        var nearest = 5.0;
        for (var i = 0; i < shapes.Count; i++)
        {
            // The shift comes before the bitwise and, which leaves the bit of the collider's
            // layer. A collider that is off or masked out must be missing from the result and has
            // no part in the nearest distance.
            if (!IsOn(_colliders[i]) || (layers >> _colliders[i].Object.Layer & 1) == 0)
            {
                Assert.DoesNotContain(_colliders[i], found.AsSpan(0, count).ToArray());
                continue;
            }

            var gap = shapes[i].GapTo(circle);
            if (gap <= 0 != found.AsSpan(0, count).Contains(_colliders[i]) && Math.Abs(gap) > Rounding)
                Assert.Fail($"circle of {radius} at {center} and {_colliders[i]}: gap {gap}");
            nearest = Math.Min(nearest, shapes[i].RayDistance(center, direction));
        }

        Assert.Equal(nearest, hit.Collider == null ? 5 : hit.Distance, 0.001);
        // A hit has a normal of length 1 that does not point along the ray; a miss leaves it at
        // zero, which passes the next check too.
        Assert.Equal(hit.Collider == null ? 0 : 1, hit.Normal.Length(), 0.001);
        Assert.True(Vector2.Dot(hit.Normal, direction) <= 0);
    }

    private static PlainShape Describe(Collider collider)
    {
        var transform = collider.Transform;
        // The box's corners go round in order, since neighbours form its sides. A circle is one
        // point with a radius.
        Vector2[] corners = collider switch
        {
            BoxCollider { Size: var size } => [size / -2, new Vector2(size.X, -size.Y) / 2, size / 2, new Vector2(-size.X, size.Y) / 2],
            EdgeCollider edge => edge.Points,
            _ => [Vector2.Zero],
        };
        // Mirroring makes a scale negative, which a radius cannot be. Under uneven scaling a
        // circle stays round and takes the larger side.
        var scale = Vector2.Abs(transform.Scale);
        return new PlainShape(
            Array.ConvertAll(corners, corner => transform.ToWorld(corner + collider.Offset)),
            collider is CircleCollider circle ? circle.Radius * Math.Max(scale.X, scale.Y) : 0);
    }

    private bool MayMeet(Collider a, Collider b)
    {
        // Colliders of the same body, such as a parent's and its child's, do not touch each other.
        if (!IsOn(a) || !IsOn(b) || a.Body == b.Body)
            return false;
        // Sorted, so that one entry covers both orders of a pair.
        var layers = (Math.Min(a.Object.Layer, b.Object.Layer), Math.Max(a.Object.Layer, b.Object.Layer));
        return layers is not ((0, 0) or (0, 3) or (2, 31) or (3, 3) or (31, 31));
    }

    private static bool IsOn(Collider collider) => collider.Enabled && collider.Object.IsActiveInScene && collider.Body!.Simulated;

    private int SomeLayer() => Random.GetItems([0, 1, 2, 3, 31], 1)[0];

    private Vector2 Somewhere(float size) => new(Between(-size, size), Between(-size, size));

    private float Between(float from, float to) => from + (to - from) * Random.NextSingle();

    /// <summary>Keeps the set of touching pairs by what it hears; an event out of order fails.</summary>
    private sealed class Witness(HashSet<(Collider, Collider)> touching, List<Collider> order)
        : Component, ITriggerEnter, ITriggerStay, ITriggerExit
    {
        public void OnTriggerEnter(Collider own, Collider other)
        {
            // Both bodies may have a witness and hear of the same touch. Only the side whose own
            // collider comes first in the list writes it down, which matches the order in which
            // the test looks pairs up.
            if (IsFirst(own, other) && !touching.Add((own, other)))
                throw new InvalidOperationException("entered twice");
        }

        public void OnTriggerStay(Collider own, Collider other)
        {
            if (IsFirst(own, other) && !touching.Contains((own, other)))
                throw new InvalidOperationException("stayed without an enter");
        }

        public void OnTriggerExit(Collider own, Collider other)
        {
            if (IsFirst(own, other) && !touching.Remove((own, other)))
                throw new InvalidOperationException("left without an enter");
        }

        /// <summary>
        /// Reads the test's own list, so colliders added after this witness was made are known as
        /// well.
        /// </summary>
        private bool IsFirst(Collider own, Collider other) => order.IndexOf(own) < order.IndexOf(other);
    }
}
