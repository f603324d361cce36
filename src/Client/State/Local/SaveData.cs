namespace Gloamfield.Client.State;

/// <summary>What this machine keeps of the player's game. Names and order are those of the file; times are the server's.</summary>
public sealed class SaveData
{
    /// <summary>When it was last written.</summary>
    public long offlineTime;

    public long lastLoginTime;

    /// <summary>The level that is chosen for the next battle; below 0 the newest.</summary>
    public int Levelid = -1;

    /// <summary>When the rules of the day's special last showed themselves.</summary>
    public long BuffInfoWindow;

    /// <summary>When the month card was last recommended before a film.</summary>
    public long isFirstWatchAds;

    /// <summary>The opening story has been seen.</summary>
    public bool beginPlot;

    /// <summary>Openings that an older game has shown; the server keeps them now, as it does the tutorial's steps.</summary>
    public List<int> FuncIds = [];

    public List<int> guideIds = [];

    /// <summary>The levels that were entered at least once.</summary>
    public List<int> fightLevels = [];

    public long FollowUpTime;
    public bool FollowUpNoPopSevenDay;
    public long SuppressingFireTime;
    public bool SuppressingFireNoPopOneDay;

    /// <summary>The day for which the offer of drawings was silenced.</summary>
    public long AdEquipLimitGift;

    /// <summary>Films watched in all.</summary>
    public int AdCount;

    /// <summary>Places of films that were watched in vain: the next one there is spared.</summary>
    public List<string> sparedFilms = [];

    /// <summary>Places of films whose reward is on its way, by the id of the call that asks for it.</summary>
    public Dictionary<long, string> askedFilms = [];

    /// <summary>The kinds of activity that the player has taken part in.</summary>
    public List<int> activityParticipates = [];

    /// <summary>A battle waits to be gone on with.</summary>
    public bool hasFightData;

    /// <summary>The hero was dead when the game was last left.</summary>
    public bool deadState;

    public SaveFightData fightData = new();

    /// <summary>The server's seed from before the battle was asked for.</summary>
    public string seedBeforeStart = "";

    /// <summary>The server's seed of the saved battle; empty before its first wave.</summary>
    public string fightSeed = "";

    /// <summary>How the battle ended, until the server has settled it.</summary>
    public Settlement? settlement;

    /// <summary>Whose game this is; empty before the first login.</summary>
    public string owner = "";

    public void ClearBattleData() => (hasFightData, deadState, fightSeed, fightData) = (false, false, "", new SaveFightData());
}

/// <summary>The end of a battle as the server is told it. Sent twice, it counts once.</summary>
/// <param name="OldLevel">The highest level that could be played before it.</param>
public sealed record Settlement(string Call, string Payload, int OldLevel);
