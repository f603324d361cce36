/*
 * Bakes the pictures described in art/pictures.txt, or returns at once if the sources match the
 * last complete bake. Bake reads the recipes, has the cache paint or find them on several threads,
 * deletes cached pictures that no recipe asks for, and then packs the rest into an atlas. The
 * local Paint adds the recipe's name to a failure.
 */
using System.Collections.Concurrent;
using System.Diagnostics;
using Gloamfield;
using Gloamfield.Pictures;

// Bakes art/ into content/Pictures: pages of pictures and their index.
//   dotnet run --project tools/Pictures                    bakes what changed
//   dotnet run --project tools/Pictures -- --sheets DIR    also writes contact sheets of every group
var sheets = args is ["--sheets", var folder] ? folder : null;
var root = Repository.Root;
var art = Path.Combine(root, "art");
var program = Path.Combine(root, "tools", "Pictures");
var output = Directory.CreateDirectory(Path.Combine(root, "content", "Pictures")).FullName;
var paintedFolder = Directory.CreateDirectory(Path.Combine(root, "artifacts", "pictures", "painted")).FullName;
var encodedFolder = Directory.CreateDirectory(Path.Combine(root, "artifacts", "pictures", "encoded")).FullName;

return Mistakes.Tell(Bake);

void Bake()
{
    // Taken before the sources are read: a file edited during the bake then differs from the saved
    // stamp and brings on another bake.
    var stamp = new SourceStamp(Path.Combine(root, "artifacts", "pictures", "stamp"), art, program);
    if (sheets is null && stamp.IsCurrent && File.Exists(Path.Combine(output, "index.txt")))
        return;

    var watch = Stopwatch.StartNew();
    var recipes = RecipeBook.Read(Path.Combine(art, "pictures.txt"));
    var drawings = new Drawings(art);
    var programText = string.Concat(Directory.EnumerateFiles(program, "*.cs").Order(StringComparer.Ordinal).Select(File.ReadAllText));
    var cache = new PaintCache(paintedFolder, programText, drawings, new Painter(drawings));
    var pictures = new ConcurrentBag<Painted>();
    // Recipes alike but for their name are painted once; taken singly, two threads could write the
    // same cache file at the same time.
    Parallel.ForEach(Partitioner.Create(recipes.GroupBy(recipe => recipe.ToString()).ToList(), loadBalance: true), same =>
    {
        var painted = Paint(same.First());
        foreach (var recipe in same)
            pictures.Add(painted with { Name = recipe.Name });
    });
    cache.DropAllBut(recipes);

    var atlas = new Atlas();
    atlas.Add(pictures);
    atlas.Write(output, encodedFolder);
    // Comes after the atlas is written, so a bake that fails before is not taken for done.
    stamp.Save();
    Console.WriteLine($"{pictures.Count} pictures baked in {watch.Elapsed.TotalSeconds:0.0} s");

    if (sheets is not null)
        ContactSheet.WriteAll(pictures, sheets);

    Painted Paint(Recipe recipe)
    {
        try
        {
            return cache.Paint(recipe);
        }
        catch (Exception fault) when (fault is IOException or InvalidDataException or FormatException)
        {
            throw new InvalidDataException($"{recipe.Name} in art/pictures.txt: {fault.Message}", fault);
        }
    }
}
