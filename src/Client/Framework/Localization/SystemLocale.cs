/*
 * Asks the operating system which language the player uses, and gives the answer as raw text. Name
 * picks one path by platform: kernel32 on Windows, CoreFoundation on macOS, environment variables
 * elsewhere. LocalizationModule.FromLocale turns the text into a Language and takes an empty one
 * for English.
 */
using System.Runtime.InteropServices;

namespace Gloamfield.Client.Framework;

/// <summary>
/// The language that the player has chosen for his desktop, as in "pt_BR.UTF-8" or "zh-Hant-TW". The runtime can't tell: it runs
/// without cultures, so that numbers read alike everywhere.
/// </summary>
public static class SystemLocale
{
    private const string CoreFoundation = "/System/Library/Frameworks/CoreFoundation.framework/CoreFoundation";
    private const uint Utf8 = 0x08000100;
    private const int LongestName = 85;

    /// <summary>The first that is set counts.</summary>
    private static readonly string[] Variables = ["LANGUAGE", "LC_ALL", "LC_MESSAGES", "LANG"];

    /// <summary>Empty when the system does not say.</summary>
    public static string Name =>
        OperatingSystem.IsWindows() ? OfWindows()
        : OperatingSystem.IsMacOS() ? OfMac()
        : FromVariables(Environment.GetEnvironmentVariable);

    /// <summary>
    /// Variables that are set but empty are skipped, and a list of preferences gives its first
    /// entry: LANGUAGE as "pt_BR:en" gives "pt_BR", whatever LANG says.
    /// </summary>
    public static string FromVariables(Func<string, string?> read) =>
        Variables.Select(read).FirstOrDefault(static value => !string.IsNullOrEmpty(value))?.Split(':')[0] ?? "";

    private static string OfWindows()
    {
        var name = new char[LongestName];
        // The returned length counts the closing zero, so "de-DE" gives 6 and five letters are
        // kept; 0 means failure.
        var lengthWithEnd = LCIDToLocaleName(GetUserDefaultUILanguage(), name, name.Length, 0);
        return lengthWithEnd > 0 ? new string(name, 0, lengthWithEnd - 1) : "";
    }

    private static string OfMac()
    {
        var languages = CFLocaleCopyPreferredLanguages();
        var name = new byte[LongestName];
        // The array owns this string, so it must be read before the array is released.
        var isKnown = CFArrayGetCount(languages) > 0
            && CFStringGetCString(CFArrayGetValueAtIndex(languages, 0), name, name.Length, Utf8) != 0;
        // A Copy function hands over ownership, so the array is released here whether or not a
        // name was found.
        CFRelease(languages);
        // The buffer is longer than the name, so the text is cut at the first zero.
        return isKnown ? System.Text.Encoding.UTF8.GetString(name).Split('\0')[0] : "";
    }

    [DllImport("kernel32")]
    private static extern ushort GetUserDefaultUILanguage();

    [DllImport("kernel32", CharSet = CharSet.Unicode)]
    private static extern int LCIDToLocaleName(uint locale, [Out] char[] name, int room, uint flags);

    [DllImport(CoreFoundation)]
    private static extern nint CFLocaleCopyPreferredLanguages();

    [DllImport(CoreFoundation)]
    private static extern nint CFArrayGetCount(nint array);

    [DllImport(CoreFoundation)]
    private static extern nint CFArrayGetValueAtIndex(nint array, nint index);

    [DllImport(CoreFoundation)]
    private static extern byte CFStringGetCString(nint text, [Out] byte[] bytes, nint room, uint encoding);

    [DllImport(CoreFoundation)]
    private static extern void CFRelease(nint thing);
}
