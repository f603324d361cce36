/*
 * Paints a picture only if no file from an earlier bake holds it. Paint hashes all inputs into a
 * file name with KeyOf, lets the painter fill a missing file through Save, and returns what Load
 * reads from it. DropAllBut works out the same keys for a list of recipes and deletes every other
 * file, so the list must include each recipe whose pixels are still to be opened.
 */
using System.Security.Cryptography;
using System.Text;
using SkiaSharp;

namespace Gloamfield.Pictures;

/// <summary>Keeps painted pictures between bakes, by everything that went into them, so that only changes are painted.</summary>
/// <param name="program">Tells one state of the painting program from another.</param>
public sealed class PaintCache(string folder, string program, Drawings drawings, Painter painter)
{
    public Painted Paint(Recipe recipe)
    {
        var key = KeyOf(recipe);
        var file = Path.Combine(folder, key);
        if (!File.Exists(file))
            Save(file, painter.Paint(recipe));
        // Read back even if just painted, because Save has disposed the painter's bitmap.
        return Load(file, recipe) with { Key = key };
    }

    public void DropAllBut(IEnumerable<Recipe> recipes)
    {
        var wanted = recipes.Select(KeyOf).ToHashSet();
        foreach (var file in Directory.EnumerateFiles(folder))
            if (!wanted.Contains(Path.GetFileName(file)))
                File.Delete(file);
    }

    private string KeyOf(Recipe recipe)
    {
        // The recipe's text leaves out its name, so recipes that differ only in name share a file.
        var everything = string.Join('\n', [program, recipe.ToString(), .. recipe.Layers.Select(layer => drawings.TextOf(layer.Source))]);
        return Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(everything)));
    }

    private static Painted Load(string file, Recipe recipe)
    {
        using var reader = new BinaryReader(File.OpenRead(file));
        var words = reader.ReadString();
        var info = new SKImageInfo(reader.ReadInt32(), reader.ReadInt32(), SKColorType.Rgba8888, SKAlphaType.Premul);
        // The pixels wait for Open, and each call makes a new bitmap for the caller to dispose.
        return new Painted(recipe.Name, recipe.Page, info.Size, words, () => LoadPixels(file, info));
    }

    private static SKBitmap LoadPixels(string file, SKImageInfo info)
    {
        using var reader = File.OpenRead(file);
        // The pixels end the file, so counting back from there skips words of any length.
        reader.Seek(-info.BytesSize, SeekOrigin.End);
        var bitmap = new SKBitmap(info);
        reader.ReadExactly(bitmap.GetPixelSpan());
        return bitmap;
    }

    private static void Save(string file, Painted painted)
    {
        using var bitmap = painted.Open();
        using (var writer = new BinaryWriter(File.Create(file + ".new")))
        {
            writer.Write(painted.IndexWords);
            writer.Write(bitmap.Width);
            writer.Write(bitmap.Height);
            writer.Write(bitmap.GetPixelSpan());
        }

        File.Move(file + ".new", file, overwrite: true); // an interrupted bake leaves no half picture behind
    }
}
