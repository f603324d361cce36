/*
 * Checks what a trigger collider reports as things come, stay, leave, vanish or are switched off.
 * A test puts objects into a PhysicsScene, changes them between steps, then steps the world and
 * reads an Ear as one line of text. Take hands over what was heard since the last call and empties
 * it, so the order of Take and Step matters. xUnit makes a new instance for each test, so no scene
 * is shared. AddView gives the usual listener and AddMonster the usual visitor.
 */
using System.Numerics;
using Gloamfield.Engine.Physics;
using Gloamfield.Engine.Scenes;

namespace Gloamfield.Engine.Tests.Physics;

public sealed class TouchTests : IDisposable
{
    private readonly PhysicsScene _scene = new();

    /// <summary>
    /// Layer 2 does not meet itself, so monsters stacked on one spot hear nothing of each other.
    /// </summary>
    public TouchTests() => _scene.World.SetLayersMeet(2, 2, false); // monsters

    [Fact]
    public void A_thing_moved_by_its_transform_is_noticed_in_the_same_step()
    {
        var ear = AddView();
        var monster = AddMonster("Monster", new(9, 0));
        _scene.Step();
        Assert.Equal("", ear.Take());

        // The view reaches from -2 to 2 across, so x = 1 is inside and x = 9 outside. Of the two
        // steps the first must give the enter and the second the stay.
        monster.Transform.Position = new(1, 0);
        _scene.Step(2);
        Assert.Equal("enter Monster, stay Monster", ear.Take());

        monster.Transform.Position = new(9, 0);
        _scene.Step(2);
        Assert.Equal("exit Monster", ear.Take());
    }

    [Theory]
    [InlineData("collider")]
    [InlineData("object")]
    [InlineData("layer")]
    [InlineData("simulation")]
    [InlineData("body")]
    public void Whatever_takes_a_thing_away_is_an_exit_and_its_return_an_enter(string what)
    {
        // The view keeps its default layer. With 0 and 3 kept apart, moving the monster to layer 3
        // must end the touch in the "layer" case.
        _scene.World.SetLayersMeet(0, 3, false);
        var ear = AddView();
        var monster = AddMonster("Monster", default);
        _scene.Step();
        Assert.Equal("enter Monster", ear.Take());

        Switch(on: false);
        Assert.Equal("", ear.Take()); // not before the next step: none comes while the game is paused
        // Two steps and one exit: the second step must not tell it again.
        _scene.Step(2);
        Assert.Equal("exit Monster", ear.Take());

        Switch(on: true);
        _scene.Step(2);
        Assert.Equal("enter Monster, stay Monster", ear.Take());

        // Each case undoes itself with the opposite flag, so one run covers both the leaving and
        // the return.
        void Switch(bool on)
        {
            switch (what)
            {
                case "collider":
                    monster.Get<Collider>()!.Enabled = on;
                    break;
                case "object":
                    monster.Active = on;
                    break;
                case "layer":
                    monster.Layer = on ? 2 : 3;
                    break;
                case "simulation":
                    monster.Get<Body>()!.Simulated = on;
                    break;
                case "body":
                    monster.Get<Body>()!.Enabled = on;
                    break;
            }
        }
    }

    [Fact]
    public void Off_and_on_between_two_steps_is_an_exit_and_then_an_enter()
    {
        var ear = AddView();
        var monster = AddMonster("Monster", default);
        _scene.Step();
        ear.Take();

        // Before and after, the monster is in the same place and active, so comparing the state at
        // the two steps would give a mere stay. The break in between has to be remembered.
        monster.Active = false;
        monster.Active = true;
        _scene.Step();

        Assert.Equal("exit Monster, enter Monster", ear.Take());
    }

    [Fact]
    public void A_destroyed_thing_leaves_too()
    {
        var ear = AddView();
        AddMonster("Monster", default);
        _scene.Step();
        ear.Take();

        // The exit must still name the object that is gone, and the newcomer on the same spot must
        // count as a new touch, not as the old one going on.
        _scene.Stage.FindByName("Monster")!.DestroyNow();
        AddMonster("Next", default);
        _scene.Step();

        Assert.Equal("exit Monster, enter Next", ear.Take());
        Assert.Empty(_scene.Errors);
    }

    [Fact]
    public void A_shot_that_went_back_to_its_pool_hits_nobody_else()
    {
        var shot = _scene.Add("Shot", default, new CircleCollider { IsTrigger = true }, new Ear());
        var monsters = new[] { AddMonster("A", default), AddMonster("B", default), AddMonster("C", default) };
        foreach (var monster in monsters)
            monster.Add<Ear>();
        var ear = shot.Get<Ear>()!;
        // Runs in the middle of telling the touches of one step. The shot meets A, B and C at
        // once; after A it goes off and on, so the touches still waiting with B and C belong to
        // its former life and must be dropped. Clearing Entered keeps this to the first touch.
        ear.Entered = (_, _) =>
        {
            shot.Active = false; // into the pool and at once out again for the next throw
            shot.Active = true;
            ear.Entered = null;
        };

        _scene.Step();

        Assert.Equal("enter A", ear.Take());
        Assert.Equal(["enter Shot", "", ""], monsters.Select(monster => monster.Get<Ear>()!.Take()));
        // B and C were told no enter, so they must get no exit either.
        shot.Active = false;
        _scene.Step();
        Assert.Equal(["exit Shot", "", ""], monsters.Select(monster => monster.Get<Ear>()!.Take()));
    }

    [Fact]
    public void A_child_collider_reports_to_its_object_and_to_the_body_above()
    {
        var hero = _scene.Add("Hero", default, new Body { Kind = BodyKind.Kinematic }, new Ear(), new CircleCollider { IsTrigger = true });
        // The box sits 1 beyond the blade, which is 3 from the hero, so its middle is at (4, 0)
        // and a quarter turn takes it to (0, 4), onto the monster.
        var blade = _scene.AddBelow(hero, "Blade", new(3, 0), new Ear(), new BoxCollider { IsTrigger = true, Offset = new(1, 0) });
        AddMonster("Monster", new(0, 4));
        _scene.Step();

        hero.Transform.LocalRotation = 90; // swings the blade to (0, 4)
        _scene.Step();
        Assert.Equal("enter Monster", blade.Get<Ear>()!.Take());
        Assert.Equal("enter Monster", hero.Get<Ear>()!.Take());

        // The blade keeps its place in the world when it loses its parent, so its own touch goes
        // on. The hero is no longer above it and hears neither a stay nor an exit.
        blade.SetParent(null);
        _scene.Step();
        Assert.Equal("stay Monster", blade.Get<Ear>()!.Take());
        Assert.Equal("", hero.Get<Ear>()!.Take());
        Assert.Null(blade.Get<Collider>()!.Body);
    }

    [Fact]
    public void One_failing_handler_stops_nobody_else()
    {
        var ear = AddView();
        ear.Entered = (_, _) => throw new InvalidOperationException("on purpose");
        AddMonster("A", default);
        AddMonster("B", default);

        _scene.Step();

        // Both enters are noted although the handler throws each time, and each throw is reported
        // as an error of its own.
        Assert.Equal("enter A, enter B", ear.Take());
        Assert.Equal(2, _scene.Errors.Count);
    }

    [Fact]
    public void No_touch_is_told_while_the_game_is_paused()
    {
        var ear = AddView();
        AddMonster("Monster", default);
        _scene.Stage.Clock.Scale = 0;
        _scene.Stage.Run(seconds: 0.5f);
        Assert.Equal("", ear.Take());

        _scene.Stage.Clock.Scale = 1;
        // Only the beginning is compared, because how many stays follow depends on the number of
        // physics steps in 0.05 seconds.
        _scene.Stage.Run(seconds: 0.05f);
        Assert.StartsWith("enter Monster", ear.Take());
    }

    [Fact]
    public void A_chain_of_edges_is_touched_once()
    {
        // The two edges share the corner (0, 0), where the monster stands, so it touches both at
        // once and must still count as one.
        var edges = new EdgeCollider { IsTrigger = true, Points = [new(-2, 0), new(0, 0), new(0, 2)] };
        var fence = _scene.Add("Fence", default, new Ear(), edges);
        var monster = AddMonster("Monster", default);
        _scene.Step(2);
        Assert.Equal("enter Monster, stay Monster", fence.Get<Ear>()!.Take());

        var found = new Collider[4];
        // The mask takes in all 32 layers. The two found are the fence, counted once despite its
        // two edges, and the monster.
        Assert.Equal(2, _scene.World.OverlapCircle(default, 0.1f, uint.MaxValue, found));
        // Now 0.4 from the first edge and 1.5 from the second. Changing from two edges to one is
        // no exit.
        monster.Transform.Position = new(-1.5f, 0.4f);
        _scene.Step();
        Assert.Equal("stay Monster", fence.Get<Ear>()!.Take());
    }

    [Theory]
    [InlineData("moved")]
    [InlineData("layer")]
    [InlineData("off")]
    public void A_thing_that_has_long_lain_still_is_touched_and_found_like_any_other(string what)
    {
        // In steps: 120 of 0.02 seconds are 2.4 seconds without a move.
        const int longTime = 120;
        _scene.World.SetLayersMeet(0, 3, false);
        var ear = AddView();
        var gem = _scene.Add("Gem", new(9, 0), new CircleCollider { IsTrigger = true });
        gem.Layer = 2;
        _scene.Step(longTime);
        // The ray starts at x = 5 and is 5 long, so it ends at x = 10, just past the gem at 9.
        Assert.Equal((1, true), (Found(new(9, 0), layer: 2), _scene.World.RayCast(new(5, 0), Vector2.UnitX, 5, 1 << 2, out _)));

        // The view now reaches from x = 6 to 10. Here the listener moves and the gem lies still,
        // and that has to wake the touch just as well.
        ear.Transform.Position = new(8, 0);
        _scene.Step(2);
        Assert.Equal("enter Gem, stay Gem", ear.Take());

        // One of these three lines changes something in each case; the others set what is already
        // there.
        gem.Transform.Position += what == "moved" ? new Vector2(20, 0) : default;
        gem.Layer = what == "layer" ? 3 : 2;
        gem.Active = what != "off";
        // Asked without a step in between: a query must see the change at once, while the exit
        // waits for the next step. At the old place and layer nothing is left; at the new ones the
        // gem is found unless it is off.
        Assert.Equal((0, what == "off" ? 0 : 1), (Found(new(9, 0), layer: 2), Found(gem.Transform.Position, gem.Layer)));
        _scene.Step(longTime);
        Assert.Equal("exit Gem", ear.Take());

        int Found(Vector2 place, int layer) => _scene.World.OverlapPoint(place, 1u << layer, new Collider[4]);
    }

    public void Dispose() => _scene.Dispose();

    /// <summary>
    /// A trigger without a body, 4 wide and 6 high around its position. It gets no layer of its
    /// own.
    /// </summary>
    private Ear AddView() =>
        _scene.Add("View", default, new Ear(), new BoxCollider { IsTrigger = true, Size = new(4, 6) }).Get<Ear>()!;

    private SceneObject AddMonster(string name, Vector2 position)
    {
        var monster = _scene.Add(name, position, new CircleCollider(), new Body { Kind = BodyKind.Kinematic });
        monster.Layer = 2;
        return monster;
    }
}
