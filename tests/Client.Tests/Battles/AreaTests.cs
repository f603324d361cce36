/*
 * Checks the geometry of strike areas and the life of the warnings that announce them. The table
 * of cases calls RangeDetect directly, with the attacker at the origin facing along X. The other
 * tests run a battle with a disarmed hero and an enemy whose Speed is 0, ask for warnings, and let
 * Shown collect the ones on the stage to see them appear, be replaced or go. xUnit builds a new
 * instance for each case, so no battle is shared between them.
 */
using Gloamfield.Client.Battles.Actors;
using Gloamfield.Client.Battles.View;

namespace Gloamfield.Client.Tests.Battles;

public sealed class AreaTests : IDisposable
{
    private readonly TestBattle _test = new([.. TestBattle.EmptyField, new Row("Enemy", 101, ("Hp", "100000"), ("Speed", "0"))]);

    public AreaTests() => _test.Disarm();

    /// <summary>
    /// For Rect, x is the length and y the full width, so at width 2 a hero 0.99 aside is hit and
    /// one at 1 is not. For Sector, x is the radius and y the full angle: at 90 degrees (2, 1.9)
    /// lies 43.5 degrees off and is hit, while (2, 2.1) lies 46.4 off and is missed. The rim counts
    /// for the circle but not for the sector.
    /// </summary>
    [Theory]
    [InlineData(AreaInstantType.Circular, 2, 0, 2, 0, true)]
    [InlineData(AreaInstantType.Circular, 2, 0, 2.001f, 0, false)]
    [InlineData(AreaInstantType.Rect, 5, 2, 5, 0.99f, true)]
    [InlineData(AreaInstantType.Rect, 5, 2, 5, 1, false)]
    [InlineData(AreaInstantType.Rect, 5, 2, 5.01f, 0, false)]
    [InlineData(AreaInstantType.Rect, 5, 2, 0, 0.5f, false)] // beside, not in front
    [InlineData(AreaInstantType.Sector, 3, 90, 2, 1.9f, true)]
    [InlineData(AreaInstantType.Sector, 3, 90, 2, 2.1f, false)]
    [InlineData(AreaInstantType.Sector, 3, 90, 3, 0, false)]
    [InlineData(AreaInstantType.Sector, 3, 200, 0, 0, true)]
    [InlineData(AreaInstantType.Sector, 3, 180, 0, 0, false)]
    public void A_blow_meets_who_stands_in_its_area(AreaInstantType type, float x, float y, float heroX, float heroY, bool expected)
    {
        var (hero, ahead) = (new Vector2(heroX, heroY), Vector2.UnitX);

        Assert.Equal(expected, type switch
        {
            AreaInstantType.Circular => RangeDetect.CircleAttack(hero, Vector2.Zero, x),
            AreaInstantType.Rect => RangeDetect.RectAttack(Vector2.Zero, ahead, hero, x, y),
            _ => RangeDetect.SectorAttack(Vector2.Zero, ahead, hero, x, y),
        });
    }

    [Fact]
    public void A_warning_turns_after_the_hero_until_shortly_before_the_blow()
    {
        var enemy = _test.AddEnemy(101, new Vector2(-3, 0));
        enemy.ShowAreaWarning(new StrikeArea(AreaInstantType.Rect, 5, 1), time: 1, targetRound: true, follow: true, lockTime: 0.5f);
        var warning = Assert.Single(Shown());

        _test.Hero.SetPosition(new Vector2(-3, 2));
        _test.Run(seconds: 0.4f);
        Assert.Equal(90, warning.Transform.Rotation, tolerance: 1f);
        Assert.Equal(0.4f, warning.shape.Growth, tolerance: 0.03f);

        _test.Run(seconds: 0.2f);
        // By now 0.6 s have run, past the point where the turning locks, so this move to the other
        // side must leave the angle at 90. The last check comes at 1.2 s, when Growth has stopped
        // at exactly 1.
        _test.Hero.SetPosition(new Vector2(-3, -2));
        _test.Run(seconds: 0.6f);
        Assert.Equal((90, 1), (MathF.Round(warning.Transform.Rotation), warning.shape.Growth));
    }

    [Fact]
    public void Each_actor_shows_one_warning_and_takes_it_along_when_it_dies()
    {
        var enemy = _test.AddEnemy(101, new Vector2(-3, 0));
        var circle = new StrikeArea(AreaInstantType.Circular, 1, 0);
        enemy.ShowAreaWarning(circle, time: 1, targetRound: false, follow: true, lockTime: 0);
        enemy.ShowAreaWarning(circle, time: 1, targetRound: true, follow: false, lockTime: 0);
        // The second warning replaces the first, and it lies at the hero instead of at the enemy.
        Assert.Equal(_test.Hero.WPosition, Assert.Single(Shown()).WPosition);

        enemy.BombActor(int.MaxValue);

        Assert.Empty(Shown());
        Assert.Empty(_test.Errors);
    }

    [Fact]
    public void A_warning_tells_once_that_it_is_full_and_a_late_clearing_takes_the_one_that_is_shown_then()
    {
        var (detector, fillings) = (_test.Hero.SkillRangeDetect, 0);
        detector.CircleWarning(Vector2.Zero, diameter: 2, time: 1, parent: null);
        // This clearing is asked for while the first circle is shown but falls due at 2 s, when
        // the second has replaced it. At 1.9 s the second still stands and has reported once, and
        // at 2.1 s it is gone.
        detector.ClearCircle(delay: 2);
        detector.CircleWarning(Vector2.One, diameter: 2, time: 1, parent: null)!.StartWarningAnim(0.5f, filled: () => fillings++);

        _test.Run(seconds: 1.9f);
        Assert.Equal((Vector2.One, 1), (Assert.Single(Shown()).WPosition, fillings));

        _test.Run(seconds: 0.2f);
        Assert.Empty(Shown());
    }

    public void Dispose() => _test.Dispose();

    private List<AreaWarning> Shown()
    {
        var found = new List<AreaWarning>();
        _test.Stage.FindAll(found);
        return found;
    }
}
