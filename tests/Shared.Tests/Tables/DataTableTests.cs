/*
 * Checks how the table store names, fills and searches its tables. Fill creates a table from text
 * and gets it back by its row class, and the fixture gathers in Complaints what the tables report,
 * so a test can check both the rows and the messages.
 */
using Gloamfield.Shared.Tables;

namespace Gloamfield.Shared.Tests.Tables;

public class DataTableTests : TableLogFixture
{
    private readonly DataTableStore _store = new();

    [Fact]
    public void Rows_are_found_by_id_and_listed_in_the_order_of_the_file()
    {
        // Blank lines and lines that begin with # are no rows, so id 5 is not found. Both kinds of
        // line ending occur.
        var table = Fill("Const", "#\theader\r\n\r\n\t7\tseven\t7.5\r\n\t3\tthree\t3\r\n#\t5\tno row\t5\n");

        Assert.Equal([7, 3], table.Select(row => row.Id));
        Assert.Equal(7.5f, table.Find(7)?.Data);
        Assert.Null(table.Find(5));
        Assert.Empty(Complaints);
    }

    [Fact]
    public void A_bad_or_repeated_row_is_named_and_the_rest_stays()
    {
        var table = Fill("Const", "\t1\ta\t1\n\t2\n\t1\tagain\t9\n\t4\td\t4\n");

        Assert.Equal([1f, 4f], table.Select(row => row.Data));
        Assert.Contains("table parse error  line:1 .", Complaints);
        Assert.Contains("Already exist '1' in data table 'DRConst'.", Complaints);
    }

    [Fact]
    public void A_second_table_of_a_class_has_a_name_of_its_own()
    {
        Fill("Const", "\t1\t\t1\n");
        // The part before the underscore finds the class, whatever its case; the part after it is
        // the name to ask for. Without a name, Get still gives the first table.
        _store.Create("const_Hard")!.Fill("\t1\t\t2\n");

        Assert.Equal(1f, _store.Get<DRConst>()?.Find(1)?.Data);
        Assert.Equal(2f, _store.Get<DRConst>("Hard")?.Find(1)?.Data);
    }

    /// <summary>
    /// No name at all, more than one underscore, and a class that does not exist.
    /// </summary>
    [Theory]
    [InlineData("", "Data table name is invalid.")]
    [InlineData("Level_Very_Hard", "Data table name is invalid.")]
    [InlineData("Cheese", "Can not get data row type with class name 'DRCheese'.")]
    public void A_name_that_stands_for_no_table_is_refused(string name, string complaint)
    {
        Assert.Null(_store.Create(name));
        Assert.Equal([complaint], Complaints);
    }

    [Fact]
    public void Looking_up_and_walking_rows_leaves_no_garbage()
    {
        Fill("Const", "\t1\t\t1\n\t2\t\t2\n");
        // Runs once before the measuring, so that what is allocated on first use does not count.
        Sum();

        Assert.Equal(0, Garbage.Of(1000, () => Sum()));

        float Sum()
        {
            var sum = _store.Get<DRConst>()!.Find(2)!.Data;
            foreach (var row in _store.Get<DRConst>()!)
                sum += row.Data;
            return sum;
        }
    }

    private DataTable<DRConst> Fill(string name, string text)
    {
        _store.Create(name)!.Fill(text);
        return _store.Get<DRConst>()!;
    }
}
