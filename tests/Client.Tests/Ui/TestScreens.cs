using System.Numerics;
using Gloamfield.Client.Framework;
using Gloamfield.Client.Ui;
using Gloamfield.Client.Util;
using Gloamfield.Engine;
using Gloamfield.Engine.Graphics;
using Gloamfield.Engine.Input;
using Gloamfield.Engine.Scenes;
using Gloamfield.Shared.Tables;

namespace Gloamfield.Client.Tests.Ui;

/// <summary>The client with its tables and texts, ready to open screens, and a hand that touches them.</summary>
internal sealed class TestScreens : IDisposable
{
    private readonly TestClient _client = new();

    public TestScreens(Language language = Language.English)
    {
        ProcedureLoadingView.Instance.HideLoadingUI();
        foreach (var name in DataTableStore.StartupTables)
            ClientEntry.DataTable.Create(name)!.Fill(File.ReadAllText(Stage.Content.PathOf($"Index/Tables/{name}", ".txt")));
        ClientEntry.DataTableLoaded();
        Speak(language);
    }

    public Stage Stage => _client.Stage;

    public List<string> Errors => _client.Errors;

    public void Speak(Language language)
    {
        ClientEntry.Localization.Language = language;
        ClientEntry.Localization.RemoveAllRawStrings();
        CsvLocalizationHelper.ParseData(
            ClientEntry.Localization, File.ReadAllText(Stage.Content.PathOf(Definition.DataIndexPath.RuntimeLocalization(), "")), Stage.Log);
    }

    /// <summary>Puts something behind the screens, as there is in the game.</summary>
    public void ShowEvening()
    {
        new SceneObject(Stage, "Camera").Add(new Camera());
        Stage.Content.Template(Const.Path.ArtScene.SceneMain).Create(Stage);
    }

    /// <summary>The open screen of a class.</summary>
    public T Get<T>() where T : LogicUIBase =>
        Utils.UI.FindUI($"{Const.Path.UIRoot}{typeof(T).Name}/{typeof(T).Name}") as T
        ?? throw new InvalidOperationException($"{typeof(T).Name} is not open");

    public void Press(Vector2 place)
    {
        Stage.Input.Mouse.MoveTo(place);
        Stage.Input.Mouse.Press();
        Stage.Step();
    }

    public void MoveTo(Vector2 place)
    {
        Stage.Input.Mouse.MoveTo(place);
        Stage.Step();
    }

    public void Release()
    {
        Stage.Input.Mouse.Release();
        Stage.Step();
    }

    public void Click(Vector2 place)
    {
        Press(place);
        Release();
    }

    public void Click(UILogicButton button) => Click(button.Rect.WorldArea.Center);

    public void Strike(Key key)
    {
        Stage.Input.Press(key);
        Stage.Input.Release(key);
        Stage.Step();
        Stage.Step();
    }

    public void Dispose() => _client.Dispose();
}
