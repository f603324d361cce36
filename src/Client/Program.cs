using System.Runtime;
using Gloamfield.Client;
using Gloamfield.Client.Host;
using Gloamfield.Engine.Templates;

// Gloamfield starts here: the options are read, the window opens, and the first procedure takes over.

if (args is ["--help"])
{
    Console.WriteLine(GameProgram.Usage);
    return 0;
}

if (args is [LastWords.NoteOption, var sentence])
    return LastWords.ShowNote(sentence);

var lastWords = new LastWords();
AppDomain.CurrentDomain.UnhandledException += (_, crash) => lastWords.Crash((Exception)crash.ExceptionObject);

DataFolder data;
GameProgram game;
try
{
    var options = new LaunchOptions(Path.Combine(AppContext.BaseDirectory, "settings.json"), args);
    data = new DataFolder(options.Take("data"));
    // Other cores compile ahead what the last start needed: a third less work for the thread that the player waits for.
    ProfileOptimization.SetProfileRoot(data.FullName);
    ProfileOptimization.StartProfile("start.profile");
    lastWords.Log = new LogFile(data.FullName);
    lastWords.Log.CopyTerminal();
    game = new GameProgram(options, data.FullName);
}
catch (Exception fault) when (
    fault is FormatException or InvalidOperationException
        or IOException or UnauthorizedAccessException or ContentException)
{
    return lastWords.CannotStart(fault);
}

using (data)
using (game)
    return game.Run();
