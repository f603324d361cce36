using System.Reflection;
using Gloamfield.Engine;

namespace Gloamfield.Client.Tests.Content;

/// <summary>What ships with the game, read as the game reads it.</summary>
[Trait("Category", "Content")]
public class ShippedContentTests
{
    private static readonly string Index = Path.Combine(Repository.Root, "content", "Index");

    [Fact]
    public void Every_text_that_code_asks_for_by_name_exists()
    {
        var localization = new LocalizationModule();
        var english = File.ReadAllText(Path.Combine(Index, "Localization", "English", "Dictionaries", "Default.txt"));
        CsvLocalizationHelper.ParseData(localization, english, new Log());

        var keys = new[] { typeof(Utils.StringKey), typeof(Utils.StringKey.Battle), typeof(Utils.StringKey.Pet) }
            .SelectMany(type => type.GetFields(BindingFlags.Public | BindingFlags.Static))
            .Select(field => (string)field.GetRawConstantValue()!);

        Assert.All(keys, key => Assert.True(localization.HasRawString(key), key));
    }

    [Fact]
    public void Every_template_and_data_file_loads_by_itself()
    {
        using var client = new TestClient();
        var content = client.Stage.Content;

        var faults = content.NamesBelow().Select(name => Record.Exception(() => content.Check(name))?.Message).OfType<string>().ToList();
        string[] ofPiecesWithoutParameters = ["There is no picture \"\"", "There is no picture \"pets/\""];
        client.Errors.RemoveAll(error => Array.Exists(ofPiecesWithoutParameters, error.StartsWith));

        Assert.NotEmpty(content.NamesBelow());
        Assert.True(faults.Count + client.Errors.Count == 0, string.Join('\n', ["", .. faults.Concat(client.Errors).Distinct()]));
    }

    [Fact]
    public void All_tables_load_in_a_tenth_of_a_second()
    {
        // The first time also compiles the code.
        Assert.InRange(Enumerable.Range(0, 6).Min(_ => ThreadTime.MillisecondsOf(Load)), 0, 100);

        static void Load()
        {
            var store = DataTableStore.LoadFolder(Path.Combine(Index, "Tables"));
            foreach (var name in DataTableStore.StartupTables)
            {
                var table = typeof(DataTableStore).GetMethod(nameof(store.Get))!.MakeGenericMethod(DataTableStore.FindRowType(name)!);
                Assert.True(((DataTable)table.Invoke(store, [""])!).Count > 0); // counting parses all rows
            }
        }
    }
}
