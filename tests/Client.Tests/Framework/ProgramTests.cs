/*
 * Starts the built client with dotnet as a child process and judges it by its exit code, its lines
 * on the error stream and its log. The tests go through Run, which gives the child a data folder
 * inside a temporary folder of the test. Code 1 is expected where the start is refused with a
 * reason, and 2 after a crash. Asking for a single line makes sure that no stack is printed.
 */
using System.Diagnostics;
using Gloamfield.Client.Host;

namespace Gloamfield.Client.Tests.Framework;

/// <summary>The game as a process of its own, where it can't run: it ends with a sentence, never with a stack.</summary>
public sealed class ProgramTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("gloamfield-test-").FullName;

    private string Data => Path.Combine(_folder, "data");

    [Theory]
    [InlineData("", "DISPLAY is not set")]
    [InlineData(":64000", "nobody answers at DISPLAY=:64000")]
    public void Without_a_screen_it_says_so(string display, string reason)
    {
        if (!OperatingSystem.IsLinux())
            return;

        // The folder of the tests holds the client's program too, so it can be started from there.
        var (code, said) = Run(AppContext.BaseDirectory, display);

        Assert.Equal(1, code);
        Assert.Contains(reason, Assert.Single(said));
        Assert.Contains(reason, File.ReadAllText(Path.Combine(Data, "log.txt")));
    }

    [Theory]
    [InlineData(null, "no content folder")]
    [InlineData("Pictures", "Pictures")]
    [InlineData("Fonts", "Fonts")]
    public void Without_its_content_it_names_what_is_missing(string? missing, string named)
    {
        // A null leaves the copy without a content folder at all; a name leaves out just that part
        // and links the others.
        var program = CopyProgram();
        if (missing != null)
        {
            var content = Directory.CreateDirectory(Path.Combine(program, "content")).FullName;
            var parts = new DirectoryInfo(Path.Combine(Repository.Root, "content")).GetDirectories();
            foreach (var part in parts.Where(part => part.Name != missing))
                Directory.CreateSymbolicLink(Path.Combine(content, part.Name), part.FullName);
        }

        var (code, said) = Run(program, display: "");

        Assert.Equal(1, code);
        Assert.Contains(named, Assert.Single(said));
    }

    [Fact]
    public void A_second_game_keeps_out_of_the_folder_until_the_first_has_ended()
    {
        // The test itself plays the first game by holding the folder while the child starts.
        using (new DataFolder(Data))
        {
            Assert.Contains("running already", Assert.Single(Run(AppContext.BaseDirectory, display: "").Said));
            Assert.False(File.Exists(Path.Combine(Data, "log.txt"))); // the log is the first game's
        }

        // Taking the folder again has to work once the first holder has let go.
        new DataFolder(Data).Dispose();
    }

    [Fact]
    public void A_folder_that_takes_nothing_is_named_with_what_to_do()
    {
        if (!OperatingSystem.IsLinux())
            return;

        // Run has already passed a --data of its own; the later one counts. No folder can be made
        // in /proc.
        var sentence = Assert.Single(Run(AppContext.BaseDirectory, display: "", "--data", "/proc/gloamfield").Said);

        Assert.Contains("/proc/gloamfield", sentence);
        Assert.Contains("--data FOLDER", sentence);
    }

    [Fact]
    public void A_template_that_can_not_be_shown_is_named_with_the_reason()
    {
        var (code, said) = Run(AppContext.BaseDirectory, display: "", "--shot", Path.Combine(_folder, "a.png"), "--show", "No/Such");

        Assert.Equal(1, code);
        Assert.EndsWith("No/Such.xml: there is no such file", Assert.Single(said));
    }

    [Fact]
    [Trait("Category", "Window")]
    public void A_crash_ends_in_a_sentence_and_its_stack_is_in_the_log()
    {
        var log = Path.Combine(Data, "log.txt");
        // A path below log.txt, which is a file, can't be written, so taking the picture has to
        // fail.
        var picture = Path.Combine(log, "below-a-file.png");

        var (code, said) = Run(AppContext.BaseDirectory, display: null, "--Standalone", "--shot", picture);

        Assert.Equal(2, code);
        Assert.EndsWith(log, Assert.Single(said));
        Assert.Contains("GameProgram.Run", File.ReadAllText(log));
    }

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    /// <summary>Away from the repository, whose content it would find.</summary>
    private string CopyProgram()
    {
        var copy = Directory.CreateDirectory(Path.Combine(_folder, "game")).FullName;
        foreach (var file in new DirectoryInfo(AppContext.BaseDirectory).GetFiles("Gloamfield.*"))
            file.CopyTo(Path.Combine(copy, file.Name));
        return copy;
    }

    /// <param name="display">The tests' own unless given.</param>
    private (int Code, string[] Said) Run(string program, string? display, params string[] options)
    {
        string[] arguments = [Path.Combine(program, "Gloamfield.Client.dll"), "--data", Data, .. options];
        var start = new ProcessStartInfo("dotnet", arguments) { RedirectStandardError = true };
        // An empty text is passed on as an empty DISPLAY, while null keeps the one inherited from
        // the tests.
        if (display != null)
            start.Environment["DISPLAY"] = display;
        using var game = Process.Start(start)!;
        // Read to the end before waiting: a child that fills the pipe would otherwise stand still,
        // and WaitForExit with it.
        var said = game.StandardError.ReadToEnd().Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
        game.WaitForExit();
        return (game.ExitCode, said);
    }
}
