using System.Runtime.CompilerServices;

namespace Gloamfield.Client.Platform;

/// <summary>What players get for watching one. If the line is lost meanwhile, they need not watch another.</summary>
internal static class Film
{
    private static readonly AsyncLocal<StrongBox<string?>?> Unpaid = new(); // its place, for all that its reward sets going

    /// <summary>Plays one, and goes on only if it was watched to its end.</summary>
    /// <param name="place">For reports.</param>
    public static void Before(string place, Action reward)
    {
        if (ClientEntry.Global.WatchedFilms.Remove(place))
        {
            Pay(place, reward);
            return;
        }

        ChannelLogic.PlayVedio(place, isWatched =>
        {
            if (isWatched)
                Pay(place, reward);
        });
    }

    /// <inheritdoc cref="Before(string, Action)"/>
    public static void Before(string place, Func<Task> reward) => Before(place, () => ClientEntry.Global.Stage.Begin(reward));

    /// <summary>A call to the server is over. The first one of a reward decides what becomes of its film.</summary>
    public static void NoteCall(bool hasArrived)
    {
        if (Unpaid.Value is not { Value: { } place } film)
            return;
        film.Value = null;
        if (!hasArrived)
            ClientEntry.Global.WatchedFilms.Add(place);
    }

    private static void Pay(string place, Action reward)
    {
        Unpaid.Value = new StrongBox<string?>(place);
        reward();
        Unpaid.Value = null;
    }
}
