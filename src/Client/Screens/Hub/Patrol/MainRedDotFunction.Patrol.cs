namespace Gloamfield.Client.Ui;

public sealed partial class MainRedDotFunction
{
    /// <summary>An hour of patrol has been gathered, or today's free quick patrol waits.</summary>
    /// <param name="type">From 1: only the quick patrol counts.</param>
    public bool IsPatrolRedDot(int type) =>
        (Global.FuncUnLock(Function.RapidPatrol) && Global._LevelInfo.PatrolAdvert == 0)
        || (type < 1 && Global.FuncUnLock(Function.Patrol) && Global.PatrolTime >= Days.Hour);
}
