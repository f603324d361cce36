using Gloamfield.Client;
using Gloamfield.Client.Framework;

// Gloamfield starts here: the options are read, the window opens, and the first procedure takes over.

if (args is ["--help"])
{
    Console.WriteLine(GameProgram.Usage);
    return 0;
}

try
{
    var options = new LaunchOptions(Path.Combine(AppContext.BaseDirectory, "settings.json"), args);
    using var game = new GameProgram(options);
    return game.Run();
}
catch (Exception fault) when (fault is FormatException or InvalidOperationException or DirectoryNotFoundException)
{
    Console.Error.WriteLine($"Gloamfield can't start: {fault.Message}");
    return 1;
}
