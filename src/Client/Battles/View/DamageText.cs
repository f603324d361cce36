using Gloamfield.Engine;
using Gloamfield.Engine.Graphics;
using Gloamfield.Engine.Text;

namespace Gloamfield.Client.Battles.View;

/// <summary>One number: it pops up over what was hit, rises and fades.</summary>
public sealed class DamageText : GameComponent
{
    private const float PopScale = 1.3f;
    private const float PopSeconds = 0.1f;
    private const float Rise = 0.8f; // units
    private const float RiseSeconds = 0.3f;
    private const float FadeSeconds = 0.35f;
    private const float SamePlace = 1.5f; // units: he walks on meanwhile
    private const float SuperScale = 1.25f;
    private const float LargeScale = 1.13f;
    private const float LargeAbove = 2; // times the attacker's attack
    private const float SuperAbove = 5;

    public WorldText dmgText = null!;

    // What stands beside or behind some kinds of numbers

    public SceneObject CirtImage = null!;
    public SceneObject SuperCirtImge = null!;
    public SceneObject SeckillImage = null!;
    public SceneObject GoldImage = null!;

    private TextStyle _hit;
    private TextStyle _lasting;
    private TextStyle _critical;
    private TextStyle _heal;
    private Sprite? _mark;
    private float _scale;
    private float _age;
    private int _content;

    public PopTextType TextType { get; private set; }

    /// <summary>Where it has begun to rise.</summary>
    public Vector2 From { get; private set; }

    /// <summary>Shows it from now on.</summary>
    /// <param name="multiple">Of the attacker's attack: it colours plain hits.</param>
    public void SetText(PopTextType type, int content, Vector2 position, float multiple, bool isLasting)
    {
        TextType = type;
        From = position;
        _age = 0;
        _content = content;
        _scale = type switch
        {
            PopTextType.SuperCirtDmg => SuperScale,
            PopTextType.NormalDmg when content >= 1000 || multiple > SuperAbove => SuperScale, // "2K" must outweigh "594"
            _ => 1,
        };
        backImage();
        ShowContent();
        dmgText.Style = type switch
        {
            PopTextType.CritDmg or PopTextType.SuperCirtDmg => _critical,
            PopTextType.Treatment => _heal,
            PopTextType.NormalDmg when isLasting => _lasting,
            PopTextType.Gold => _hit with { Color = Palette.Gold },
            _ => _hit with { Color = Palette.GetTypeColor(multiple), Size = (IsLarge(type, multiple) ? LargeScale : 1) * _hit.Size },
        };
        Move();
    }

    /// <summary>Heals that come one upon another, as when a crowd falls, count up in one number.</summary>
    /// <returns>False when this one has risen already, or is somebody else's.</returns>
    public bool TryAddHeal(int more, Vector2 position)
    {
        if (TextType != PopTextType.Treatment || _age >= RiseSeconds || Vector2.Distance(position, From) > SamePlace)
            return false;
        _content += more;
        ShowContent();
        return true;
    }

    /// <summary>A plain hit that is worth more than others.</summary>
    public static bool IsLarge(PopTextType type, float multiple) => type == PopTextType.NormalDmg && multiple > LargeAbove;

    /// <returns>False when it has faded.</returns>
    public bool Advance(float seconds)
    {
        _age += seconds;
        Move();
        return _age < RiseSeconds + FadeSeconds;
    }

    /// <summary>A number in at most four signs.</summary>
    /// <returns>How many signs were written.</returns>
    public static int GetShowContent(int value, Span<char> text)
    {
        var (shown, unit) = value switch
        {
            < 1000 => (value, '\0'),
            < 999_500 => ((int)MathF.Round(value * 0.001f), 'K'),
            < 999_500_000 => ((int)MathF.Round(value * 0.000001f), 'M'),
            _ => (999, 'M'),
        };
        shown.TryFormat(text, out var length);
        if (unit != '\0')
            text[length++] = unit;
        return length;
    }

    protected override void OnWoken() =>
        (_hit, _lasting, _critical, _heal) = (StyleOf("Hit"), StyleOf("LastingHit"), StyleOf("Critical"), StyleOf("Heal"));

    /// <summary>
    /// A style of the screen in units of the field. Scaled letters would be drawn too large first, and their rims too thick.
    /// </summary>
    private TextStyle StyleOf(string name)
    {
        const float unitsPerScreenUnit = 14f / 1280;
        var style = Stage.Texts.Style(name);
        return style with { Size = style.Size * unitsPerScreenUnit };
    }

    private void ShowContent()
    {
        Span<char> text = stackalloc char[16];
        dmgText.Layout.SetText(text[..Write(TextType, _content, text)]);
    }

    private static int Write(PopTextType type, int content, Span<char> text)
    {
        if (type == PopTextType.Seckill)
            return 0; // its mark says it all
        var start = 0;
        if (type is PopTextType.Gold or PopTextType.Treatment)
            text[start++] = '+';
        if (type == PopTextType.Gold && content.TryFormat(text[start..], out var digits))
            return start + digits; // gold is counted to the coin
        var length = start + GetShowContent(content, text[start..]);
        if (type is PopTextType.CritDmg or PopTextType.SuperCirtDmg)
            text[length++] = '!';
        return length;
    }

    private void backImage()
    {
        CirtImage.Active = TextType == PopTextType.CritDmg;
        SuperCirtImge.Active = TextType == PopTextType.SuperCirtDmg;
        SeckillImage.Active = TextType == PopTextType.Seckill;
        GoldImage.Active = TextType == PopTextType.Gold;
        _mark = TextType switch
        {
            PopTextType.CritDmg => CirtImage.Get<Sprite>(),
            PopTextType.SuperCirtDmg => SuperCirtImge.Get<Sprite>(),
            PopTextType.Seckill => SeckillImage.Get<Sprite>(),
            PopTextType.Gold => GoldImage.Get<Sprite>(),
            _ => null,
        };
    }

    private void Move()
    {
        var rise = 1 - MathF.Min(_age / RiseSeconds, 1);
        TF.Position = From + new Vector2(0, Rise * (1 - rise * rise));
        var gone = Math.Clamp((_age - RiseSeconds) / FadeSeconds, 0, 1);
        var late = gone * gone * gone * gone; // half faded letters show how their outlines overlap, so they shrink as well
        TF.LocalScale = new Vector2(float.Lerp(PopScale, 1, MathF.Min(_age / PopSeconds, 1)) * _scale * (1 - late / 2));
        dmgText.Alpha = 1 - late * late;
        if (_mark != null)
            _mark.Alpha = dmgText.Alpha;
    }

    private static class Palette
    {
        public static readonly Color Gold = Color.Parse("#fdb900");

        private static readonly Color Extra = Color.Parse("#ff00ea");

        /// <summary>The colour of hits up to so many times the attacker's attack.</summary>
        private static readonly (float Multiple, Color Color)[] Hits =
        [
            (2, Color.Parse("#ffffff")),
            (5, Color.Parse("#ffcc00")),
            (10, Color.Parse("#ff6600")),
            (20, Color.Parse("#ff4239")),
            (float.PositiveInfinity, Color.Parse("#ff0000")),
        ];

        public static Color GetTypeColor(float multiple)
        {
            if (multiple <= -1)
                return Extra;
            foreach (var (most, color) in Hits)
            {
                if (multiple <= most)
                    return color;
            }

            return Extra;
        }
    }
}
