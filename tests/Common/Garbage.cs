namespace Gloamfield.Tests;

/// <summary>Counts what work leaves to the garbage collector.</summary>
internal static class Garbage
{
    private const int Attempts = 5;

    /// <summary>
    /// The bytes that so many rounds leave, the least of a few attempts: a collection that another test causes meanwhile makes this
    /// thread's free room look used.
    /// </summary>
    public static long Of(int rounds, Action work)
    {
        var least = long.MaxValue;
        for (var attempt = 0; attempt < Attempts && least > 0; attempt++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            for (var i = 0; i < rounds; i++)
                work();
            least = Math.Min(least, GC.GetAllocatedBytesForCurrentThread() - before);
        }

        return least;
    }
}
