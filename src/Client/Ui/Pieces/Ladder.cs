namespace Gloamfield.Client.Ui;

/// <summary>What one lane of a <see cref="Ladder"/> has at a step.</summary>
/// <param name="IsLocked">The lane has to be bought first.</param>
/// <param name="Text">Stands beside the rewards, or in their place.</param>
/// <param name="Picture">Stands in place of the rewards, for something that is no item. A click on it always counts.</param>
public readonly record struct LadderCell(
    IEnumerable<KeyValuePair<int, int>> Rewards, RewardState State, bool IsLocked = false, string? Text = null, string? Picture = null)
{
    /// <summary>A click counts although it is not due, so that its screen can say why not.</summary>
    public bool Answers { get; init; }

    public bool CanBeClaimed => State == RewardState.Due && !IsLocked;
}

/// <param name="Caption">A few signs on the line: a level, a count.</param>
/// <param name="Cells">One for each lane.</param>
public sealed record LadderStep(string Caption, bool IsReached, params IReadOnlyList<LadderCell> Cells);

/// <summary>Steps down a line that is lit as far as the player has come, with rewards in two or three lanes beside it.</summary>
public sealed class Ladder : UiPart
{
    public ListView list = null!;

    private IReadOnlyList<LadderStep> _steps = [];

    /// <summary>With step and lane, for a cell that is due or answers, locked or not. The others tell about their things.</summary>
    public event Action<int, int>? CellClicked;

    /// <summary>The first time it opens at the step that is due; later it stays where it is.</summary>
    public void Show(IReadOnlyList<LadderStep> steps)
    {
        var isFirst = _steps.Count == 0;
        _steps = steps;
        list.Show(steps.Count, (row, index) => row.Get<LadderRung>()!.Show(
            steps[index], isFirst: index == 0, steps.ElementAtOrDefault(index + 1), lane => CellClicked?.Invoke(index, lane)));
        if (isFirst)
            ScrollToDue();
    }

    /// <summary>To the first step with something to claim, or else to the last one reached.</summary>
    public void ScrollToDue()
    {
        var before = _steps.TakeWhile(static step => !step.Cells.Any(static cell => cell.CanBeClaimed)).Count();
        var due = before < _steps.Count ? before : _steps.Count(static step => step.IsReached) - 1;
        list.ScrollTo(Math.Max(0, due), viewShare: 0.35f, rowShare: 0.5f);
    }
}
