/*
 * Checks what the player sees of the field: the ground beneath the camera, the smoothness of its
 * movement, and the numbers that pop up for hits and heals. Each test sets up its own TestBattle
 * on the empty field, except the one for number formatting, and reads the result from the objects
 * on the stage. Grounds supplies the areas covered by ground pictures for the walking test.
 */
using Gloamfield.Client.Battles;
using Gloamfield.Client.Battles.Actors;
using Gloamfield.Client.Battles.View;
using Gloamfield.Engine;
using Gloamfield.Engine.Graphics;

namespace Gloamfield.Client.Tests.Battles.View;

public sealed class FieldTests
{
    [Theory]
    [InlineData(1, 0)]
    [InlineData(0, -1)]
    [InlineData(-1, 0.7f)]
    public void Ground_lies_under_all_that_is_seen_however_far_the_hero_walks(float x, float y)
    {
        using var test = new TestBattle(TestBattle.EmptyField);
        test.Battle.GM_ModifyCam(1.2f);
        test.Steer(new Vector2(x, y));

        // 120 steps of a quarter second make a walk of 30 s. All four corners of the view are
        // checked after each step, so a gap that opens only for a moment can be caught as well.
        for (var i = 0; i < 120; i++)
        {
            test.Run(seconds: 0.25f);
            var view = LogicSceneBase.LogicCamera!.mainCamera.WorldView;
            foreach (var corner in new[] { view.Min, view.Max, new(view.Min.X, view.Max.Y), new(view.Max.X, view.Min.Y) })
                Assert.True(Grounds(test.Stage).Exists(ground => ground.Contains(corner)),
                    $"nothing at {corner}, seen from {test.Hero.WPosition}");
        }

        // Proves that the hero really walked far; standing still, he would never leave the first
        // ground.
        Assert.True(test.Hero.WPosition.Length() > 60);
    }

    [Fact]
    public void Hero_and_ground_glide_past_the_camera_without_a_hitch()
    {
        using var test = new TestBattle(TestBattle.EmptyField);
        test.Steer(Vector2.UnitX);
        // The start of the walk is left out of the measurement, so that only steady movement is
        // compared.
        test.Run(seconds: 3);

        var camera = LogicSceneBase.LogicCamera!;
        var steps = new List<float>();
        for (var i = 0; i < 30; i++)
        {
            var before = camera.CameraPostion.X;
            test.Stage.Step();
            steps.Add(camera.CameraPostion.X - before);
        }

        // The longest and shortest camera steps may differ by 5% of the average: with an average
        // of 0.1, by 0.005.
        Assert.InRange(steps.Max() - steps.Min(), 0, steps.Average() * 0.05f);
    }

    [Theory]
    [InlineData(999, "999")]
    [InlineData(1000, "1K")]
    [InlineData(999_499, "999K")]
    [InlineData(999_500, "1M")]
    [InlineData(2_000_000_000, "999M")]
    [InlineData(-12, "-12")]
    public void Large_numbers_stay_short(int damage, string shown)
    {
        // GetShowContent writes into the buffer and returns the length used. Numbers are rounded
        // before the unit is chosen: 999,499 gives 999K, but 999,500 would round to 1000K and so
        // becomes 1M. The top is held at 999M.
        Span<char> text = stackalloc char[16];
        Assert.Equal(shown, text[..DamageText.GetShowContent(damage, text)].ToString());
    }

    [Fact]
    public void A_hail_of_hits_on_one_spot_leaves_few_numbers_and_none_on_another_or_on_the_hero()
    {
        using var test = new TestBattle(TestBattle.EmptyField);
        // Sixty hits spread over only 1.18 units, far too close together for each to keep its own
        // number.
        for (var i = 0; i < 60; i++)
            test.Battle.PopText(PopTextType.NormalDmg, 80, new Vector2(i * 0.02f, 0), multiple: 1, throttle: false);
        test.Battle.PopText(PopTextType.Treatment, 12, new Vector2(0.1f, 0), multiple: 0, throttle: false);

        var seen = new List<DamageText>();
        test.Stage.FindAll(seen);
        // RemoveAll both counts the heal and takes it out, so the checks below see hit numbers
        // only.
        Assert.Equal(1, seen.RemoveAll(static number => number.dmgText.Text == "+12")); // a heal is never left out
        Assert.InRange(seen.Count, 2, 6);
        // Each number finds only itself within 0.45, so no two begin closer together than that.
        Assert.All(seen, one => Assert.Single(seen, other => Vector2.Distance(one.From, other.From) < 0.45f));
        Assert.All(seen, one => Assert.True(MathF.Abs(one.From.X - test.Hero.WPosition.X) > 0.8f)); // and none on the hero

        test.Run(seconds: 1);
        Assert.Equal(0, test.Battle.damageTextGenerate.UseCount);
    }

    [Fact]
    public void A_heal_shows_what_it_has_healed()
    {
        using var test = new TestBattle(TestBattle.EmptyField);
        test.Hero.SetData(ActorAttribute.AllRecoverUp, AttriOriginType.Type.Equip, 0.15f);
        test.Hero.SetHp(100);

        test.Hero.RecoveryHp(200);

        // The 15% bonus makes 200 into 230, so health goes from 100 to 330 and the number shows
        // the raised amount.
        Assert.Equal((330, "+230"), (test.Hero.Hp, test.Stage.Find<DamageText>()!.dmgText.Text));
    }

    [Fact]
    public void Many_small_heals_count_up_in_one_number_and_a_full_hero_is_told_of_none()
    {
        using var test = new TestBattle(TestBattle.EmptyField);
        test.Hero.SetHp(test.Hero.MaxHp - 50);

        for (var i = 0; i < 20; i++)
            test.Hero.RecoveryHp(3);
        // Twenty heals of 3 offer 60, but only 50 were missing. The one number adds up what was
        // really healed.
        Assert.Equal((1, "+50"), (test.Battle.damageTextGenerate.UseCount, test.Stage.Find<DamageText>()!.dmgText.Text));

        // Lets the first number disappear, so that the count of 0 below speaks only of the heal on
        // a full hero.
        test.Run(seconds: 1);
        test.Hero.RecoveryHp(3);
        Assert.Equal(0, test.Battle.damageTextGenerate.UseCount);
    }

    [Fact]
    public void No_number_begins_where_an_earlier_one_has_risen_to()
    {
        using var test = new TestBattle(TestBattle.EmptyField);
        test.Battle.PopText(PopTextType.NormalDmg, 14, Vector2.Zero, multiple: 1, throttle: false);
        test.Run(seconds: 0.3f);
        // Asked for above the first number's start, where that one has been rising for 0.3 s. The
        // distance is taken between present positions, not starting points.
        test.Battle.PopText(PopTextType.NormalDmg, 80, new Vector2(0.2f, 0.8f), multiple: 1, throttle: false);

        var seen = new List<DamageText>();
        test.Stage.FindAll(seen);
        Assert.True(Vector2.Distance(seen[0].TF.Position, seen[1].TF.Position) > 0.7f);
    }

    [Fact]
    public void A_number_makes_way_for_the_hero()
    {
        using var test = new TestBattle(TestBattle.EmptyField);
        test.Battle.PopText(PopTextType.NormalDmg, 14, test.Hero.WPosition + new Vector2(2, 0), multiple: 1, throttle: false);
        var number = test.Stage.Find<DamageText>()!;
        test.Run(seconds: 0.05f);
        Assert.True(number.Object.Active);

        // Brings the hero from 2 units to half a unit from where the number began, which must hide
        // it.
        test.Hero.WPosition += new Vector2(1.5f, 0);
        test.Run(seconds: 0.05f);
        Assert.False(number.Object.Active);
    }

    /// <summary>
    /// Takes the sprites below the world object whose picture lies under "grounds/" and builds an
    /// area of the picture's size around each position.
    /// </summary>
    private static List<Area> Grounds(Stage stage)
    {
        var sprites = new List<Sprite>();
        stage.FindByTag(Const.WorldTag)!.GetAllBelow(sprites);
        return [.. sprites.Where(static sprite => sprite.Picture!.Name.StartsWith("grounds/"))
            .Select(static sprite => Area.Around(sprite.Transform.Position, sprite.Picture!.Size))];
    }
}
