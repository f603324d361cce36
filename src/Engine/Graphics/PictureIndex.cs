using System.Globalization;
using System.Numerics;
using Gloamfield.Engine.Templates;

namespace Gloamfield.Engine.Graphics;

/// <summary>
/// All pictures by name, as content/Pictures/index.txt lists them, one a line: "name page x y width height [key=value ...]".
/// The page is a number or a file of its own below content/Pictures. The keys: pivot=0.5,0.06 (from the lower left corner),
/// slice=left,top,right,bottom (pixels that keep their size), units=137 (pixels per unit), trim=x,y,fullWidth,fullHeight and shines.
/// </summary>
public sealed class PictureIndex : IDisposable
{
    private const float WorldPixelsPerUnit = 137;
    private const float ScreenPixelsPerUnit = 1.5f;

    private readonly string _folder;
    private readonly Log _log;
    private readonly Dictionary<string, Texture> _pages = [];
    private readonly Dictionary<string, Picture> _missing = [];
    private readonly Lazy<Dictionary<string, Picture>> _pictures;
    private readonly List<Texture> _ahead = [];
    private Texture? _placeholder;

    internal PictureIndex(string contentFolder, Log log)
    {
        _folder = Path.Combine(contentFolder, "Pictures");
        _log = log;
        _pictures = new Lazy<Dictionary<string, Picture>>(Read);
    }

    /// <summary>Set when there will be a window. Without one nothing is read ahead.</summary>
    public bool WillBeSeen { get; set; }

    public IReadOnlyCollection<string> Names => _pictures.Value.Keys;

    public bool Has(string name) => _pictures.Value.ContainsKey(name);

    /// <summary>A picture by name. One that nobody made is reported once and shows as a chequered square.</summary>
    public Picture Find(string name) => _pictures.Value.GetValueOrDefault(name) ?? _missing.GetValueOrDefault(name) ?? Miss(name, "");

    /// <summary>The frames "name/0", "name/1" and so on, or the one picture of that name.</summary>
    public Picture[] FindFrames(string name) => FindFrames(name, "");

    /// <summary>For a name that stands in a file of content: if it is wrong, that place is reported.</summary>
    internal Picture Find(string name, string place) => _pictures.Value.GetValueOrDefault(name) ?? Miss(name, $", which {place} names");

    internal Picture[] FindFrames(string name, string place)
    {
        if (name.Contains(' '))
            return [.. name.Split(' ').SelectMany(part => FindFrames(part, place))];
        var frames = new List<Picture>();
        while (Has($"{name}/{frames.Count}"))
            frames.Add(Find($"{name}/{frames.Count}"));
        return frames.Count > 0 ? [.. frames] : [Find(name, place)];
    }

    /// <summary>
    /// Begins to read the pages of all pictures whose names begin like one of these, on other threads. The window brings them to
    /// the card one by one, so that no first sight of anything holds up the game.
    /// </summary>
    /// <returns>Ends when they have been read; fails like <see cref="FinishReading"/>.</returns>
    public Task ReadAhead(params ReadOnlySpan<string> beginnings)
    {
        if (!WillBeSeen)
            return Task.CompletedTask;
        var pages = new List<Texture>();
        foreach (var beginning in beginnings)
        {
            foreach (var (name, picture) in _pictures.Value)
            {
                if (!name.StartsWith(beginning, StringComparison.Ordinal))
                    continue;
                if (picture.Texture is not { IsOnCard: false } page || pages.Contains(page))
                    continue;
                pages.Add(page);
                if (!_ahead.Contains(page))
                    _ahead.Add(page);
            }
        }

        return Task.WhenAll(pages.Select(static page => page.ReadAhead()));
    }

    /// <summary>
    /// Ends when all that was asked for ahead has been read; fails with the name of a file that can't be. Asking again tries again.
    /// </summary>
    public Task FinishReading() => Task.WhenAll(_ahead.Select(static page => page.ReadAhead()));

    /// <summary>
    /// Takes pages off the graphics card that hold nothing but pictures whose names begin like this. Whoever draws one all the same has
    /// it read again.
    /// </summary>
    /// <param name="except">How the names of those begin that stay.</param>
    public void Release(string beginning, params string[] except)
    {
        var (left, kept) = (new HashSet<Texture>(), new HashSet<Texture>());
        foreach (var (name, picture) in _pictures.Value)
        {
            if (picture.Texture is not { IsOnCard: true } page)
                continue;
            var isLeft = name.StartsWith(beginning, StringComparison.Ordinal) && !except.Any(name.StartsWith);
            (isLeft ? left : kept).Add(page);
        }

        foreach (var page in left.Except(kept))
            page.Dispose();
    }

    public void Dispose()
    {
        foreach (var page in _pages.Values)
            page.Dispose();
    }

    /// <summary>Brings one page to the card that has been read ahead.</summary>
    internal void BringNext()
    {
        var index = _ahead.FindIndex(static page => page.IsOnCard || page.TryBring());
        if (index < 0)
            return;
        _ahead.RemoveAt(index);
        PixelLevels.ReturnFreed(); // once would do, but not before the first frame: the start uses that room again
    }

    private Picture Miss(string name, string where)
    {
        _log.Warning($"There is no picture \"{name}\"{where}");
        _placeholder ??= new Texture(2, 2, [255, 0, 255, 255, 40, 0, 40, 255, 40, 0, 40, 255, 255, 0, 255, 255], isSmooth: false);
        return _missing[name] = new Picture(name, _placeholder, 0, 0, 2, 2) { PixelsPerUnit = 2 / (64 / DefaultUnits(name)) };
    }

    private static float DefaultUnits(string name) =>
        name.StartsWith("ui/", StringComparison.Ordinal) ? ScreenPixelsPerUnit : WorldPixelsPerUnit;

    private Dictionary<string, Picture> Read()
    {
        var pictures = new Dictionary<string, Picture> { ["white"] = new("white", null, 0, 0, 1, 1) };
        var file = Path.Combine(_folder, "index.txt");
        if (!File.Exists(file))
            return pictures;

        var number = 0;
        foreach (var line in File.ReadLines(file))
        {
            number++;
            if (line.Length == 0 || line[0] == '#')
                continue;
            try
            {
                var picture = ReadLine(line.Split(' '));
                pictures.TryAdd(picture.Name, picture);
            }
            catch (Exception fault) when (fault is FormatException or IndexOutOfRangeException or OverflowException)
            {
                throw new ContentException("Pictures/index.txt", number, $"\"{line}\" is no picture: {fault.Message}", fault);
            }
        }

        return pictures;
    }

    private Picture ReadLine(string[] cells)
    {
        var (width, height) = (ReadInt(cells[4]), ReadInt(cells[5]));
        var pivot = new Vector2(0.5f);
        var slices = default(Borders);
        var units = DefaultUnits(cells[0]);
        int[] trim = [0, 0, width, height];
        var shines = false;
        foreach (var cell in cells.AsSpan(6))
        {
            var equals = cell.IndexOf('=');
            var values = cell[(equals + 1)..].Split(',');
            switch (equals < 0 ? cell : cell[..equals])
            {
                case "pivot":
                    pivot = new Vector2(ReadFloat(values[0]), ReadFloat(values[1]));
                    break;
                case "slice":
                    slices = new Borders(ReadInt(values[0]), ReadInt(values[1]), ReadInt(values[2]), ReadInt(values[3]));
                    break;
                case "units":
                    units = ReadFloat(values[0]);
                    break;
                case "trim":
                    trim = [ReadInt(values[0]), ReadInt(values[1]), ReadInt(values[2]), ReadInt(values[3])];
                    break;
                case "shines":
                    shines = true;
                    break;
                default:
                    throw new FormatException($"nobody knows \"{cell}\"");
            }
        }

        return new Picture(cells[0], Page(cells[1]), ReadInt(cells[2]), ReadInt(cells[3]), width, height)
        {
            Pivot = pivot,
            Slices = slices,
            PixelsPerUnit = units,
            TrimmedLeft = trim[0],
            TrimmedTop = trim[1],
            FullWidth = trim[2],
            FullHeight = trim[3],
            Shines = shines,
        };
    }

    private Texture Page(string page)
    {
        if (!_pages.TryGetValue(page, out var texture))
            _pages[page] = texture = new Texture(Path.Combine(_folder, int.TryParse(page, out _) ? $"page-{page}.webp" : page));
        return texture;
    }

    private static int ReadInt(string text) => int.Parse(text, CultureInfo.InvariantCulture);

    private static float ReadFloat(string text) => float.Parse(text, CultureInfo.InvariantCulture);
}
