/*
 * Draws one step of a ladder: caption, node, the line towards both neighbours, and one reward
 * strip for each lane. The ladder passes the next step along too, because the lower part of the
 * line depends on it. Strips are kept and used again, so a call must also undo what an earlier
 * step left on them, such as a lock or the wide padding.
 */
using Gloamfield.Engine.Templates;

namespace Gloamfield.Client.Ui;

/// <summary>Shows one step of a <see cref="Ladder"/>.</summary>
public sealed class LadderRung : UiPart
{
    public Image node = null!;
    public Label caption = null!;
    public Image lineAbove = null!;
    public Image lineBelow = null!;
    public SceneObject lanes = null!;
    public Template lane = null!;

    private readonly Copies<RewardStrip> _cells = new();

    public RewardStrip CellOf(int index) => _cells[index];

    internal void Show(LadderStep step, bool isFirst, LadderStep? next, Action<int> clicked)
    {
        caption.Text = step.Caption;
        node.Picture = Stage.Pictures.Find(step.IsReached ? "ui/node-yellow" : "ui/node-night");
        // Each part takes its colour from the step at its lower end, so the two parts between
        // neighbours match. Null hides the part at either end.
        Light(lineAbove, isFirst ? null : step);
        Light(lineBelow, next);
        _cells.Show(lane, lanes, step.Cells, (strip, cell, index) => Show(strip, cell, () => clicked(index)));
    }

    private static void Show(RewardStrip strip, LadderCell cell, Action clicked)
    {
        // A locked lane looks as if still to come, yet its due cell passes clicks on.
        var isHeard = cell.State == RewardState.Due || cell.Answers;
        if (cell.Picture != null)
            strip.ShowPicture(cell.Picture, cell.State, clicked);
        else
            strip.Show(cell.Rewards, cell.IsLocked ? RewardState.ToCome : cell.State, isHeard ? clicked : null);
        var note = strip.Object.Find("note")!;
        note.Get<Label>()!.Show(cell.Text);
        ((UiRect)note.Transform).Stretch = cell.Picture != null ? Stretch.All : Stretch.Y; // pictures stand below each other
        ((Layout)strip.Rect).Padding = new Edges(4) with { Right = cell.Picture != null ? 18 : 4 };
        for (var i = 0; i < strip.Count; i++)
            strip[i].IsLocked = cell.IsLocked;
        // A cell with only a text has no icon to mark.
        if (strip.Count > 0)
            strip[strip.Count - 1].redDot.Active = cell.CanBeClaimed;
    }

    private static void Light(Image line, LadderStep? to)
    {
        line.Object.Parent!.Active = to != null;
        line.Tint = Engine.Color.Parse(to is { IsReached: true } ? "#ffc23c" : "#7d66c8");
    }
}
