/*
 * Checks the loading view, whose road shows a hero running towards a boss through the place of the
 * level. One group of tests resets the view for levels or from the saved setting and examines the
 * state of its objects. The others need a hidden window, because they work on rendered pictures:
 * one compares pixels to find heroes or weapons that cover a boss's face, one saves pictures to
 * look at. The view is a shared instance, so each test resets it before reading it.
 */
using Gloamfield.Client.Screens.Hub;
using Gloamfield.Client.Tests.Ui;
using Gloamfield.Engine;
using Gloamfield.Engine.Graphics;

namespace Gloamfield.Client.Tests.Hub;

public sealed class LoadingRoadTests
{
    /// <summary>A level of each place, and one of each boss.</summary>
    private static readonly int[] Levels = [1, 3, 5, 6, 7, 8, 9, 10, 1001, 2001, 2002, 2003, 2004, 5001];

    /// <summary>
    /// Equipment without a SlotSkin is left out, and grips that occur more than once are kept only
    /// once; the list is built anew on each access.
    /// </summary>
    private static List<Grip> Grips =>
        [.. Utils.Table.LoadAll<DREquipment>().Where(static row => row.SlotSkin != "").Select(Grip.Of).Distinct()];

    [Fact]
    public void Every_way_has_its_pictures_and_room_for_its_words()
    {
        using var screens = new TestScreens();
        // Complaints are gathered over all languages and levels and asserted at the end, so that
        // one run names every fault and not just the first.
        var complaints = new List<string>();
        foreach (var language in ScreenTests.Languages)
        {
            screens.Speak(language);
            foreach (var level in Utils.Table.LoadAll<DRLevel>())
            {
                ProcedureLoadingView.Instance.Reset(level);
                screens.Stage.Step();
                var found = ScreenCheck.Complaints(ProcedureLoadingView.Instance).ToList();
                // A missing picture counts too, since its null name differs from any path.
                if (ProcedureLoadingView.Instance.road.dusk.Picture?.Name != $"backdrops/{LevelIsland.PlaceOf(level)}/dusk")
                    found.Add("shows another place: LoadingRoad has no light for this one");
                if (ProcedureLoadingView.Instance.road.crowd.Any(static monster => !monster.Object.Active))
                    found.Add("has a gap among its monsters");
                complaints.AddRange(found.Select(complaint => $"{level.Id}, {language}: {complaint}"));
            }
        }

        Assert.True(complaints.Count == 0, string.Join('\n', complaints));
        Assert.Empty(screens.Errors);
    }

    /// <summary>Nothing is known of the player then.</summary>
    [Theory]
    [InlineData(null, "backdrops/mill/dusk")]
    [InlineData("mill bosses/robot pip", "backdrops/field/dusk")] // as an earlier version wrote it
    [InlineData("moon bosses/robot Pip jgz jgz jgz ", "backdrops/field/dusk")] // as a later one may
    public void The_next_start_begins_with_the_last_way(string? saved, string dusk)
    {
        using var screens = new TestScreens();
        var road = ProcedureLoadingView.Instance.road;
        // Showing level 9 stores its way in the setting. With null nothing replaces it, and the
        // reset without a level finds the mill again. The other rows overwrite it with text that
        // is not accepted, even where it names the mill, and the field appears instead.
        ProcedureLoadingView.Instance.Reset(Utils.Table.Load<DRLevel>(9));
        if (saved != null)
            Utils.Setting.SetString(Const.LocalSettingKey.NextFight, saved);

        ProcedureLoadingView.Instance.Reset();
        screens.Run(seconds: 0.1f);

        Assert.Equal(dusk, road.dusk.Picture!.Name);
        Assert.True(road is { HasHero: true, hero.Hero.Object.Active: true, logo.Active: true, title.Active: false });
        Assert.All(road.crowd, static monster => Assert.True(monster.Object.Active));
        Assert.Empty(screens.Errors);
    }

    [Fact]
    [Trait("Category", "Window")]
    public void Neither_a_hero_nor_his_weapon_hides_the_face_of_a_boss()
    {
        const int width = 360, height = 640, steps = 30; // he runs two paces in them
        using var window = new GameWindow("Test", Color.Black, isHidden: true);
        using var screens = new TestScreens();
        var road = ProcedureLoadingView.Instance.road;

        var runners = new List<(string Name, bool[] Pixels)>();
        ProcedureLoadingView.Instance.Reset(Utils.Table.Load<DRLevel>(1));
        foreach (var model in Utils.Table.LoadAll<DRRole>().Select(static hero => hero.Model))
        {
            foreach (var grip in Grips)
            {
                road.hero.ShowHero(model, grip);
                var pixels = new bool[width * height];
                // Thirty steps in strides of 3 give ten captures, which are joined in one mask of
                // all that the runner covers on his way.
                for (var i = 0; i < steps; i += 3)
                {
                    screens.Run(seconds: 3 / 60f);
                    AddWhatShows(road.hero.Object, pixels);
                }

                runners.Add(($"{model} with {grip.Skin}", pixels));
            }
        }

        var hidden = new List<string>();
        // Levels that share both place and icon look alike here, so one of them is enough.
        foreach (var level in Utils.Table.LoadAll<DRLevel>().DistinctBy(static level => (LevelIsland.PlaceOf(level), level.Icon)))
        {
            ProcedureLoadingView.Instance.Reset(level);
            // The hero is hidden so that he cannot cover part of the face while it is captured.
            road.hero.Object.Active = false;
            screens.Stage.Step();
            var face = new bool[width * height];
            AddWhatShows(road.glare.Object, face);
            // An empty mask could never be covered and would let the test pass without proving
            // anything; it would also make the division below fail.
            Assert.Contains(true, face);
            foreach (var (name, pixels) in runners)
            {
                // Pairs the masks pixel by pixel and counts where both are set. If 30 of 200 face
                // pixels are covered, the message says 100 * 30 / 200 = 15 %. The division drops
                // fractions, so a tiny overlap reads as 0 % but is still reported.
                var covered = face.Zip(pixels, static (face, runner) => face && runner).Count(static both => both);
                if (covered > 0)
                    hidden.Add($"{name} hides {100 * covered / face.Count(static pixel => pixel)} % of {level.Icon} at {level.Id}");
            }
        }

        Assert.True(hidden.Count == 0, string.Join('\n', hidden));

        // Finds the pixels of a thing by capturing the stage with and without it. Time does not
        // advance between the two captures, so only the thing itself can make a difference. It is
        // left active at the end, whatever it was before.
        void AddWhatShows(SceneObject thing, bool[] pixels)
        {
            thing.Active = true;
            var with = window.Capture(screens.Stage, width, height);
            thing.Active = false;
            var without = window.Capture(screens.Stage, width, height);
            thing.Active = true;
            // A pixel takes four bytes, of which the first three are compared; pixel 2, for
            // example, uses bytes 8 to 10. The |= keeps what earlier captures have set.
            for (var i = 0; i < pixels.Length; i++)
                pixels[i] |= !with.AsSpan(i * 4, 3).SequenceEqual(without.AsSpan(i * 4, 3));
        }
    }

    /// <summary>Leaves pictures in artifacts/screens, for the eye.</summary>
    [Fact]
    [Trait("Category", "Window")]
    public void Every_way_can_be_seen()
    {
        using var window = new GameWindow("Test", Color.Black, isHidden: true);
        using var screens = new TestScreens();
        var heroes = Utils.Table.LoadAll<DRRole>().Select(static hero => hero.Model).ToList();
        // The position picks hero and grip by remainder, so both lists start over when they are
        // shorter than the list of levels.
        foreach (var (i, level) in Levels.Select(Utils.Table.Load<DRLevel>).Index())
        {
            ProcedureLoadingView.Instance.Reset(level);
            ProcedureLoadingView.Instance.road.hero.ShowHero(heroes[i % heroes.Count], Grips[i % Grips.Count]);
            ProcedureLoadingView.Instance.SetProgress(60);
            screens.Run(seconds: 0.7f);
            window.SavePicture(screens.Stage, Path.Combine(Repository.Root, "artifacts", "screens", "ways", $"{level!.Id}.png"), 720, 1280);
        }
    }
}
