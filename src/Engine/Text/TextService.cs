using Gloamfield.Engine.Templates;
using Gloamfield.Engine.Time;

namespace Gloamfield.Engine.Text;

/// <summary>The fonts of a stage and the language that its texts are in. Everything is measured alike with and without a window.</summary>
public sealed class TextService : IDisposable
{
    private readonly ContentLoader _content;
    private readonly Dictionary<(FontRole, string), FontChain> _chains = [];
    private readonly Dictionary<FontEntry, FontFace> _faces = [];

    internal TextService(ContentLoader content, Clock clock)
    {
        _content = content;
        _content.Register(Style);
        Painter = new TextPainter(clock);
    }

    /// <summary>
    /// Such as "en", "zh-Hans" or "pt": it chooses fonts and the regional shapes of Han. Texts on the screen follow at once.
    /// </summary>
    public string Language { get; set; } = "en";

    internal TextPainter Painter { get; }

    internal Shaper Shaper { get; } = new();

    /// <summary>Shared, since its lines are copied at once.</summary>
    internal LineFiller Filler { get; } = new();

    /// <summary>What stands for the rest of a text that is cut.</summary>
    internal List<char> Dots { get; } = ['…'];

    internal List<FormatChange> DotsFormat { get; } = [default];

    /// <summary>A style that content lists, by name.</summary>
    public TextStyle Style(string name)
    {
        foreach (var style in _content.Data<TextStyles>("Fonts/Styles").Styles)
        {
            if (style.Name == name)
                return style;
        }

        throw new ArgumentException($"no text style is called \"{name}\"", nameof(name));
    }

    public void Dispose() => Painter.Dispose();

    internal FontChain Fonts(FontRole role)
    {
        if (!_chains.TryGetValue((role, Language), out var chain))
            _chains[(role, Language)] = chain = Chain(role, Language);
        return chain;
    }

    private FontChain Chain(FontRole role, string language)
    {
        var entries = _content.Data<FontSet>("Fonts/Fonts").Fonts;
        var ranked = entries.OrderBy(entry => entry.RankFor(role, language)).ToArray();
        var native = ranked.FirstOrDefault(entry => entry.Languages.Contains(language) && entry.Characters.Length == 0);
        var figures = entries.MinBy(entry => entry.RankFor(role, "")) ?? throw new ContentException("Fonts/Fonts.xml", 1, "lists no font");
        return new FontChain([.. ranked.Select(Opener)], native == null ? null : Opener(native), Face(figures));
    }

    private Func<FontFace> Opener(FontEntry entry) => () => Face(entry);

    private FontFace Face(FontEntry entry)
    {
        if (!_faces.TryGetValue(entry, out var face))
            _faces[entry] = face = new FontFace(_content.PathOf("Fonts/" + entry.File, ""), entry, _faces.Count);
        return face;
    }
}
