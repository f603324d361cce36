/*
 * Checks how cells and whole lines of a table become values. Numbers, switches and lists fall back
 * to a default without a word, a map drops the bad entry and complains, and a line that does not
 * fit is refused as a whole. Complaints are read through the fixture.
 */
using Gloamfield.Shared.Tables;

namespace Gloamfield.Shared.Tests.Tables;

public class RowParsingTests : TableLogFixture
{
    /// <summary>
    /// What is not a whole number becomes 0 and is not cut down: "3.5" gives 0, not 3.
    /// </summary>
    [Theory]
    [InlineData("42", 42)]
    [InlineData(" 7 ", 7)]
    [InlineData("+3", 3)]
    [InlineData("-5", -5)]
    [InlineData("3.5", 0)]
    [InlineData("12abc", 0)]
    [InlineData("", 0)]
    public void A_whole_number_is_read_or_counts_as_0(string cell, int expected) =>
        Assert.Equal(expected, GameDataRowBase.intParse(cell));

    /// <summary>
    /// A comma is neither a decimal point nor a separator of thousands: "1,6" gives 0, not 1.6 or
    /// 16.
    /// </summary>
    [Theory]
    [InlineData("0.25", 0.25f)]
    [InlineData("1e2", 100f)]
    [InlineData("1,6", 0f)]
    [InlineData("", 0f)]
    public void A_decimal_number_is_read_or_counts_as_0(string cell, float expected) =>
        Assert.Equal(expected, GameDataRowBase.floatParse(cell));

    /// <summary>
    /// A number very close to 0 counts as 0, hence 0.0000001 is off while 0.5 is on.
    /// </summary>
    [Theory]
    [InlineData("TRUE", true)]
    [InlineData("1", true)]
    [InlineData("-2", true)]
    [InlineData("0.5", true)]
    [InlineData("0", false)]
    [InlineData("0.0000001", false)]
    [InlineData("yes", false)]
    [InlineData("", false)]
    public void A_switch_is_a_word_or_any_number_but_0(string cell, bool expected) =>
        Assert.Equal(expected, GameDataRowBase.boolParse(cell));

    /// <summary>
    /// Unreadable and empty pieces become 0, so later ones keep their index: "a;3;" gives three
    /// entries with 3 in the middle. An empty cell gives an empty list, not a single 0.
    /// </summary>
    [Theory]
    [InlineData("", new int[0])]
    [InlineData("5", new[] { 5 })]
    [InlineData("1;;2", new[] { 1, 0, 2 })]
    [InlineData("a;3;", new[] { 0, 3, 0 })]
    public void A_list_keeps_the_place_of_pieces_it_cannot_read(string cell, int[] expected)
    {
        var row = new DRRollAdLv();

        Assert.True(row.ParseDataRow($"\t1\t2\t3\t{cell}"));

        Assert.Equal(expected, row.RollRate);
    }

    /// <summary>
    /// A trailing semicolon counts as an entry of the wrong length. The value "2.0" is refused,
    /// since it has to be whole.
    /// </summary>
    [Theory]
    [InlineData("1,2;3,4", "[1, 2][3, 4]", "")]
    [InlineData("1,2;", "[1, 2]", "the item length is not 2")]
    [InlineData("1,2,3", "", "the item length is not 2")]
    [InlineData("x,2;3,4", "[3, 4]", "error key")]
    [InlineData("1,y", "", "error value")]
    [InlineData("1,2.0;3,4", "[3, 4]", "error value")]
    public void A_map_leaves_out_entries_it_cannot_read_and_says_so(string cell, string expected, string complaint)
    {
        var row = new DRNewbieReward();

        // The row is still accepted, as a bad entry costs no more than itself.
        Assert.True(row.ParseDataRow($"\t9\t1\t{cell}"));

        Assert.Equal(expected, string.Concat(row.Award));
        Assert.Equal(
            complaint.Length == 0
                ? []
                : [$"{complaint} when ParseDataRow table:DRNewbieReward id:9 col:Award type:Dictionary<int,int>"],
            Complaints);
    }

    /// <summary>
    /// A key that comes twice refuses the line, unlike an unreadable entry. Columns beyond those
    /// needed are ignored.
    /// </summary>
    [Theory]
    [InlineData("\t1", false)] // columns missing
    [InlineData("\t1\t1\t1,2;1,3", false)] // a key twice
    [InlineData("\t1\t1\t1,2\tmore\tthan needed", true)]
    public void A_line_that_does_not_fit_its_class_is_refused(string line, bool fits) =>
        Assert.Equal(fits, new DRNewbieReward().ParseDataRow(line));
}
