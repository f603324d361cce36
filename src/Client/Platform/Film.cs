using System.Runtime.CompilerServices;
using Gloamfield.Shared.Schema.Protocol;

namespace Gloamfield.Client.Platform;

/// <summary>
/// What players get for watching one. Whoever has watched one in vain, since the line was lost or the game ended, is spared the next
/// one at that place.
/// </summary>
public static class Film
{
    private static readonly AsyncLocal<StrongBox<string?>?> Unpaid = new(); // its place, for all that its reward sets going

    private static GlobalComponent Global => ClientEntry.Global;

    /// <summary>Plays one, and goes on only if it was watched to its end.</summary>
    /// <param name="place">For reports.</param>
    /// <param name="isForWave">What it brings is undone when the game ends before the battle's next wave.</param>
    public static void Before(string place, Action reward, bool isForWave = false)
    {
        if (TrySpare(place, isForWave))
        {
            Global.ReportFilms(); // the track may not have heard of that one either
            Give();
            return;
        }

        ChannelLogic.PlayVedio(place, isWatched =>
        {
            if (!isWatched)
                return;
            if (isForWave)
                KeepForWave(place);
            Give();
        });

        void Give()
        {
            if (isForWave)
                reward();
            else
                Pay(place, reward);
        }
    }

    /// <inheritdoc cref="Before(string, Action, bool)"/>
    public static void Before(string place, Func<Task> reward) => Before(place, () => Global.Stage.Begin(reward));

    /// <summary>How many the player need not watch there.</summary>
    public static int SparedAt(string place) => Global.saveData.sparedFilms.Count(spared => spared == place);

    /// <summary>Spares one and says so, if another was watched there in vain.</summary>
    /// <param name="isForWave">See <see cref="Before(string, Action, bool)"/>.</param>
    public static bool TrySpare(string place, bool isForWave)
    {
        if (!Global.saveData.sparedFilms.Remove(place))
            return false;
        if (isForWave)
            KeepForWave(place);
        if (!Global.NoAD) // whoever has the card has watched none
            Utils.UI.OpenUITips("Tips_FilmSpared");
        return true;
    }

    /// <summary>Asks for what one has earned. Its first call to the server decides whether that comes.</summary>
    public static void Pay(string place, Action ask)
    {
        Unpaid.Value = new StrongBox<string?>(place);
        ask();
        Unpaid.Value = null;
    }

    /// <summary>Makes a call to the server. If it asks for what a film has earned, that is noted down until the answer is there.</summary>
    /// <param name="call">What the client only notes down there pays nothing.</param>
    public static async Task<RpcReply?> Ask(string call, Func<Task<RpcReply?>> ask)
    {
        if (call == ServerProtocol.StorageWrite || Unpaid.Value is not { Value: { } place } film)
            return await ask();

        film.Value = null;
        var (global, save, id) = (Global, Global.saveData, Global._connection?.Session?.LastCall + 1 ?? 0);
        var isNoted = save.askedFilms.TryAdd(id, place);
        global.Save();
        RpcReply? reply = null;
        try
        {
            return reply = await ask();
        }
        finally
        {
            if (isNoted)
                save.askedFilms.Remove(id);
            if (reply == null)
                save.sparedFilms.Add(place);
            if (Global == global) // else the next login decides
                global.Save();
        }
    }

    private static void KeepForWave(string place) => Global.SaveGain(save => save.WatchedFilms.Add(place));
}
