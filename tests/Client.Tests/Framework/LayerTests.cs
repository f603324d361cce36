/*
 * Searches the sources of two client folders as plain text for names of screens, so even a mention
 * in a comment fails the test.
 */
using System.Text.RegularExpressions;

namespace Gloamfield.Client.Tests.Framework;

/// <summary>Who may know of whom inside the client.</summary>
public sealed class LayerTests
{
    [Theory]
    [InlineData("State", @"Utils\.UI\.Open|Client\.Screens")]
    [InlineData("Battles", @"Client\.Screens")]
    public void State_and_battle_know_no_screen(string folder, string forbidden)
    {
        var files = Directory.GetFiles(Path.Combine(Repository.Root, "src", "Client", folder), "*.cs", SearchOption.AllDirectories);

        // Without a file to read, the check below would pass for nothing.
        Assert.NotEmpty(files);
        Assert.Empty(files.Where(file => Regex.IsMatch(File.ReadAllText(file), forbidden)).Select(Path.GetFileName).ToList());
    }
}
