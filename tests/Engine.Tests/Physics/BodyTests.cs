/*
 * Moves bodies through small physics scenes and checks where they end, what they report and which
 * settings they obey. Each test places a few objects, runs a number of steps of a fiftieth of a
 * second and compares positions, contacts or query results with values worked out from the shapes'
 * sizes. The scene is new for each test and closed after it.
 */
using System.Numerics;
using Gloamfield.Engine.Physics;

namespace Gloamfield.Engine.Tests.Physics;

public sealed class BodyTests : IDisposable
{
    private readonly PhysicsScene _scene = new();

    [Theory]
    [InlineData(2, false)]
    [InlineData(2, true)]
    [InlineData(17, true)]
    [InlineData(90, false)]
    [InlineData(90, true)]
    public void No_wall_lets_a_ball_through(float speed, bool isThin)
    {
        // The edge has no thickness, so a ball of radius 0.3 stops at 2 - 0.3 = 1.7. The box has
        // its near side at 1.75 and stops the ball at 1.45.
        Collider shape = isThin ? new EdgeCollider { Points = [new(0, -3), new(0, 3)] } : new BoxCollider { Size = new(0.5f, 6) };
        _scene.Add("Wall", new(2, 0), shape);
        for (var i = 0; i < 10; i++)
        {
            // Each start lies a tenth of a step's way further back, so the ten balls meet the wall
            // at different moments within a step. At speed 90 a step covers 1.8, far more than the
            // wall's thickness.
            var start = new Vector2(-i * speed * 0.002f, 0);
            var ball = _scene.Add("Ball", start, new CircleCollider { Radius = 0.3f }, new Body { Velocity = new(speed, 0) });
            _scene.Step(200);
            Assert.Equal(isThin ? 1.7f : 1.45f, ball.Transform.Position.X, 0.02f);
            // Removed at once, or the next ball would run into this one instead of the wall.
            ball.DestroyNow();
        }
    }

    [Fact]
    public void Solid_things_tell_where_and_how_they_touch()
    {
        var wall = _scene.Add("Wall", new(2, 0), new BoxCollider { Size = new(1, 8) }, new Ear());
        var ball = _scene.Add("Ball", new(0, 1), new CircleCollider { Radius = 0.5f }, new Body { Velocity = new(2, 0) }, new Ear());
        var ear = ball.Get<Ear>()!;
        // The ball has 1 to go until its rim meets the side at 1.5, which takes 25 steps of 0.04.
        // The steps left over bring the first press after the hit.
        _scene.Step(27);
        Assert.StartsWith("hit Wall, press Wall", ear.Take());
        // The normal points from the other collider towards the own one, so the two sides hear
        // opposite directions.
        Assert.Equal(new Vector2(-1, 0), ear.Contact.Normal);
        Assert.Equal(new Vector2(1, 0), wall.Get<Ear>()!.Contact.Normal);
        Assert.Equal(1.5f, ear.Contact.Point.X, 0.05f);
        Assert.Equal(1, ear.Contact.Point.Y, 0.001f);

        ball.Get<Body>()!.Velocity = new(-2, 0);
        _scene.Step(3);
        Assert.EndsWith("part Wall", ear.Take());
    }

    [Fact]
    public void Boxes_touch_in_the_middle_of_what_their_sides_share()
    {
        _scene.Add("Floor", default, new BoxCollider { Size = new(10, 1) });
        var crate = _scene.Add("Crate", new(4.8f, 0.99f), new BoxCollider(), new Body(), new Ear()); // stands out over the end
        _scene.Step();

        Assert.Equal(Vector2.UnitY, crate.Get<Ear>()!.Contact.Normal);
        // The crate spans 4.3 to 5.3 and the floor ends at 5, so they share 4.3 to 5 with its
        // middle at 4.65. In height the point lies between the crate's bottom at 0.49 and the
        // floor's top at 0.5.
        Assert.Equal(4.65f, crate.Get<Ear>()!.Contact.Point.X, 0.01f);
        Assert.Equal(0.495f, crate.Get<Ear>()!.Contact.Point.Y, 0.01f);
    }

    [Theory]
    [InlineData(BodyKind.Static, 0, 0)]
    [InlineData(BodyKind.Kinematic, 2, 45)] // through the wall
    [InlineData(BodyKind.Dynamic, 0.6f, 45)] // held by it
    public void Each_kind_of_body_moves_in_its_own_way(BodyKind kind, float x, float rotation)
    {
        _scene.Add("Wall", new(1.1f, 0), new EdgeCollider { Points = [new(0, -3), new(0, 3)] });
        var body = _scene.Add("Body", default, new CircleCollider(), new Body { Velocity = new(2, 0), AngularVelocity = 45 }).Get<Body>()!;
        // Changed while the body is already in the scene, so the world has to follow a switch of
        // kind as well.
        body.Kind = kind;

        // Fifty steps are one second: 2 units and 45 degrees. The dynamic body stops at 1.1 - 0.5
        // = 0.6 but goes on turning.
        _scene.Step(50);

        Assert.Equal(x, body.Transform.Position.X, 0.02f);
        Assert.Equal(rotation, body.Transform.Rotation, 0.01f);
    }

    [Fact]
    public void Move_to_takes_the_next_step_only()
    {
        var parent = _scene.Add("Parent", new(5, 0));
        parent.Transform.LocalScale = new(2);
        var body = _scene.AddBelow(parent, "Body", default, new CircleCollider(), new Body { Kind = BodyKind.Kinematic }).Get<Body>()!;

        // The target is in world units and nothing moves before the step. Below a parent at 5 with
        // scale 2 it becomes (1 - 5) / 2 = -2 and 3 / 2 = 1.5.
        body.MoveTo(new(1, 3));
        Assert.Equal(new Vector2(5, 0), body.Transform.Position);
        _scene.Step(2);

        Assert.Equal(new Vector2(1, 3), body.Transform.Position);
        Assert.Equal(new Vector2(-2, 1.5f), body.Transform.LocalPosition);
        // The parent's scale doubles the radius to 1, so a point 0.9 above the centre is inside,
        // at the new place.
        Assert.Equal(1, _scene.World.OverlapPoint(new(1, 3.9f), uint.MaxValue, new Collider[4]));
    }

    [Fact]
    public void A_body_that_is_not_simulated_stands_still_and_is_in_nobody_s_way()
    {
        var ghost = _scene.Add("Ghost", default, new CircleCollider(), new Body { Simulated = false, Velocity = new(1, 0) });
        _scene.Add("Monster", new(0.1f, 0), new CircleCollider(), new Body());
        _scene.Step(10);

        Assert.Equal(default, ghost.Transform.Position);
        Assert.Equal(0.1f, _scene.Stage.FindByName("Monster")!.Transform.Position.X);
        // The ray ends at -0.45, past the ghost's rim at -0.5 and short of the monster's at -0.4.
        // Only the ghost could be hit.
        Assert.False(_scene.World.RayCast(new(-2, 0), Vector2.UnitX, 1.55f, uint.MaxValue, out var hit));
        Assert.Equal(Vector2.Zero, hit.Normal);
    }

    [Fact]
    public void Templates_can_say_it_all()
    {
        const string text =
            """
            <Object layer="Weapon" scale="2">
              <Body kind="Kinematic" mass="3" simulated="false" />
              <CircleCollider radius="0.3" trigger="true" offset="0,1" />
              <BoxCollider size="2,1" enabled="false" />
              <EdgeCollider points="0,0 1,0 1,2" />
            </Object>
            """;
        using var test = new TestStage(("Shot.xml", text));

        var shot = test.Stage.Content.Template("Shot").Create(test.Stage);

        var body = shot.Get<Body>()!;
        Assert.Equal((BodyKind.Kinematic, 3, false), (body.Kind, body.Mass, body.Simulated));
        Assert.True(shot.Get<CircleCollider>() is { IsTrigger: true, Radius: 0.3f });
        Assert.Equal(0, Count(test));
        body.Simulated = true;
        // The circle and the edge count, the box is switched off. Before, the body that was not
        // simulated hid them all.
        Assert.Equal(2, Count(test));

        static int Count(TestStage test) => test.Stage.Physics.OverlapCircle(default, 9, test.Stage.Layers.Mask("Weapon"), new Collider[8]);
    }

    [Fact]
    public void A_velocity_that_is_no_number_is_refused()
    {
        var body = _scene.Add("Body", default, new Body()).Get<Body>()!;
        // Normalizing a zero vector divides by a length of zero and yields NaN.
        Assert.Throws<ArgumentOutOfRangeException>(() => body.Velocity = Vector2.Normalize(Vector2.Zero));
    }

    public void Dispose() => _scene.Dispose();
}
