namespace Gloamfield.Client.Platform;

/// <summary>What the player gets for a film.</summary>
internal static class Film
{
    /// <summary>Plays one, and goes on only if it was watched to its end.</summary>
    /// <param name="place">For reports.</param>
    public static void Before(string place, Action reward) => ChannelLogic.PlayVedio(place, isWatched =>
    {
        if (isWatched)
            reward();
    });

    /// <inheritdoc cref="Before(string, Action)"/>
    public static void Before(string place, Func<Task> reward) => Before(place, () => ClientEntry.Global.Stage.Begin(reward));
}
