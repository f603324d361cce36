/*
 * Delays a call by a number of scheduler steps, using a repeating trigger that counts down.
 */
namespace Gloamfield.Reserve.Services;

public static class FrameTimers
{
    /// <summary>Calls once, after letting so many steps pass.</summary>
    public static SchedulerComponent.SchedulerHandle SchedulerFrame(
        this SchedulerComponent scheduler, object owner, Action<float> callback, uint intervalFrameTimes)
    {
        var left = intervalFrameTimes;
        // For 2 the trigger runs three times: two only count, the third calls. For 0 the first one
        // calls.
        return scheduler.SchedulerTrigger(0, owner, CountDown, times: intervalFrameTimes + 1);

        void CountDown(float seconds)
        {
            if (left-- == 0)
                callback(0);
        }
    }
}
