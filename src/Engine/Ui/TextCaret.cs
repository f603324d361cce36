using Gloamfield.Engine.Graphics;

namespace Gloamfield.Engine.Ui;

/// <summary>Shows where the player writes, and what is selected.</summary>
internal sealed class TextCaret : Drawable
{
    private const float Width = 2.5f;
    private const float BlinkTime = 0.5f;
    private const float SelectionAlpha = 0.3f; // it lies over the text

    public TextInput? Input { get; set; }

    public override void Draw(Batch batch)
    {
        if (Input is not { IsEditing: true } input)
            return;
        var (layout, line, color) = (input.Text.Layout, input.Line, input.Text.Color);
        if (line.Start < line.End)
            batch.Fill(Transform.World, new Area(layout.CaretAt(line.Start).Min, layout.CaretAt(line.End).Max), color.Faded(SelectionAlpha));
        if (Stage.Clock.RealTime % (2 * BlinkTime) >= BlinkTime)
            return;
        var place = layout.CaretAt(line.Caret);
        batch.Fill(Transform.World, new Area(place.Min.X - Width / 2, place.Min.Y, place.Max.X + Width / 2, place.Max.Y), color);
    }
}
