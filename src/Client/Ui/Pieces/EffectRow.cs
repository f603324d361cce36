namespace Gloamfield.Client.Ui;

/// <summary>Something that a thing can do, or will once it is good enough.</summary>
public sealed class EffectRow : UiPart
{
    public Image mark = null!;
    public Image sign = null!;
    public Label desc = null!;
    public Label note = null!;

    /// <param name="quality">Colours its mark: the quality that unlocks it.</param>
    /// <param name="condition">A word on the right about what else unlocks it, such as a level.</param>
    public void Show(string text, int quality, bool isUnlocked, string? condition = null)
    {
        mark.Picture = Stage.Pictures.Find("ui/mark-" + QualityFrame.ColourOf(quality));
        sign.Picture = Stage.Pictures.Find(isUnlocked ? "ui/glyph-check" : "icons/locked");
        desc.Text = text;
        desc.Alpha = isUnlocked ? 1 : 0.6f;
        note.ShowWithin(condition);
    }
}
