using System.Text;
using SkiaSharp;

namespace Gloamfield.Pictures;

/// <summary>Lays pictures out on pages and writes these with their index.</summary>
public sealed class Atlas
{
    private const int PageSide = 2048;
    private const int Padding = 4; // keeps neighbours out of the small mipmaps

    private static readonly SKWebpEncoderOptions Small = new(SKWebpEncoderCompression.Lossy, 90);
    private static readonly SKWebpEncoderOptions Exact = new(SKWebpEncoderCompression.Lossless, 20); // skies show the faintest steps

    private readonly List<Page> _pages = [];
    private readonly List<Painted> _alone = [];
    private readonly Dictionary<SKBitmap, string> _places = []; // one picture may have several names
    private readonly SortedDictionary<string, string> _index = new(StringComparer.Ordinal);

    /// <summary>Pictures that are drawn together lie together: fewer pages in use, fewer draw calls.</summary>
    public void Add(IEnumerable<Painted> pictures)
    {
        foreach (var together in pictures.GroupBy(picture => picture.Page).OrderBy(group => group.Key, StringComparer.Ordinal))
        {
            if (together.Key == Recipe.Alone)
            {
                foreach (var picture in together)
                    PlaceAlone(picture);
                continue;
            }

            var firstPage = _pages.Count;
            foreach (var picture in together.OrderByDescending(picture => picture.Bitmap.Height).ThenBy(picture => picture.Name))
                Place(picture, firstPage);
        }
    }

    public void Write(string folder)
    {
        Parallel.For(0, _pages.Count, i => WritePicture(_pages[i].Compose(), Path.Combine(folder, $"page-{i}.webp"), Small));
        Parallel.ForEach(_alone, picture => WritePicture(picture.Bitmap, Path.Combine(folder, FileOf(picture)), Exact));
        foreach (var file in Directory.EnumerateFiles(folder, "page-*.webp"))
            if (int.Parse(Path.GetFileNameWithoutExtension(file)["page-".Length..]) >= _pages.Count)
                File.Delete(file);

        var text = new StringBuilder("# name page x y width height, then pivot, slice and units where they are not the usual ones\n");
        foreach (var line in _index.Values)
            text.Append(line).Append('\n');
        File.WriteAllText(Path.Combine(folder, "index.txt"), text.ToString());
    }

    private static void WritePicture(SKBitmap bitmap, string file, SKWebpEncoderOptions options)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        using var pixels = bitmap.PeekPixels();
        using var data = pixels.Encode(options)
            ?? throw new InvalidOperationException($"{file} cannot be encoded");
        File.WriteAllBytes(file, data.AsSpan());
    }

    private void Place(Painted picture, int firstPage)
    {
        if (_places.TryGetValue(picture.Bitmap, out var place))
        {
            _index.Add(picture.Name, $"{picture.Name} {place}{picture.IndexWords}");
            return;
        }

        var (width, height) = (picture.Bitmap.Width, picture.Bitmap.Height);
        for (var i = firstPage; ; i++)
        {
            if (i == _pages.Count)
                _pages.Add(new Page());
            if (!_pages[i].TryAdd(picture, out var x, out var y))
            {
                if (_pages[i].IsEmpty)
                    throw new InvalidDataException($"{picture.Name} ({width} x {height}) is larger than a page");
                continue;
            }

            _places[picture.Bitmap] = place = $"{i} {x} {y} {width} {height}";
            _index.Add(picture.Name, $"{picture.Name} {place}{picture.IndexWords}");
            return;
        }
    }

    private void PlaceAlone(Painted picture)
    {
        _alone.Add(picture);
        _index.Add(picture.Name, $"{picture.Name} {FileOf(picture)} 0 0 {picture.Bitmap.Width} {picture.Bitmap.Height}{picture.IndexWords}");
    }

    private static string FileOf(Painted picture) => picture.Name + ".webp";

    private sealed class Page
    {
        private readonly Skyline _places = new(PageSide);
        private readonly List<(SKBitmap Bitmap, int X, int Y)> _pictures = [];

        public bool IsEmpty => _pictures.Count == 0;

        public bool TryAdd(Painted picture, out int x, out int y)
        {
            if (!_places.TryPlace(picture.Bitmap.Width + 2 * Padding, picture.Bitmap.Height + 2 * Padding, out x, out y))
                return false;
            x += Padding;
            y += Padding;
            _pictures.Add((picture.Bitmap, x, y));
            return true;
        }

        public SKBitmap Compose()
        {
            var page = new SKBitmap(new SKImageInfo(PageSide, PageSide, SKColorType.Rgba8888, SKAlphaType.Premul));
            using var canvas = new SKCanvas(page);
            foreach (var (bitmap, x, y) in _pictures)
                canvas.DrawBitmap(bitmap, x, y, SKSamplingOptions.Default);
            return page;
        }
    }
}
