using Gloamfield.Engine.Text;

namespace Gloamfield.Engine.Tests.Text;

/// <summary>A stage with the game's own fonts, and texts that it lays out.</summary>
internal sealed class TextBench : IDisposable
{
    private readonly TestStage _test = new();

    public TextBench(string language = "en")
    {
        Directory.CreateSymbolicLink(Path.Combine(_test.Stage.Content.Folder, "Fonts"), Path.Combine(Repository, "content", "Fonts"));
        Texts.Language = language;
    }

    public static string Repository { get; } = FindRepository();

    public TextService Texts => _test.Stage.Texts;

    public TextLayout Lay(string text, TextStyle style, float width = 0, float height = 0) =>
        new(Texts) { Text = text, Style = style, Box = Area.Around(default, new(width, height)) };

    public void Dispose() => _test.Dispose();

    private static string FindRepository()
    {
        var folder = AppContext.BaseDirectory;
        while (!File.Exists(Path.Combine(folder, "Gloamfield.slnx")))
            folder = Path.GetDirectoryName(folder) ?? throw new DirectoryNotFoundException("the tests run outside the repository");
        return folder;
    }
}
