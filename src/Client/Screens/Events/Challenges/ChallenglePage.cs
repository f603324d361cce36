using Gloamfield.Client.Screens.Hub;
using Gloamfield.Shared.Schema;
using static Gloamfield.Shared.Tables.TableDefine.Level;

namespace Gloamfield.Client.Screens.Events;

/// <summary>The main screen's page of the trials: one for each level that was passed, and the next one, which is still locked.</summary>
public sealed class ChallenglePage : BaseMainPage
{
    public RecyclerGridAdapter List = null!;
    public Label wonLabel = null!;

    private List<ChallengePrefabModel> _trials = [];

    public override UIMain.PageType CurPage => UIMain.PageType.Challenge;

    private static GlobalComponent Global => ClientEntry.Global;

    public void RefreshData()
    {
        var all = Utils.Game.GetLevelTables(LevelType.Challenge);
        var last = LevelGoals.TrialOfLevel + Math.Max(Global.LevelNow, 1);
        _trials = [.. all.Where(level => level.Id <= last).Select(level => new ChallengePrefabModel(level, isLocked: level.Id == last))];
        List.SetItems(_trials);
        wonLabel.Text = $"{_trials.Count(static trial => trial.IsWon)}/{all.Count}";
    }

    /// <summary>
    /// It opens at a chest that waits, or else at the first trial that is still to be won. That card is the second in view, and the one
    /// before it lies whole below the ribbon.
    /// </summary>
    public override void OnSelected()
    {
        RefreshData();
        var due = _trials.FindIndex(static trial => RecordChest.AnyDue(trial.Table, trial.Records));
        var next = due >= 0 ? due : _trials.FindIndex(static trial => !trial.IsWon);
        List.ScrollTo(Math.Max(next - 1, 0), rowShare: -0.1f);
    }

    protected override void OnWoken() =>
        this.Listen(() => GlobalComponent._ChallengeInfoUpdate += Redraw, () => GlobalComponent._ChallengeInfoUpdate -= Redraw);

    private void Redraw(ChallengeInfo trials) => RefreshData();
}
