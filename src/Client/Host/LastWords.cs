using System.Runtime.InteropServices;

namespace Gloamfield.Client.Host;

/// <summary>What the player is told when the game can't go on, and can't show it in its own window.</summary>
public sealed class LastWords
{
    private const int Refused = 1; // how the process ends
    private const int Crashed = 2;
    private const uint ErrorSign = 0x10;

    /// <summary>Gets the details, once there is one.</summary>
    public LogFile? Log { get; set; }

    public int CannotStart(Exception fault)
    {
        Log?.WriteLastWords(fault);
        Say($"Gloamfield can't start: {fault.Message}");
        return Refused;
    }

    /// <summary>Ends the process, from whichever thread.</summary>
    public void Crash(Exception fault)
    {
        Log?.WriteLastWords(fault);
        var details = Log == null ? $"This is what happened: {fault}" : $"What happened is written in {Log.FullName}";
        Say($"Gloamfield has stopped because of a fault of its own. Please start it again. {details}");
        Environment.Exit(Crashed);
    }

    private static void Say(string sentence)
    {
        Console.Error.WriteLine(sentence);
        if (OperatingSystem.IsWindows() && Console.OpenStandardError() == Stream.Null) // started by a click, without a terminal
            _ = MessageBoxW(0, sentence, "Gloamfield", ErrorSign);
    }

    [DllImport("user32", CharSet = CharSet.Unicode)]
    private static extern int MessageBoxW(nint owner, string text, string title, uint kind);
}
