using System.Security.Cryptography;
using System.Text;
using SkiaSharp;

namespace Gloamfield.Pictures;

/// <summary>A picture file of the game, encoded only if an earlier bake has not left the same.</summary>
/// <param name="Key">Tells all that is in the picture.</param>
public sealed record OutputFile(string Name, string Key, SKWebpEncoderOptions Options, Func<SKBitmap> Compose)
{
    public string CacheName { get; } = Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(Key)));

    public void Write(string folder, string cacheFolder)
    {
        var cached = Path.Combine(cacheFolder, CacheName);
        if (!File.Exists(cached))
        {
            using var picture = Compose();
            using var pixels = picture.PeekPixels();
            using var data = pixels.Encode(Options) ?? throw new InvalidOperationException($"{Name} cannot be encoded");
            File.WriteAllBytes(cached + ".new", data.AsSpan());
            File.Move(cached + ".new", cached, overwrite: true);
        }

        var file = Path.Combine(folder, Name);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.Copy(cached, file, overwrite: true);
    }
}
