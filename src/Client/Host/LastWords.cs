using System.ComponentModel;
using System.Diagnostics;
using System.Runtime.InteropServices;
using Gloamfield.Engine.Graphics;
using Gloamfield.Shared;
using Microsoft.Win32.SafeHandles;

namespace Gloamfield.Client.Host;

/// <summary>What the player is told when the game can't go on, and can't show it in its own window.</summary>
public sealed class LastWords
{
    /// <summary>Followed by a sentence, it shows that and nothing else.</summary>
    public const string NoteOption = "--note";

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

    /// <summary>What the process does that was started with <see cref="NoteOption"/>.</summary>
    public static int ShowNote(string sentence)
    {
        try
        {
            NoteWindow.Show("Gloamfield", sentence, FindFont());
            return 0;
        }
        catch (NoScreenException)
        {
            return Refused;
        }
    }

    /// <summary>None where the content is missing, which may be the very thing to tell.</summary>
    private static string? FindFont()
    {
        try
        {
            var font = Path.Combine(ContentFolder.Find(), "Fonts", "Baloo2-Bold.ttf");
            return File.Exists(font) ? font : null;
        }
        catch (DirectoryNotFoundException)
        {
            return null;
        }
    }

    private static void Say(string sentence)
    {
        Console.Error.WriteLine(sentence);
        if (IsHeard())
            return;
        if (OperatingSystem.IsWindows())
            _ = MessageBoxW(0, sentence, "Gloamfield", ErrorSign);
        else
            OpenNote(sentence);
    }

    /// <summary>Whether a terminal or another program gets what is written. Where the game was started by a click nobody does.</summary>
    private static bool IsHeard()
    {
        if (OperatingSystem.IsWindows())
            return Console.OpenStandardError() != Stream.Null;
        if (!Console.IsErrorRedirected)
            return true;
        if (OperatingSystem.IsLinux())
            return new FileInfo("/proc/self/fd/2").LinkTarget?.StartsWith("pipe:") == true;
        using var errors = new FileStream(new SafeFileHandle(2, ownsHandle: false), FileAccess.Write);
        return !errors.CanSeek;
    }

    /// <summary>In a process of its own: this one is about to end, and may have a window that doesn't answer any more.</summary>
    private static void OpenNote(string sentence)
    {
        var program = Environment.ProcessPath!;
        var isHosted = Path.GetFileName(program) == "dotnet";
        string[] arguments = isHosted ? [Environment.GetCommandLineArgs()[0], NoteOption, sentence] : [NoteOption, sentence];
        try
        {
            var start = new ProcessStartInfo(program, arguments)
            {
                RedirectStandardInput = true, RedirectStandardOutput = true, RedirectStandardError = true,
            };
            Process.Start(start)?.Dispose();
        }
        catch (Win32Exception)
        {
            // The sentence is in the log.
        }
    }

    [DllImport("user32", CharSet = CharSet.Unicode)]
    private static extern int MessageBoxW(nint owner, string text, string title, uint kind);
}
