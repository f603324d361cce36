using System.Runtime.CompilerServices;
using Gloamfield.Shared.Schema.Protocol;

namespace Gloamfield.Client.Platform;

/// <summary>What players get for watching one. If the line is lost meanwhile, they need not watch another.</summary>
internal static class Film
{
    private static readonly AsyncLocal<StrongBox<string?>?> Unpaid = new(); // its place, for all that its reward sets going

    /// <summary>Plays one, and goes on only if it was watched to its end.</summary>
    /// <param name="place">For reports.</param>
    /// <param name="isForWave">What it brings is lost when the game ends before the battle's next wave: then the next is spared.</param>
    public static void Before(string place, Action reward, bool isForWave = false)
    {
        if (ClientEntry.Global.WatchedFilms.Remove(place))
        {
            Pay();
            return;
        }

        ChannelLogic.PlayVedio(place, isWatched =>
        {
            if (!isWatched)
                return;
            if (isForWave)
                ClientEntry.Global.SaveGain(save => save.WatchedFilms.Add(place));
            Pay();
        });

        void Pay()
        {
            Unpaid.Value = isForWave ? null : new StrongBox<string?>(place);
            reward();
            Unpaid.Value = null;
        }
    }

    /// <inheritdoc cref="Before(string, Action, bool)"/>
    public static void Before(string place, Func<Task> reward) => Before(place, () => ClientEntry.Global.Stage.Begin(reward));

    /// <summary>A call to the server is over. The first one of a reward decides what becomes of its film.</summary>
    /// <param name="call">What the client only notes down there pays nothing.</param>
    public static void NoteCall(string call, bool hasArrived)
    {
        if (call == ServerProtocol.StorageWrite || Unpaid.Value is not { Value: { } place } film)
            return;
        film.Value = null;
        if (!hasArrived)
            ClientEntry.Global.WatchedFilms.Add(place);
    }
}
