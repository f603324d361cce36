using Gloamfield.Client.Battles.Actors;

namespace Gloamfield.Client.State;

/// <summary>What the client remembers during one login and tells nobody.</summary>
public sealed partial class GameData : IGlobalData
{
    /// <summary>What the piggy bank held before the last battle.</summary>
    public int BanklastValue { get; set; }

    /// <summary>The main screen is to show the piggy bank.</summary>
    public bool OpenBank { get; set; }

    /// <summary>The highest player level that has been celebrated.</summary>
    public int LastPlayerLevel { get; set; }

    /// <summary>The testers' switch that lets every level be chosen.</summary>
    public bool OpenAllLevel { get; set; }

    /// <summary>Item id to count of what the server has last given, until it is shown.</summary>
    public Dictionary<int, int> cacheNewItem { get; } = [];

    public ReceiveInfo receiveinfo { get; } = new();

    public HeroModel heroModel { get; } = new();

    public PlayerModel playerModel { get; } = new();
}
