using Gloamfield.Client.Screens.Hub;
using Gloamfield.Client.Tests.Ui;
using Gloamfield.Engine;
using Gloamfield.Engine.Graphics;

namespace Gloamfield.Client.Tests.Hub;

public sealed class LoadingRoadTests
{
    /// <summary>A level of each place, and one of each boss.</summary>
    private static readonly int[] Levels = [1, 3, 5, 6, 7, 8, 9, 10, 1001, 2001, 2002, 2003, 2004, 5001];

    [Fact]
    public void Every_way_has_its_pictures_and_room_for_its_words()
    {
        using var screens = new TestScreens();
        var complaints = new List<string>();
        foreach (var language in ScreenTests.Languages)
        {
            screens.Speak(language);
            foreach (var level in Utils.Table.LoadAll<DRLevel>())
            {
                ProcedureLoadingView.Instance.Reset(level);
                screens.Stage.Step();
                var found = ScreenCheck.Complaints(ProcedureLoadingView.Instance).ToList();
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

    /// <summary>Leaves pictures in artifacts/screens, for the eye.</summary>
    [Fact]
    [Trait("Category", "Window")]
    public void Every_way_can_be_seen()
    {
        using var window = new GameWindow("Test", Color.Black, isHidden: true);
        using var screens = new TestScreens();
        foreach (var level in Levels.Select(Utils.Table.Load<DRLevel>))
        {
            ProcedureLoadingView.Instance.Reset(level);
            ProcedureLoadingView.Instance.SetProgress(60);
            screens.Run(seconds: 0.7f);
            window.SavePicture(screens.Stage, Path.Combine(Repository.Root, "artifacts", "screens", "ways", $"{level!.Id}.png"), 720, 1280);
        }
    }
}
