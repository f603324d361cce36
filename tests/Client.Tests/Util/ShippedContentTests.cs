/*
 * Checks the content in the source tree: the texts that code names must be in the English
 * dictionary, and the startup tables must load quickly and have rows. Both tests read below
 * content/Index, which is found by climbing from the test binaries to the folder with the solution
 * file, so they need a checkout around them.
 */
using System.Diagnostics;
using System.Reflection;
using Gloamfield.Client.Framework;
using Gloamfield.Client.Util;
using Gloamfield.Engine;
using Gloamfield.Shared.Tables;

namespace Gloamfield.Client.Tests.Util;

/// <summary>What ships with the game, read as the game reads it.</summary>
[Trait("Category", "Content")]
public class ShippedContentTests
{
    private static readonly string Index = Path.Combine(FindRoot(), "content", "Index");

    [Fact]
    public void Every_text_that_code_asks_for_by_name_exists()
    {
        var localization = new LocalizationModule();
        CsvLocalizationHelper.ParseData(localization, File.ReadAllText(Path.Combine(Index, "Localization", "English", "Dictionaries", "Default.txt")), new Log());

        // GetFields does not look into nested classes, so each one is listed and a new one has to
        // be added here. The fields must be constants, as GetRawConstantValue throws for others.
        var keys = new[] { typeof(Utils.StringKey), typeof(Utils.StringKey.Battle), typeof(Utils.StringKey.Pet) }
            .SelectMany(type => type.GetFields(BindingFlags.Public | BindingFlags.Static))
            .Select(field => (string)field.GetRawConstantValue()!);

        Assert.All(keys, key => Assert.True(localization.HasRawString(key), key));
    }

    [Fact]
    public void All_tables_load_in_a_tenth_of_a_second()
    {
        // The first time also compiles the code, and other programs may hold up any one of them.
        Assert.InRange(Enumerable.Range(0, 6).Min(_ => Load()), 0, 100);

        static double Load()
        {
            var watch = Stopwatch.StartNew();
            var store = DataTableStore.LoadFolder(Path.Combine(Index, "Tables"));
            foreach (var name in DataTableStore.StartupTables)
            {
                // The row type is known only at run time, so the generic Get is closed by
                // reflection. Looking it up by name works only while it has no overloads.
                var table = typeof(DataTableStore).GetMethod(nameof(store.Get))!.MakeGenericMethod(DataTableStore.FindRowType(name)!);
                Assert.True(((DataTable)table.Invoke(store, [""])!).Count > 0); // counting parses all rows
            }

            return watch.Elapsed.TotalMilliseconds;
        }
    }

    private static string FindRoot()
    {
        var folder = AppContext.BaseDirectory;
        // The first round may only strip the trailing separator of the base directory.
        while (!File.Exists(Path.Combine(folder, "Gloamfield.slnx")))
            folder = Path.GetDirectoryName(folder)!;
        return folder;
    }
}
