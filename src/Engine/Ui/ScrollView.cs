using System.Numerics;

namespace Gloamfield.Engine.Ui;

/// <summary>Shows a part of something larger: the object "Content" below it, as a rule a column.</summary>
/// <example><![CDATA[
/// <UiRect size="600,800">
///   <ScrollView />
///   <Column name="Content" stretch="x" gap="16"> ... </Column>
/// </UiRect>
/// ]]></example>
public class ScrollView : Scroller
{
    public UiRect Content = null!;

    /// <summary>The directions in which it scrolls.</summary>
    public Stretch Scrolls { get; set; } = Stretch.Y;

    public override Vector2 Limit => Vector2.Max(Vector2.Zero, Content.Size - Rect.Size);

    private protected override Stretch Axes => Scrolls;

    private protected override void Follow() => Content.Offset = new Vector2(-Position.X, Position.Y);

    private protected override void OnSwitched()
    {
        base.OnSwitched();
        // The content hangs at the end where it begins, so it grows away from there.
        Content.Anchor = new Spot(Scrolls.Has(Stretch.X) ? 0 : Content.Anchor.X, Scrolls.Has(Stretch.Y) ? 1 : Content.Anchor.Y);
    }
}
