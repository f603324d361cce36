/*
 * Fills a settings panel with four languages and a thousand generated letters once it starts. The
 * list pairs each row it shows with a letter through LetterRow.Show. Saved stays empty until a
 * click on save writes the values of the inputs into it, where a test can read them.
 */
using Gloamfield.Engine.Scenes;
using Gloamfield.Engine.Ui;

namespace Gloamfield.Engine.Tests.Ui.Example;

public sealed record Letter(string Title, string Text, string Gift);

/// <summary>What a screen looks like in code: its parts are fields, found by their names in the template.</summary>
public sealed class SettingsPanel : Component
{
    public Slider volume = null!;
    public Toggle vibration = null!;
    public DropDown language = null!;
    public TextInput playerName = null!;
    public ListView letters = null!;
    public Button save = null!;

    public string Saved { get; private set; } = "";

    public List<Letter> Letters { get; } = [.. Enumerable.Range(1, 1000).Select(Write)];

    protected internal override void OnStarted()
    {
        language.Options = ["English", "Español", "Tiếng Việt", "简体中文"];
        language.Chosen = 0;
        letters.Show(Letters, (LetterRow row, Letter letter) => row.Show(letter));
        save.Clicked += () => Saved = $"{playerName.Value}, {volume.Value:0.0}, {vibration.IsOn}, {language.Chosen}";
    }

    /// <summary>
    /// The remainder picks the kind: 1 gives "Welcome 1", 2 the long title and 3 "Harvest 3", so
    /// short and long texts alternate down the list.
    /// </summary>
    private static Letter Write(int number) => (number % 3) switch
    {
        0 => new Letter($"Harvest {number}", "The field woke up at dusk, and nobody knows why. Take this along.", "items/potion"),
        1 => new Letter($"Welcome {number}", "A small gift.", "items/diamond"),
        _ => new Letter($"A long title that has to shrink {number}", "Thank you for playing.", "items/gold"),
    };
}
