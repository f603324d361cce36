/*
 * Delays a callback by a number of steps, by way of a repeating trigger that counts down.
 */
namespace Gloamfield.Client.Framework;

public sealed partial class SchedulerComponent
{
    /// <summary>Calls once, after letting so many steps pass.</summary>
    public SchedulerHandle SchedulerFrame(object owner, Action<float> callback, uint intervalFrameTimes)
    {
        var left = intervalFrameTimes;
        // For 2 it asks for three calls: two count down, the third calls back.
        return SchedulerTrigger(0, owner, CountDown, times: intervalFrameTimes + 1);

        void CountDown(float seconds)
        {
            if (left-- == 0)
                callback(0);
        }
    }
}
