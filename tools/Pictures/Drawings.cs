using System.Collections.Concurrent;
using System.Globalization;
using System.Text.RegularExpressions;
using SkiaSharp;
using Svg.Skia;

namespace Gloamfield.Pictures;

/// <summary>The SVG files below art/, ready to be drawn. A file may leave {words} open, which a recipe fills in.</summary>
public sealed partial class Drawings(string artFolder)
{
    private readonly ConcurrentDictionary<string, string> _texts = new();

    public string TextOf(string source) =>
        _texts.GetOrAdd(source, static (name, folder) => File.ReadAllText(Path.Combine(folder, name + ".svg")), artFolder);

    public SKPicture Load(Layer layer)
    {
        var svg = TextOf(layer.Source);
        foreach (var (word, value) in layer.Options.All)
            svg = svg.Replace($"{{{word}}}", value);
        if (OpenWord().Match(svg) is { Success: true } open)
            throw new InvalidDataException($"{layer.Source}.svg needs a value for {open.Value}");

        return new SKSvg().FromSvg(ScaleMatrixOffsets(svg))
            ?? throw new InvalidDataException($"{layer.Source}.svg cannot be drawn");
    }

    // The renderer takes the constant column of a colour matrix as 0 to 255 where SVG says 0 to 1.
    private static string ScaleMatrixOffsets(string svg) => ColourMatrix().Replace(svg, match =>
    {
        var values = match.Groups[2].Value.Split([' ', ',', '\n', '\t'], StringSplitOptions.RemoveEmptyEntries);
        if (values.Length != 20)
            return match.Value;
        for (var i = 4; i < 20; i += 5)
            values[i] = (double.Parse(values[i], CultureInfo.InvariantCulture) / 255).ToString("0.#########", CultureInfo.InvariantCulture);
        return match.Groups[1].Value + string.Join(' ', values);
    });

    [GeneratedRegex("(<feColorMatrix\\b[^>]*\\bvalues=\")([^\"]+)")]
    private static partial Regex ColourMatrix();

    [GeneratedRegex("\\{[a-z]+\\}")]
    private static partial Regex OpenWord();
}
