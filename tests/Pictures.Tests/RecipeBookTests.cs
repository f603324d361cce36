/*
 * Writes small recipe books to a temporary file, reads them with RecipeBook and compares the
 * recipes or the complaint. Dispose deletes the file, which each Read overwrites.
 */
namespace Gloamfield.Pictures.Tests;

public sealed class RecipeBookTests : IDisposable
{
    private readonly string _file = Path.GetTempFileName();

    public void Dispose() => File.Delete(_file);

    [Fact]
    public void Groups_give_their_options_and_can_be_like_others()
    {
        var recipes = Read("""
            # a comment
            $angry = faces/angry at=10,12 size=8
            [monsters box=82 contour=3]
            onion = emoji/onion hue=40 + $angry
            bat   = emoji/bat | contour=5
            [heads model]
            crown = emoji/crown
            [portraits like=monsters box=200]
            [portraits like=heads box=90]
            """);

        // The group marked model gives no recipes of its own and only lends its crown to
        // portraits, which is put together from two groups of the same name.
        Assert.Equal(["monsters/onion", "monsters/bat", "portraits/onion", "portraits/bat", "portraits/crown"],
            recipes.Select(recipe => recipe.Name));
        Assert.Equal("emoji/onion hue=40 + faces/angry at=10,12 size=8 | box=82 contour=3", recipes[0].ToString());
        Assert.Equal("emoji/bat  | box=82 contour=5", recipes[1].ToString());
        // A picture's own setting wins over its group's, and the new group's over the one it is
        // like: box 200 replaces 82, but contour stays 5.
        Assert.Equal("emoji/bat  | box=200 contour=5", recipes[3].ToString());
    }

    [Theory]
    [InlineData("onion = $unknown", "1: $unknown is not known")]
    [InlineData("[monsters]\nbat = a\nbat = b", "3: monsters has two pictures called bat")]
    public void A_mistake_is_told_with_its_line(string text, string message)
    {
        var fault = Assert.Throws<InvalidDataException>(() => Read(text));
        Assert.EndsWith(message, fault.Message);
    }

    private List<Recipe> Read(string text)
    {
        File.WriteAllText(_file, text);
        return RecipeBook.Read(_file);
    }
}
