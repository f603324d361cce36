/*
 * Packs painted pictures onto square-sided pages or leaves them as files of their own, and notes
 * in an index where each name is found. Add only plans: it fixes places and index lines without
 * drawing a pixel. Write then turns pages and single pictures into output files, which are
 * composed and encoded in parallel, clears out stale files and writes the index. Pictures with
 * equal keys on pages share one place, so a second name costs only a line. All calls of Add must
 * come before Write.
 */
using System.Collections.Concurrent;
using System.Text;
using SkiaSharp;

namespace Gloamfield.Pictures;

/// <summary>Lays pictures out on pages and writes these with their index.</summary>
public sealed class Atlas
{
    private const int PageSide = 2048;
    private const int Padding = 4; // keeps neighbours out of the small mipmaps
    private const int HeightStep = 64; // a page ends below its last picture, where the mipmaps still halve evenly
    private const int AtOnce = 4; // the encoder takes 80 MB for a page

    private static readonly SKWebpEncoderOptions Small = new(SKWebpEncoderCompression.Lossy, 90);
    private static readonly SKWebpEncoderOptions Exact = new(SKWebpEncoderCompression.Lossless, 20); // skies show the faintest steps

    private readonly List<Page> _pages = [];
    private readonly List<Painted> _alone = [];
    private readonly Dictionary<string, string> _places = []; // one picture may have several names
    private readonly SortedDictionary<string, string> _index = new(StringComparer.Ordinal);

    /// <summary>Pictures that are drawn together lie together: fewer pages in use, fewer draw calls.</summary>
    public void Add(IEnumerable<Painted> pictures)
    {
        // Groups and the pictures in them are sorted, so that page numbers and places do not hang
        // on the order in which pictures arrive.
        foreach (var together in pictures.GroupBy(picture => picture.Page).OrderBy(group => group.Key, StringComparer.Ordinal))
        {
            if (together.Key == Recipe.Alone)
            {
                foreach (var picture in together)
                    PlaceAlone(picture);
                continue;
            }

            // A group never fills up pages of an earlier one; it begins with a new page and may
            // spill onto more.
            var firstPage = _pages.Count;
            // Tall pictures go first, so that those of like height lie side by side and less room
            // is lost.
            foreach (var picture in together.OrderByDescending(picture => picture.Size.Height).ThenBy(picture => picture.Name))
                Place(picture, firstPage);
        }
    }

    /// <param name="folder">Where the game finds them.</param>
    /// <param name="cacheFolder">Where files of earlier bakes wait: packing is quick, encoding is not.</param>
    public void Write(string folder, string cacheFolder)
    {
        // The methods are passed on uncalled, so a page's bitmap need not exist before its file
        // asks for it.
        var files = _pages.Select((page, i) => new OutputFile($"page-{i}.webp", page.Key, Small, page.Compose))
            .Concat(_alone.Select(picture => new OutputFile(FileOf(picture), picture.Key, Exact, picture.Open)))
            .ToList();
        Parallel.ForEach(Partitioner.Create(files, loadBalance: true), new ParallelOptions { MaxDegreeOfParallelism = AtOnce },
            file => file.Write(folder, cacheFolder));
        DropAllBut(files.Select(file => file.CacheName), cacheFolder);
        // The pattern spares the index and the pictures that stand alone. If five pages shrink to
        // four, page-4.webp goes.
        DropAllBut(files.Select(file => file.Name), folder, "page-*.webp");

        var text = new StringBuilder("# name page x y width height, then pivot, slice, units, shines and trim, if unusual\n");
        foreach (var line in _index.Values)
            text.Append(line).Append('\n');
        File.WriteAllText(Path.Combine(folder, "index.txt"), text.ToString());
    }

    private static void DropAllBut(IEnumerable<string> names, string folder, string pattern = "*")
    {
        // The list is complete before the first file is deleted, so the folder does not change
        // while it is being read.
        foreach (var file in Directory.EnumerateFiles(folder, pattern).ExceptBy(names, file => Path.GetFileName(file)).ToList())
            File.Delete(file);
    }

    private void Place(Painted picture, int firstPage)
    {
        // A known key may point to a page of another group; the picture is not drawn again there.
        // A name that comes twice makes the index throw.
        if (_places.TryGetValue(picture.Key, out var place))
        {
            _index.Add(picture.Name, $"{picture.Name} {place}{picture.IndexWords}");
            return;
        }

        var (width, height) = (picture.Size.Width, picture.Size.Height);
        // The first page of the group with room wins, so small pictures still fill gaps on earlier
        // pages.
        for (var i = firstPage; ; i++)
        {
            if (i == _pages.Count)
                _pages.Add(new Page());
            if (!_pages[i].TryAdd(picture, out var x, out var y))
            {
                // A picture that an empty page refuses would fit on none, and without this the
                // loop would add pages forever.
                if (_pages[i].IsEmpty)
                    throw new InvalidDataException($"{picture.Name} ({width} x {height}) is larger than a page");
                continue;
            }

            _places[picture.Key] = place = $"{i} {x} {y} {width} {height}";
            _index.Add(picture.Name, $"{picture.Name} {place}{picture.IndexWords}");
            return;
        }
    }

    private void PlaceAlone(Painted picture)
    {
        _alone.Add(picture);
        // The file's name stands where others have a page number, and the picture begins at 0 0.
        var line = $"{picture.Name} {FileOf(picture)} 0 0 {picture.Size.Width} {picture.Size.Height}{picture.IndexWords}";
        _index.Add(picture.Name, line);
    }

    private static string FileOf(Painted picture) => picture.Name + ".webp";

    private sealed class Page
    {
        private readonly Skyline _places = new(PageSide);
        private readonly List<(Painted Picture, int X, int Y)> _pictures = [];

        public bool IsEmpty => _pictures.Count == 0;

        /// <summary>
        /// Holds content and position of the pictures in order, so a page that is packed
        /// differently gets another key even if its pictures are the same.
        /// </summary>
        public string Key => string.Join('\n', _pictures.Select(placed => $"{placed.Picture.Key} {placed.X} {placed.Y}"));

        public bool TryAdd(Painted picture, out int x, out int y)
        {
            // Room is asked for with padding on all four sides: a picture of 100 x 50 takes 108 x
            // 58 and is drawn 4 in from the corner. Neighbours are thus at least 8 apart.
            if (!_places.TryPlace(picture.Size.Width + 2 * Padding, picture.Size.Height + 2 * Padding, out x, out y))
                return false;
            x += Padding;
            y += Padding;
            _pictures.Add((picture, x, y));
            return true;
        }

        public SKBitmap Compose()
        {
            // Rounds up to a whole step: filled to 130 gives 192, and 128 stays 128.
            var height = (_places.FilledTo + HeightStep - 1) / HeightStep * HeightStep;
            var page = new SKBitmap(new SKImageInfo(PageSide, height, SKColorType.Rgba8888, SKAlphaType.Premul));
            using var canvas = new SKCanvas(page);
            foreach (var (picture, x, y) in _pictures)
            {
                using var pixels = picture.Open();
                canvas.DrawBitmap(pixels, x, y, SKSamplingOptions.Default);
            }

            // The bitmap passes to the caller, who has to dispose of it.
            return page;
        }
    }
}
