using Gloamfield.Engine;

namespace Gloamfield.Client.Tests;

internal static class TestLog
{
    /// <summary>A log that notes what fails a test: every error, and a missing picture, which the game only warns of.</summary>
    public static Log Into(List<string> errors)
    {
        var log = new Log();
        log.Written += (level, text, cause) =>
        {
            if (level == LogLevel.Error || text.StartsWith("There is no picture", StringComparison.Ordinal))
                errors.Add(cause == null ? text : $"{text}: {cause}");
        };
        return log;
    }
}
