/*
 * Counts hits on a box: Init draws their number from the current wave's row, each BeHit takes one
 * off and squashes the art, and at zero the subclass's Break takes over.
 */
using System.Globalization;
using Gloamfield.Engine.Motion;
using Gloamfield.Engine.Text;

namespace Gloamfield.Client.Battles.Drops;

/// <summary>A box that stands several hits and shows how many are left.</summary>
public abstract class CountedBox : BreakableBox
{
    /// <summary>Shows the hits left.</summary>
    public WorldText dmgTextRefab = null!;

    public Transform ArtScaleRoot = null!;

    /// <summary>How a hit squashes it.</summary>
    public Vector2 HurtScale = new(0.4f, 0.6f);

    public float HurtScaleTime = 0.34f;

    /// <summary>Hits left.</summary>
    public int Hp { get; private set; }

    protected override void Init()
    {
        base.Init();
        // Boxes are pooled, so one may return still squashed from its last hit.
        ArtScaleRoot.LocalScale = Vector2.One;
        // The upper bound is exclusive: 3 and 6 give 3 to 5 hits. Without such a pair Hp keeps its
        // value.
        if (Battle.Instance.WavesTable is { SkillAtkTimes: [var least, var below, ..] })
            Hp = Utils.RandomInt(least, below);
        ShowHits();
    }

    protected override void BeHit()
    {
        Hp--;
        ShowHits();
        ArtScaleRoot.LocalScale = HurtScale;
        AutoKillTweener(Stage.Tweens.Scale(ArtScaleRoot, Vector2.One, HurtScaleTime).Ease(Ease.OutBounce));
        if (Hp <= 0)
            Break();
    }

    protected abstract void Break();

    private void ShowHits()
    {
        // Eleven characters hold any int; at zero hits the text is empty.
        Span<char> digits = stackalloc char[11];
        var length = 0;
        if (Hp > 0)
            Hp.TryFormat(digits, out length, provider: CultureInfo.InvariantCulture);
        dmgTextRefab.Layout.SetText(digits[..length]);
    }
}
