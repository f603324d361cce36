using System.Runtime.InteropServices;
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
        if (File.Exists(file))
            return Load(file, recipe) with { Key = key };

        var painted = painter.Paint(recipe);
        Save(file, painted);
        return painted with { Key = key };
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
        var everything = string.Join('\n', [program, recipe.ToString(), .. recipe.Layers.Select(layer => drawings.TextOf(layer.Source))]);
        return Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(everything)));
    }

    private static Painted Load(string file, Recipe recipe)
    {
        using var reader = new BinaryReader(File.OpenRead(file));
        var words = reader.ReadString();
        var bitmap = new SKBitmap(new SKImageInfo(reader.ReadInt32(), reader.ReadInt32(), SKColorType.Rgba8888, SKAlphaType.Premul));
        Marshal.Copy(reader.ReadBytes(bitmap.ByteCount), 0, bitmap.GetPixels(), bitmap.ByteCount);
        return new Painted(recipe.Name, recipe.Page, bitmap, words);
    }

    private static void Save(string file, Painted painted)
    {
        using (var writer = new BinaryWriter(File.Create(file + ".new")))
        {
            writer.Write(painted.IndexWords);
            writer.Write(painted.Bitmap.Width);
            writer.Write(painted.Bitmap.Height);
            writer.Write(painted.Bitmap.GetPixelSpan());
        }

        File.Move(file + ".new", file, overwrite: true); // an interrupted bake leaves no half picture behind
    }
}
