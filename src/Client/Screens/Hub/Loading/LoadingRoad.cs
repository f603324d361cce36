using Gloamfield.Engine;
using static Gloamfield.Shared.Tables.TableDefine.Level;

namespace Gloamfield.Client.Screens.Hub;

/// <summary>
/// What is seen while a scene loads: the hero runs to the place of the next fight, where its boss waits before the moon. The loading
/// never waits for it.
/// </summary>
public sealed class LoadingRoad : UiPart
{
    private const float LandSpeed = 27; // canvas units a second
    private const float TuftSpeed = 173;
    private const float HopSeconds = 0.4f; // from one monster to the next
    private const float HopHeight = 26;
    private const float FadeSeconds = 0.25f;
    private const float FlareSeconds = 0.15f;
    private const float FlareScale = 1.3f;
    private const float TuftTrack = 800; // canvas units, after which a tuft comes again

    /// <summary>The boss's shadow, and the light along its edge.</summary>
    private static readonly Dictionary<string, (Color Shade, Color Rim)> Lights = new()
    {
        ["field"] = (Color.Parse("#4A2870"), Color.Parse("#FFA45E")),
        ["hollow"] = (Color.Parse("#4A2068"), Color.Parse("#FF8A4A")),
        ["orchard"] = (Color.Parse("#2B2267"), Color.Parse("#A8A0F0")),
        ["brook"] = (Color.Parse("#3A3387"), Color.Parse("#FFD8E4")),
        ["mill"] = (Color.Parse("#56286E"), Color.Parse("#FFA45E")),
        ["island"] = (Color.Parse("#4A2B8A"), Color.Parse("#FFA878")),
    };

    /// <summary>All but the bar; it fades in from the night when its pictures had to be read first.</summary>
    public FadeGroup view = null!;

    public SceneObject night = null!;

    public Image dusk = null!;
    public UiRect ground = null!;
    public Image land = null!;
    public Image crest = null!;

    // The boss: light along his edge, his shadow and his eyes

    public Image rim = null!;
    public Image shade = null!;
    public Image glare = null!;

    public List<UiRect> tufts = null!;

    /// <summary>Who runs there.</summary>
    public SceneObject runners = null!;

    public Figure hero = null!;
    public Image pet = null!;
    public List<UiRect> crowd = null!;

    public SceneObject title = null!;
    public Label levelLabel = null!;
    public Label placeLabel = null!;
    public SceneObject logo = null!;

    // On the bar

    public Image face = null!;
    public Image master = null!;

    private Task _reading = Task.CompletedTask;
    private Way _way = Way.First;
    private float _time;

    /// <summary>The middle of the hero on the canvas.</summary>
    public Vector2 Middle => hero.Rect.WorldArea.Center;

    /// <summary>Whether there is a hero to look at.</summary>
    public bool HasHero => runners.Active;

    /// <summary>What the first picture of the game needs.</summary>
    public static string[] FirstPictures(SettingStore settings)
    {
        var way = Way.Last(settings);
        return
        [
            .. PicturesOf(way.Place, way.Boss), "effects/", $"heroes/{way.Hero.ToLowerInvariant()}/large/", "monsters/large/",
            "backdrops/tuft", "backgrounds/logo", "ui/bar-fill",
        ];
    }

    /// <summary>Reads what is seen on the way to a fight that the player may choose next: else the way would begin in the dark.</summary>
    public static void Expect(DRLevel fight) =>
        ClientEntry.Stage!.Pictures.ReadAhead(PicturesOf(LevelIsland.PlaceOf(fight), fight.Icon));

    /// <param name="fight">None at the start of the game, which shows the last way again.</param>
    public void Show(DRLevel? fight)
    {
        runners.Active = false; // the hero dresses once he is seen: should he fail to, the load still goes on
        var way = fight == null ? Way.Last(ClientEntry.Setting) : Way.To(fight);
        if (fight != null)
        {
            Name(fight);
            way.Remember();
        }

        if (!Lights.ContainsKey(way.Place))
            way = Way.First; // another version of the game knew that place
        title.Active = fight != null;
        logo.Active = fight == null;
        ShowPlace(way);
        ShowRunners(way);
        view.Alpha = fight == null || _reading.IsCompleted ? 1 : 0; // the first ones are worth a moment
    }

    /// <summary>Reads the ground of the fight to which the way leads, so that it is there when the view opens.</summary>
    public void ReadGround() => Stage.Pictures.ReadAhead(GroundOf(_way.Place));

    /// <summary>Gives the room back that other places take up on the graphics card, once nothing of them is seen any more.</summary>
    public void LeaveOtherPlaces()
    {
        Stage.Pictures.Release("backdrops/", Backdrop.PicturesOf(_way.Place));
        Stage.Pictures.Release("grounds/", GroundOf(_way.Place));
        Stage.Pictures.Release("loading/", ShadeOf(_way.Boss), GlareOf(_way.Boss));
    }

    /// <summary>Everything is there: the boss's eyes flare.</summary>
    public void Arrive() => Stage.Tweens.Scale(glare.Transform, FlareScale, FlareSeconds).InRealTime().OwnedBy(glare);

    protected override void OnUpdated(float seconds)
    {
        var passed = Stage.Clock.RealDelta;
        _time += passed;
        if (view.Alpha < 1 && _reading.IsCompleted)
            view.Alpha = MathF.Min(1, view.Alpha + passed / FadeSeconds);
        night.Active = view.Alpha < 1;

        var room = (ground.Width - Rect.Width) / 2; // that the land has beside the screen
        ground.Offset = ground.Offset with { X = MathF.Max(room - LandSpeed * _time, -room) };
        foreach (var tuft in tufts)
            tuft.Offset -= new Vector2(tuft.Offset.X < -TuftTrack / 2 ? -TuftTrack : TuftSpeed * passed, 0);
        for (var i = 0; i < crowd.Count; i++)
        {
            var hop = (_time / HopSeconds + crowd.Count - i) % crowd.Count;
            crowd[i].Offset = new Vector2(0, hop < 1 ? HopHeight * MathF.Sin(hop * MathF.PI) : 0);
        }
    }

    private static string[] PicturesOf(string place, string boss) =>
        [$"backdrops/{place}/dusk", $"backdrops/{place}/land", $"backdrops/{place}/crest", ShadeOf(boss), GlareOf(boss)];

    private static string GroundOf(string place) => $"grounds/{place}";

    private static string ShadeOf(string boss) => $"loading/shade/{Path.GetFileName(boss)}";

    private static string GlareOf(string boss) => $"loading/glare/{Path.GetFileName(boss)}";

    private void Name(DRLevel fight)
    {
        levelLabel.Text = fight.Type == (int)LevelType.Normal
            ? Utils.Text.GetLanguageText("MissionBox_Item_Mission", fight.Id)
            : Utils.Text.GetLanguageText(fight.Type == (int)LevelType.Challenge ? "FunctionName_Trials" : "Entry_DailyLevels");
        placeLabel.SetText(fight.Name);
    }

    private void ShowPlace(Way way)
    {
        var pictures = Stage.Pictures;
        _reading = pictures.ReadAhead(PicturesOf(way.Place, way.Boss));
        if (!Object.Active || way.Place != _way.Place) // else he runs on
            _time = 0;
        _way = way;
        dusk.Picture = pictures.Find($"backdrops/{way.Place}/dusk");
        land.Picture = pictures.Find($"backdrops/{way.Place}/land");
        crest.Picture = pictures.Find($"backdrops/{way.Place}/crest");
        rim.Picture = shade.Picture = pictures.Find(ShadeOf(way.Boss));
        glare.Picture = pictures.Find(GlareOf(way.Boss));
        master.Picture = pictures.Find(Figure.SmallBoss(way.Boss));
        (shade.Tint, rim.Tint) = Lights[way.Place];
        glare.Transform.LocalScale = Vector2.One;
    }

    private void ShowRunners(Way way)
    {
        face.Picture = Stage.Pictures.Find($"loading/{way.Hero.ToLowerInvariant()}");
        hero.ShowHero(way.Hero, way.Grip);
        pet.Picture = way.Pet == "" ? null : Stage.Pictures.Find(way.Pet);
        for (var i = 0; i < crowd.Count; i++)
        {
            crowd[i].Object.Active = way.Crowd.Length > 0;
            if (way.Crowd.Length > 0) // where only two kinds live, one of them runs twice
                crowd[i].Object.Find("walker/monster")!.Get<Image>()!.Picture = Stage.Pictures.Find(way.Crowd[i % way.Crowd.Length]);
        }

        runners.Active = true;
    }
}
