/*
 * Checks where monsters, bosses, traps, drops and the hero himself may be on an open field, an
 * endless strip and a closed yard. Map builds the battle with known spawn distances, and Arrivals
 * puts the hero in place and notes where monsters first appear. Positions are compared with
 * bornPosition, the middle of the map, or with the hero where the rule follows him.
 */
using Gloamfield.Client.Battles;
using Gloamfield.Client.Battles.Actors;
using Gloamfield.Client.Battles.Drops;

namespace Gloamfield.Client.Tests.Battles;

/// <summary>Where things appear on maps of other shapes than the open field, and from which sides.</summary>
public sealed class MapTests
{
    /// <summary>
    /// Map writes these into the wave's RadiusMin, RadiusMax and SpawnParam, so changing them moves
    /// both the spawning and the expected places. Scatter is the tolerance around each place.
    /// </summary>
    private const float HalfWidth = 4, HalfHeight = 9, Band = 1;
    private const float Scatter = 0.25f;

    [Fact]
    public void On_a_strip_monsters_come_from_above_and_below_the_hero_and_bosses_on_its_middle_line()
    {
        using var test = Map(MapType.Vertical, "(101,500,1,40,0,0)");
        var hero = test.Battle.bornPosition + new Vector2(3, 30);

        var places = Arrivals(test, hero);

        Assert.All(places, place => Assert.InRange(MathF.Abs(place.X - test.Battle.bornPosition.X), 0, HalfWidth + Scatter));
        // Upwards and downwards the hero counts, sideways the strip's middle line. The distance
        // along the strip lies between 9 - 1 - 0.25 = 7.75 and 9.25.
        Assert.All(places, place => Assert.InRange(MathF.Abs(place.Y - hero.Y), HalfHeight - Band - Scatter, HalfHeight + Scatter));
        Assert.Equal(2, places.DistinctBy(place => place.Y > hero.Y).Count());
        Assert.Equal(new Vector2(test.Battle.bornPosition.X, hero.Y + 3), test.Battle.GetBossEventPos());
    }

    [Fact]
    public void In_a_closed_arena_monsters_come_along_its_edges_and_never_beside_the_hero()
    {
        using var test = Map(MapType.Rect, "(101,500,1,40,0,0)");
        var middle = test.Battle.bornPosition;
        var hero = middle + new Vector2(3, 0);

        var places = Arrivals(test, hero);

        Assert.All(places, place =>
        {
            var way = Vector2.Abs(place - middle);
            // This is the distance to the nearest edge. A place 3.5 to the side and 2 up gives
            // min(0.5, 7) = 0.5, which lies in the band; the middle gives 4 and would fail.
            Assert.InRange(MathF.Min(HalfWidth - way.X, HalfHeight - way.Y), -Scatter, Band + Scatter);
            Assert.True(Vector2.Distance(place, hero) > 5 - Scatter);
        });
        Assert.Equal(middle, test.Battle.GetBossEventPos());
    }

    [Theory]
    [InlineData(MapType.Vertical, 30)]
    [InlineData(MapType.Rect, 0)]
    public void Traps_fall_within_the_map(MapType map, float middleY)
    {
        using var test = Map(map, "", ("Term", "102"));
        test.Battle.GM_God = true;
        // This lies outside both maps to the side, so a trap aimed simply at the hero would miss
        // the expected range. On the strip the traps still follow him upwards, in the yard they
        // stay around the middle.
        test.Hero.SetPosition(test.Battle.bornPosition + new Vector2(20, 30));

        test.RunUntil(() => test.Stage.Find<Client.Battles.Traps.Meteorite>() != null, atMost: 30);

        var place = test.Stage.Find<Client.Battles.Traps.Meteorite>()!.WPosition - test.Battle.bornPosition;
        Assert.InRange(place.X, -5, 5);
        Assert.InRange(place.Y, middleY - 2, middleY + 2);
    }

    [Theory]
    [InlineData(9, 0, 0)] // where the hero stood at the last warning of a boss: there was none
    [InlineData(1, 9, 10 + (HalfWidth + HalfHeight) / 2)] // from above, through the middle
    public void A_group_may_begin_or_head_around_the_hero(int from, int to, float y)
    {
        using var test = Map(MapType.Normal, $"(101,500,1,1,{from},{to})");

        var place = Assert.Single(Arrivals(test, new Vector2(0, 10)));

        Assert.InRange(Vector2.Distance(place, new Vector2(0, y)), 0, Scatter);
    }

    [Fact]
    public void A_wave_without_a_time_never_ends_the_one_before_it()
    {
        using var test = new TestBattle([.. TestBattle.EmptyField, new Row("Level", 1, ("WavesTime", "0;0"))]);

        test.Run(seconds: 5);

        Assert.Equal((0, false), (test.Battle.CurWave, test.Battle.GameOver));
    }

    [Theory]
    [InlineData("Long/Field", MapType.Vertical, 3.8f, 50)] // the lane goes on for longer than its pieces of ground
    [InlineData("Closed/Field", MapType.Rect, 7.8f, 5.6f)]
    public void Fences_hold_the_hero_wherever_he_walks(string scene, MapType map, float halfWidth, float reach)
    {
        using var test = Map(map, "", ("Res", scene));
        var born = test.Battle.bornPosition;

        foreach (var way in new[] { Vector2.One, -Vector2.One })
        {
            test.Steer(Vector2.Normalize(way));
            // The second walk starts at the far corner and has to cross the whole map, so it gets
            // twice the time.
            test.Run(seconds: way.X > 0 ? 40 : 80);

            // Multiplying by the direction turns the way to the lower left into positive numbers,
            // so one pair of ranges serves both corners. The strip has no upper limit for Y, as it
            // must not end.
            var walked = (test.Hero.WPosition - born) * way;
            Assert.InRange(walked.X, halfWidth - 0.5f, halfWidth);
            Assert.InRange(walked.Y, reach - 0.6f, map == MapType.Rect ? reach + 0.1f : float.MaxValue);
        }
    }

    [Fact]
    public void What_falls_behind_the_fence_of_a_yard_lies_within_reach()
    {
        const int gold = 202001;
        using var test = Map(MapType.Rect, "", ("Res", "Closed/Field"));
        var middle = test.Battle.bornPosition;
        // The points lie beyond the side, beyond the top or bottom, and in the last case beyond
        // both, so each axis has to be brought in on its own.
        foreach (var way in new Vector2[] { new(9, 2), new(-9, -2), new(-3, 7), new(3, -7), new(9, 7) })
            test.Battle.DropItem(gold, middle + way, BattleDropType.Enemy);
        test.Run(seconds: 0.1f);

        var lying = new List<DropBase>();
        test.Stage.FindAll(lying);

        Assert.Equal(5, lying.Count);
        Assert.All(lying, drop => Assert.True(Vector2.Abs(drop.TF.Position - middle) is { X: < 7.8f, Y: < 5.6f }, $"{drop.TF.Position}"));
    }

    /// <summary>
    /// The two rows for wave 101 are merged, as they name different cells. Monsters have no speed,
    /// so a place read a little later is still the one where they appeared.
    /// </summary>
    private static TestBattle Map(MapType map, string group, params (string, string)[] level) => new([
        .. TestBattle.EmptyField,
        new Row("Level", 1, [("MapType", $"{(int)map}"), .. level]),
        new Row("Enemy", 101, ("Speed", "0")),
        new Row("Waves", 101, ("NormalEnemyGroup", group)),
        new Row("Waves", 101, ("RadiusMin", $"{HalfWidth}"), ("RadiusMax", $"{HalfHeight}"), ("SpawnParam", $"{Band}")),
    ]);

    /// <summary>Where monsters appear while the hero stands at a place.</summary>
    private static List<Vector2> Arrivals(TestBattle test, Vector2 hero)
    {
        test.Disarm();
        test.Hero.SetPosition(hero);
        var places = new List<Vector2>();
        var known = new HashSet<Enemy>();
        // Adding to known succeeds only the first time, so each monster is noted once, however
        // often the amount changes. The handler is set after the hero has been moved, so places
        // are not noted for his old position.
        test.Battle.OnEnemyAmountUpdateEvent = _ => places.AddRange(test.Enemies.Where(known.Add).Select(static enemy => enemy.WPosition));
        test.Run(seconds: 12);
        Assert.Empty(test.Errors);
        return places;
    }
}
