namespace Gloamfield.Engine;

public enum LogLevel { Info, Warning, Error }

/// <summary>Where the engine and the game report what a developer should know. The host decides who listens.</summary>
public sealed class Log
{
    /// <summary>Every line as it is written, with the exception behind it if there is one.</summary>
    public event Action<LogLevel, string, Exception?>? Written;

    public void Info(string text) => Written?.Invoke(LogLevel.Info, text, null);

    public void Warning(string text) => Written?.Invoke(LogLevel.Warning, text, null);

    public void Error(string text, Exception? cause = null) => Written?.Invoke(LogLevel.Error, text, cause);

    /// <summary>Writes every line to the terminal.</summary>
    public void WriteToConsole() => Written += (level, text, cause) =>
    {
        var output = level == LogLevel.Info ? Console.Out : Console.Error;
        output.WriteLine(cause == null ? $"{level}: {text}" : $"{level}: {text}\n{cause}");
    };
}
