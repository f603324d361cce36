/*
 * Builds the font files under content/Fonts from npm packages. CutAll takes each source in turn:
 * Fetch unpacks its package, then the font is either copied whole or cut by pyftsubset to its
 * character set plus whatever the game's texts use. Downloads and the character list lie in
 * artifacts/fonts, which later runs use again. Both npm and pyftsubset are started through Run,
 * which turns a failure into a FontToolException.
 */
using System.ComponentModel;
using System.Diagnostics;
using System.Formats.Tar;
using System.IO.Compression;

namespace Gloamfield.Fonts;

/// <summary>A font of the game and where it comes from.</summary>
/// <param name="Package">Its npm package, with the version.</param>
/// <param name="File">Within the package.</param>
/// <param name="Characters">What it keeps; fonts without are taken over as they are.</param>
public sealed record FontSource(string Package, string File, string Target, string? Characters = null);

/// <summary>Fetches the fonts of the game and leaves out the tens of thousands of characters that nobody will see.</summary>
public static class FontCutter
{
    /// <summary>
    /// Target is the file name under content/Fonts. Two entries may share a package, as the Baloo
    /// weights do; it is then fetched once.
    /// </summary>
    private static readonly FontSource[] Sources =
    [
        new("lilita-one@0.4.1", "400Regular/LilitaOne_400Regular.ttf", "LilitaOne.ttf"),
        new("baloo-2@0.4.2", "700Bold/Baloo2_700Bold.ttf", "Baloo2-Bold.ttf"),
        new("baloo-2@0.4.2", "800ExtraBold/Baloo2_800ExtraBold.ttf", "Baloo2-ExtraBold.ttf"),
        new("mitr@0.4.1", "600SemiBold/Mitr_600SemiBold.ttf", "Mitr-SemiBold.ttf"),
        new("jua@0.4.1", "400Regular/Jua_400Regular.ttf", "Jua.ttf", CharacterSets.Korean),
        new("m-plus-rounded-1c@0.4.4", "800ExtraBold/MPLUSRounded1c_800ExtraBold.ttf", "MPlusRounded-ExtraBold.ttf",
            CharacterSets.Japanese),
        new("chiron-goround-tc@0.4.2", "800ExtraBold/ChironGoRoundTC_800ExtraBold.ttf", "ChironGoRound-ExtraBold.ttf",
            CharacterSets.Chinese + CharacterSets.RareHangul + CharacterSets.NeighbouringScripts),
    ];

    public static void CutAll(string root)
    {
        var packages = Directory.CreateDirectory(Path.Combine(root, "artifacts", "fonts")).FullName;
        // Added to the set of each font that is cut, so a character that is new in the texts needs
        // another run to get into them.
        var used = UsedCharacters(Path.Combine(root, "content"));
        foreach (var source in Sources)
        {
            var original = Path.Combine(Fetch(source.Package, packages), source.File);
            var target = Path.Combine(root, "content", "Fonts", source.Target);
            if (source.Characters == null)
                File.Copy(original, target, overwrite: true);
            else
                Cut(original, target, source.Characters + used, packages);
            Console.WriteLine($"{source.Target}: {new FileInfo(target).Length / 1024:N0} KB");
        }
    }

    /// <summary>Everything that the game's own texts and tables are written with.</summary>
    private static string UsedCharacters(string content)
    {
        var files = Directory.EnumerateFiles(Path.Combine(content, "Index"), "*.txt", SearchOption.AllDirectories);
        return string.Concat(files.SelectMany(File.ReadAllText).Distinct().Order());
    }

    private static void Cut(string original, string target, string characters, string folder)
    {
        // Each cut overwrites this list, so fonts have to be cut one after another.
        var list = Path.Combine(folder, "characters.txt");
        File.WriteAllText(list, characters);
        // Of the layout features only local forms, kerning and composition stay. The outline of
        // .notdef is kept so that a missing character still shows a shape.
        Run("pyftsubset", "apt install fonttools", folder,
            original, $"--text-file={list}", $"--output-file={target}",
            "--layout-features=locl,kern,ccmp", "--no-hinting", "--notdef-outline");
    }

    private static string Fetch(string package, string folder)
    {
        var unpacked = Path.Combine(folder, package.Replace('@', '-'));
        if (Directory.Exists(unpacked))
            return Path.Combine(unpacked, "package");
        Run("npm", "apt install npm", folder, "pack", "--silent", $"@expo-google-fonts/{package}");
        // npm pack names the archive of a scoped package like this, and puts its content in a
        // folder called "package".
        var archive = Path.Combine(folder, $"expo-google-fonts-{package.Replace('@', '-')}.tgz");
        // The block closes the archive before it is deleted, which Windows would refuse for an
        // open file.
        using (var stream = new GZipStream(File.OpenRead(archive), CompressionMode.Decompress))
        {
            Directory.CreateDirectory(unpacked);
            TarFile.ExtractToDirectory(stream, unpacked, overwriteFiles: true);
        }

        File.Delete(archive);
        return Path.Combine(unpacked, "package");
    }

    private static void Run(string program, string remedy, string folder, params string[] arguments)
    {
        try
        {
            var launch = new ProcessStartInfo(program, arguments) { WorkingDirectory = folder, RedirectStandardOutput = true };
            using var run = Process.Start(launch)!;
            // Output is drained before the wait: a program that fills the pipe would otherwise
            // never exit. Its error messages aren't redirected and still reach the console.
            run.StandardOutput.ReadToEnd();
            run.WaitForExit();
            if (run.ExitCode != 0)
                throw new FontToolException($"{program} failed.");
        }
        catch (Win32Exception)
        {
            // Process.Start throws Win32Exception when it can't find the program; an exit code
            // other than 0 takes the path above instead.
            throw new FontToolException($"{program} is missing. On Debian and Ubuntu: {remedy}");
        }
    }
}
