using System.Text.Json;
using Gloamfield.Client.Net;
using Gloamfield.Shared.Schema;

namespace Gloamfield.Client.State;

/// <summary>The server's clock, the version it asks for, and what it has to announce.</summary>
public sealed partial class GlobalComponent
{
    private const float SynchronizationTime = 120;
    private const int ClockSlack = 60; // seconds that ours may run ahead

    private float curSynchronizationTime;
    private DateTimeOffset _lastSecond; // by the machine's clock

    /// <summary>How the title shows an announcement by itself.</summary>
    public enum AnnouncementType
    {
        ClickPop = 1,
        Day = 2,
        EveryTime = 3,
    }

    /// <summary>What there is to announce to this version; none as a rule.</summary>
    public AnnouncementData? CurAnnouncement { get; private set; }

    /// <summary>Sets the clock by the server's. False when it did not answer, or when this version may not play.</summary>
    /// <param name="_init">The first question after a login, which also asks for the version.</param>
    public async Task<bool> RpcServerInfo(bool _init)
    {
        var store = StandaloneGame.Instance!.platfrom == StandaloneGame.PlatformType.IOS ? "apple" : "google";
        try
        {
            if (await RpcServerAsync(C_SMsg.rpc_server_info, store) is not { } reply)
                return false;

            var info = ServerInfo.Parser.ParseJson(reply.Payload);
            _isBehind |= !_init && info.ServerTime < Utils.TimeHelp.CurTime - ClockSlack; // put back, and the server's records with it
            Utils.TimeHelp.GetServerTime(info.ServerTime);
            if (!_init)
                return true;
            Utils.Debugger.Log($"服务器时间: {info.ServerTime} 版本号：{info.Version} (the server's time, and the lowest version that it takes)");
            return CheckServerVersion(info.Version);
        }
        catch (Exception e) when (e is GameClientException or IOException)
        {
            if (_init)
                ProcessServerException(store, e);
            Utils.Debugger.LogWarning(e.Message);
            return false;
        }
    }

    /// <param name="_time">Seconds since the last call, as the game has lived them. While the machine sleeps it lives none.</param>
    public void UpdateSynchronizationTime(float _time)
    {
        var now = Utils.TimeHelp.MachineNow;
        curSynchronizationTime += Math.Max(_time, (float)(now - _lastSecond).TotalSeconds);
        _lastSecond = now;
        if (curSynchronizationTime < SynchronizationTime)
            return;

        curSynchronizationTime = 0;
        Stage.Begin(() => RpcServerInfo(false));
    }

    /// <summary>Whether this game is among the versions from the first to the second.</summary>
    public static bool CheckVersion(List<int> Version) =>
        Version is [var lowest, var highest, ..] && StandaloneGame.Instance!.clientVersion is var own && lowest <= own && own <= highest;

    /// <summary>The game server for this version, from the server-state document; the last entry that fits holds.</summary>
    public ServerStateData? GetServerStateData(string _jsonData) => FindEntry<ServerStateData>(_jsonData);

    public void GetAnnouncementJsonData(string _jsonData) => CurAnnouncement = FindEntry<AnnouncementData>(_jsonData) ?? CurAnnouncement;

    public string GetAnnouncementContent() => CurAnnouncement is not { } data
        ? ""
        : ClientEntry.Localization.Language == Language.ChineseSimplified ? data.CN : data.EN;

    private bool CheckServerVersion(int lowest)
    {
        var game = StandaloneGame.Instance!;
        game.serverVersion = lowest;
        if (game.clientVersion >= lowest)
            return true;

        ChannelLogic.SendAnalyticsEvent(AnalyticsEvent.Version_illegal, ("version", game.clientVersion.ToString()));
        var front = ClientEntry.initController.Front;
        front.Ask("Tips_UpdateInfo", "Tips_Sure",
            () =>
            {
                ChannelLogic.SendAnalyticsEvent(AnalyticsEvent.Version_illegal_result, ("reason", "JumpStore"));
                ChannelLogic.JumpStore();
            },
            "Tips_Exit", () =>
            {
                ChannelLogic.SendAnalyticsEvent(AnalyticsEvent.Version_illegal_result, ("reason", "Cancel"));
                front.Quit();
            });
        return false;
    }

    private static T? FindEntry<T>(string json)
        where T : VersionedEntry
    {
        T? found = null;
        foreach (var (name, value) in JsonSerializer.Deserialize<Dictionary<string, JsonElement>>(json) ?? [])
        {
            try
            {
                if (value.Deserialize<T>() is { } entry && CheckVersion(entry.Version))
                    found = entry;
            }
            catch (JsonException e)
            {
                Utils.Debugger.LogError($"The entry \"{name}\" of a document can't be read", e); // the others still count
            }
        }

        return found;
    }
}

/// <summary>An entry of a public document.</summary>
public abstract record VersionedEntry
{
    /// <summary>The lowest and the highest client version it is for.</summary>
    public required List<int> Version { get; init; }
}

/// <summary>Which game server to play on, and until when it is under maintenance (0 = it is not).</summary>
public sealed record ServerStateData(long MaintainEndTime) : VersionedEntry
{
    public required string Ip
    {
        get;
        init => field = Uri.CheckHostName(value) == UriHostNameType.Unknown ? throw new JsonException($"\"{value}\" is no host") : value;
    }

    public required int Port
    {
        get;
        init => field = value is > 0 and <= ushort.MaxValue ? value : throw new JsonException($"{value} is no port");
    }
}

/// <summary>A notice to the players, in Chinese and in English for everybody else.</summary>
public sealed record AnnouncementData(string CN, string EN, int Type) : VersionedEntry;
