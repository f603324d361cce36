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
        var (line, color) = (input.Line, input.Text.Color);
        if (line.Start < line.End)
            batch.Fill(Transform.World, new Area(PlaceOf(line.Start).Min, PlaceOf(line.End).Max), color.Faded(SelectionAlpha));
        if (Stage.Clock.RealTime % (2 * BlinkTime) < BlinkTime)
        {
            var place = PlaceOf(line.Caret);
            batch.Fill(Transform.World, new Area(place.Min.X - Width / 2, place.Min.Y, place.Max.X + Width / 2, place.Max.Y), color);
        }

        // What was cut off at the end has no place of its own.
        Area PlaceOf(int index)
        {
            var place = input.Text.Layout.CaretAt(index);
            var x = MathF.Min(place.Min.X, input.Text.Layout.Box.Max.X);
            return new Area(x, place.Min.Y, x, place.Max.Y);
        }
    }
}
