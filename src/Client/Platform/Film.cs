using System.Runtime.CompilerServices;
using Gloamfield.Client.Net;
using Gloamfield.Shared.Schema.Protocol;

namespace Gloamfield.Client.Platform;

/// <summary>What players get for watching one. If the line is lost meanwhile, or the game ends, they need not watch another.</summary>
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
            Pay();
            return;
        }

        ChannelLogic.PlayVedio(place, isWatched =>
        {
            if (!isWatched)
                return;
            if (isForWave)
                KeepForWave(place);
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
    public static void Before(string place, Func<Task> reward) => Before(place, () => Global.Stage.Begin(reward));

    /// <summary>How many the player need not watch there, because he has watched others in vain.</summary>
    public static int SparedAt(string place) =>
        Global.fightData.Films.Lost.Concat(Global.saveData.films.Lost).Count(lost => lost == place);

    /// <summary>Spares one, if another was watched there in vain.</summary>
    /// <param name="isForWave">See <see cref="Before(string, Action, bool)"/>.</param>
    public static bool TrySpare(string place, bool isForWave)
    {
        if (!Global.fightData.Films.Lost.Remove(place) && !Global.saveData.films.Lost.Remove(place))
            return false;
        if (isForWave)
            KeepForWave(place);
        return true;
    }

    /// <summary>Waits for the server's answer. The first call of a reward decides what becomes of its film.</summary>
    /// <param name="call">What the client only notes down there pays nothing.</param>
    public static async Task<RpcReply?> Await(string call, Task<RpcReply?> answer)
    {
        if (call == ServerProtocol.StorageWrite || Unpaid.Value is not { Value: { } place } film)
            return await answer;

        film.Value = null;
        var (global, films) = (Global, Global.saveData.films);
        films.Open.Add(place);
        global.Save();
        var hasArrived = false;
        try
        {
            var reply = await answer;
            hasArrived = reply != null;
            return reply;
        }
        catch (GameClientException fault)
        {
            hasArrived = fault.InnerException is ApiResponseException;
            throw;
        }
        finally
        {
            films.Open.Remove(place);
            if (!hasArrived)
                films.Lost.Add(place);
            if (Global == global)
                global.Save();
        }
    }

    private static void KeepForWave(string place) => Global.SaveGain(save => save.Films.Open.Add(place));
}
