/*
 * Opens a client for tests and drives its screens with simulated mouse, keys and gamepad. The
 * public constructor loads the tables and then the texts; a derived class that hands its own
 * client to the protected constructor gets neither and has to load what it needs. A gesture
 * changes the input state and then steps the stage, so the game has seen it before the next one.
 * These steps go through the virtual Step, so an override changes the pace of the gestures too.
 */
using Gloamfield.Engine;
using Gloamfield.Engine.Graphics;
using Gloamfield.Engine.Input;

namespace Gloamfield.Client.Tests.Ui;

/// <summary>The client with its tables and texts, ready to open screens, and a hand that touches them.</summary>
internal class TestScreens : IDisposable
{
    public TestScreens(Language language = Language.English)
        : this(new TestClient())
    {
        GameStage.LoadTables(Stage);
        Speak(language);
    }

    protected TestScreens(TestClient client) => Client = client;

    public Stage Stage => Client.Stage;

    public List<string> Errors => Client.Errors;

    protected TestClient Client { get; set; }

    public void Speak(Language language)
    {
        ClientEntry.Localization.Language = language;
        // Cleared first, so that no text of the language spoken before stays behind.
        ClientEntry.Localization.RemoveAllRawStrings();
        CsvLocalizationHelper.ParseData(ClientEntry.Localization, Read(language), Stage.Log);
        CsvLocalizationHelper.FillGaps(ClientEntry.Localization, Read(Language.English), Stage.Log);

        string Read(Language spoken) => File.ReadAllText(Stage.Content.PathOf(Definition.DataIndexPath.Dictionary(spoken), ""));
    }

    /// <summary>Puts something behind the screens, as there is in the game.</summary>
    public void ShowEvening()
    {
        new SceneObject(Stage, "Camera").Add(new Camera());
        Stage.Content.Template(Const.Path.ArtScene.SceneMain).Create(Stage);
    }

    /// <summary>The open screen of a class.</summary>
    public T Get<T>() where T : LogicUIBase => Find<T>() ?? throw new InvalidOperationException($"{typeof(T).Name} is not open");

    /// <summary>
    /// The class name stands twice in the path, as in "UIMessageBox/UIMessageBox" below the root. A
    /// screen of another class under that path also gives null.
    /// </summary>
    public T? Find<T>() where T : LogicUIBase => Utils.UI.FindUI($"{Const.Path.UIRoot}{typeof(T).Name}/{typeof(T).Name}") as T;

    public void Press(Vector2 place)
    {
        Stage.Input.Mouse.MoveTo(place);
        Stage.Input.Mouse.Press();
        Step();
    }

    public void MoveTo(Vector2 place)
    {
        Stage.Input.Mouse.MoveTo(place);
        Step();
    }

    public void Release()
    {
        Stage.Input.Mouse.Release();
        Step();
    }

    public void Click(Vector2 place)
    {
        Press(place);
        Release();
    }

    /// <summary>The game waits for the server, and covers the screen meanwhile.</summary>
    public virtual bool IsHeldUp => false;

    public virtual void Click(Touchable button) => Click(button.Rect.WorldArea.Center);

    /// <summary>
    /// Unlike in Click, press and release both happen before the first step, so the game meets them
    /// together.
    /// </summary>
    public void Strike(Key key)
    {
        Stage.Input.Press(key);
        Stage.Input.Release(key);
        Step();
        Step();
    }

    public void Strike(GamepadButton button)
    {
        Stage.Input.Gamepad.Press(button);
        Stage.Input.Gamepad.Release(button);
        Step();
        Step();
    }

    public void Run(float seconds)
    {
        // Rounded rather than cut, because a quotient such as 29.999998 would otherwise lose a
        // step. Zero or less runs none.
        for (var steps = (int)MathF.Round(seconds / Engine.Time.Clock.Step); steps > 0; steps--)
            Step();
    }

    public virtual void Step() => Stage.Step();

    public virtual void Dispose() => Client.Dispose();
}
