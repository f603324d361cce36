namespace Gloamfield;

/// <summary>Lets a tool that bakes for a build end with a sentence for each mistake, in the form of the build's own.</summary>
internal static class Mistakes
{
    /// <returns>What the program ends with.</returns>
    public static int Tell(Action work)
    {
        try
        {
            work();
            return 0;
        }
        catch (Exception fault) when (fault is AggregateException or InvalidDataException or IOException)
        {
            foreach (var mistake in fault is AggregateException several ? several.Flatten().InnerExceptions : [fault])
                Console.WriteLine($"{AppDomain.CurrentDomain.FriendlyName} : error : {mistake.Message}");
            return 1;
        }
    }
}
