/*
 * Checks that BadWordChecker finds and stars the earliest, longest unwanted word, and that it cuts
 * a text to a number of bytes.
 */
using Gloamfield.Reserve.Words;

namespace Gloamfield.Client.Tests.Reserve;

public sealed class WordTests
{
    [Theory]
    [InlineData("xab", "x**", "ab")]
    [InlineData("aaab", "a***", "aab")] // begins inside a false start
    [InlineData("clean", "clean", null)]
    public void Unwanted_words_are_found_and_starred(string text, string starred, string? found)
    {
        BadWordChecker.SetBadWords(["ab", "aab", "b"]);

        Assert.Equal(starred, BadWordChecker.replaceBadWordToStar(text));
        Assert.Equal(found, BadWordChecker.CheckBadWord(text));
        // The word list is static, so it is emptied for later tests.
        BadWordChecker.SetBadWords([]);
    }

    /// <summary>
    /// In UTF-8 ñ takes two bytes: a limit of 2 would split it, so only "a" is kept.
    /// </summary>
    [Theory]
    [InlineData("añb", 2, "a")]
    [InlineData("añb", 3, "añ")]
    [InlineData("ab", 9, "ab")]
    public void A_text_is_cut_between_characters(string text, int bytes, string expected) =>
        Assert.Equal(expected, BadWordChecker.CheckWordLenth(text, bytes));
}
