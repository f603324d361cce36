using Gloamfield.Engine.Text;

namespace Gloamfield.Engine.Ui;

/// <summary>
/// A text in its rectangle. It wraps and shrinks to fit, as its style allows; a rectangle without a size becomes as large as the text.
/// </summary>
/// <example><![CDATA[<UiRect width="400"><Label Style="Body" Text="Once upon a time" Align="MiddleLeft" /></UiRect>]]></example>
public class Label() : TextDrawable(isCrisp: true), IContent
{
    float IContent.WantedWidth => Layout.PreferredWidth;

    float IContent.WantedHeight(float width) => Layout.Measure(width).Y;

    private protected override void Prepare(TextLayout layout) => layout.Box = Transform is UiRect rect ? rect.Area : default;
}
