using System.Runtime.InteropServices;

namespace Gloamfield.Tests;

/// <summary>Measures work by the time that the processor spends on it, which does not grow while other programs have their turn.</summary>
internal static class ThreadTime
{
    private const int LinuxThreadClock = 3;

    /// <summary>Elsewhere than on Linux, what the other threads of the process did meanwhile counts as well.</summary>
    private static TimeSpan Used => OperatingSystem.IsLinux() && clock_gettime(LinuxThreadClock, out var time) == 0
        ? TimeSpan.FromSeconds(time.Seconds + time.Nanoseconds / 1e9)
        : Environment.CpuUsage.TotalTime;

    public static double MillisecondsOf(Action work)
    {
        var before = Used;
        work();
        return (Used - before).TotalMilliseconds;
    }

    [DllImport("libc")]
    private static extern int clock_gettime(int clock, out Moment time);

    private readonly record struct Moment(nint Seconds, nint Nanoseconds);
}
