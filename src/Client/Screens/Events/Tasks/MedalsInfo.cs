using TaskType = Gloamfield.Shared.Tables.TableDefine.TaskType;

namespace Gloamfield.Client.Screens.Events;

/// <summary>The bar with boxes of the tasks, of the first week or of the sign-in.</summary>
public sealed class MedalsInfo : UiPart
{
    public BoxTrack track = null!;

    private List<MedalsBox> boxlist = [];

    /// <summary>A box has been opened: its screen shows the new state.</summary>
    public event Action? Claimed;

    private static GlobalComponent Global => ClientEntry.Global;

    /// <summary>The medals of the day or the week.</summary>
    public void UpdateNum(TaskType type) =>
        Show(Global.MedalBoxes(type).Select(box => new MedalsBox(box, () => ClaimTaskBox(type, box))));

    /// <summary>A piece of gear stands on the bar as itself, to be seen all week.</summary>
    public void UpdateSevenDays() => Show(
        from box in Global.FirstWeekBoxes
        let gear = box.Reward.Keys.Select(Utils.Table.Load<DREquipment>).OfType<DREquipment>().LastOrDefault()
        select new MedalsBox(box, async () => await Global.PrcReceiveSevenDayskMedal(box.Id) != null, gear));

    /// <param name="group">The boxes that are shown together; the bar begins where the group before has ended.</param>
    public void UpdateSignIn(List<DRSignInCumulative> group)
    {
        var (record, rows) = (Global._SignInAward, Utils.Table.LoadAll<DRSignInCumulative>());
        var next = SignInBoxes.Next(record, rows);
        var boxes = group.ConvertAll(row => new MedalsBox(
            SignInBoxes.GoalOf(row, record, rows), row == next ? static async () => await Global.PrcSignInAward() != null : null));
        Show(boxes, start: (long)boxes[0].Goal.Need - SignInBoxes.DaysApart);
    }

    /// <summary>More has come.</summary>
    public void PlayAnimation()
    {
        Stage.Tweens.Kill(this, complete: true);
        Stage.Tweens.PunchScale(track.start.Transform, new Vector2(0.35f), 0.5f).InRealTime().OwnedBy(this);
    }

    protected override void OnWoken() => track.BoxClicked += index => Stage.Begin(async () =>
    {
        if (!await boxlist[index].OnClickBoxBtn(track.BoxAt(index)))
            return;
        GlobalComponent.ShowUIAward(Global.cacheNewItem);
        Claimed?.Invoke();
    });

    private static async Task<bool> ClaimTaskBox(TaskType type, Goal box)
    {
        if (await Global.PrcReceiveTaskMedal(box.Id) == null)
            return false;
        ChannelLogic.SendAnalyticsEvent(AnalyticsEvent.repetition_work,
            ("reason", "活跃奖励"), ("task_type", $"{(int)type}"), ("task_name", $"{box.Need}"), ("task_id", $"{box.Id}"));
        return true;
    }

    private void Show(IEnumerable<MedalsBox> boxes, long start = 0)
    {
        boxlist = [.. boxes];
        var points = (long)boxlist[0].Goal.Done;
        track.points.Text = $"{points}";
        track.Show(boxlist.ConvertAll(box => box.OnTrack(start)), points - start);
    }
}
