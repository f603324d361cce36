namespace Gloamfield.Client.Ui;

/// <summary>Lets a dot look again now and then: for what comes by the clock alone, such as a new day.</summary>
public sealed class RedItemUpdate : GameComponent
{
    public RedDotItem redItem = null!;

    private float curTime;

    /// <summary>In real seconds.</summary>
    public float IntervalTime { get; set; } = 10;

    protected override void OnUpdated(float seconds)
    {
        curTime += Stage.Clock.RealDelta;
        if (curTime < IntervalTime)
            return;
        curTime -= IntervalTime;
        if (RedDotManage.Instance.ComesByTheClock(redItem.curType)) // going through a full bag leaves 270 KB of garbage
            redItem.RedUpdate();
    }
}
