namespace Gloamfield.Shared.Tables;

/// <summary>One playable level of any kind.</summary>
public sealed class DRLevel : GameDataRowBase
{
    public string Name { get; private set; } = "";
    public string Desc { get; private set; } = "";

    /// <summary><see cref="TableDefine.Level.LevelType"/>.</summary>
    public int Type { get; private set; }

    /// <summary>How often an advertisement may be watched here for a bomb and for a magnet.</summary>
    public List<int> AdProp { get; private set; } = [];

    /// <summary>How the level is won: <see cref="TableDefine.Level.PassType"/>.</summary>
    public int PassType { get; private set; }

    /// <summary>Enemies to kill, the boss's enemy id, or seconds to survive.</summary>
    public int PassTypeParam { get; private set; }

    /// <summary>Art scenes, one of which is chosen when a battle starts.</summary>
    public List<string> Res { get; private set; } = [];

    /// <summary>Shape of the arena: 0 endless, 1 vertical, 2 a rectangle.</summary>
    public int MapType { get; private set; }

    /// <summary>Picture on the battle page and in the chapter list.</summary>
    public string Icon { get; private set; } = "";

    /// <summary>For taking part, item id to count.</summary>
    public Dictionary<int, int> JoinReward { get; private set; } = [];

    /// <summary>For a win, item id to count.</summary>
    public Dictionary<int, int> VictoryReward { get; private set; } = [];

    /// <summary>Items laid out in a row in front of the hero at the start.</summary>
    public List<int> InitialBox { get; private set; } = [];

    /// <summary>The same row for a player who may still take diamond boxes; empty means <see cref="InitialBox"/>.</summary>
    public List<int> InitialBox1 { get; private set; } = [];

    /// <summary>Experience gems scattered at the start: item id, count, smallest and largest distance.</summary>
    public List<int> InitialExp { get; private set; } = [];

    /// <summary>Second of fight time at which each wave starts; parallel to <see cref="EnemyWaves"/>.</summary>
    public List<int> WavesTime { get; private set; } = [];

    /// <summary><see cref="DRWaves"/> ids in order.</summary>
    public List<int> EnemyWaves { get; private set; } = [];

    /// <summary>Diamond turntable: how many prizes a draw gives, as "count,weight". Level 1 speaks for all.</summary>
    public List<string> DiamondBoxNumber { get; private set; } = [];

    /// <summary>Diamond turntable: what lies on the ring, as "item,slots,amount". Level 1 speaks for all.</summary>
    public List<string> DiamondBoxGear { get; private set; } = [];

    /// <summary>Gold turntable, like <see cref="DiamondBoxNumber"/>.</summary>
    public List<string> CoinBoxNumber { get; private set; } = [];

    /// <summary>Gold turntable, like <see cref="DiamondBoxGear"/>.</summary>
    public List<string> CoinBoxGear { get; private set; } = [];

    /// <summary>Gold that comes with a draw, in tens: "smallest,first too large".</summary>
    public string RandomGold { get; private set; } = "";

    /// <summary>What each of the three chapter boxes asks for, in the unit of <see cref="PassType"/>.</summary>
    public List<int> PresentsTime { get; private set; } = [];

    /// <summary><see cref="DRLeveBuff"/> ids that act from the start.</summary>
    public List<int> Term { get; private set; } = [];

    /// <summary>Multiplies the attack of every enemy.</summary>
    public float Atk { get; private set; }

    /// <summary>Multiplies the hit points of every enemy.</summary>
    public float Hp { get; private set; }

    /// <summary>First chapter box, item id to count.</summary>
    public Dictionary<int, int> ChallengeRewardBox1 { get; private set; } = [];

    /// <summary>Second chapter box.</summary>
    public Dictionary<int, int> ChallengeRewardBox2 { get; private set; } = [];

    /// <summary>Third chapter box.</summary>
    public Dictionary<int, int> ChallengeRewardBox3 { get; private set; } = [];

    /// <summary><see cref="DREnemy"/> ids to pick from when a rule asks for any enemy.</summary>
    public List<int> RandomEnemys { get; private set; } = [];

    /// <summary>The level's own choice of weapons; empty offers whatever the player has unlocked.</summary>
    public List<int> LevelWeapon { get; private set; } = [];

    /// <summary><see cref="DRAudio"/> id of the music; 0 keeps the usual one.</summary>
    public int LevelBgm { get; private set; }

    /// <summary><see cref="DRDrop"/> ids that never appear on the ground here.</summary>
    public List<int> DisableDropItem { get; private set; } = [];

    /// <summary>Gifts offered after a defeat.</summary>
    public List<int> LossGift { get; private set; } = [];

    /// <summary>Gifts offered after a win.</summary>
    public List<int> WinGift { get; private set; } = [];

    /// <summary>Nothing reads it.</summary>
    public List<int> BattleGift { get; private set; } = [];

    public override void Parse(string[] cells)
    {
        var cell = new CellReader(this, cells);
        Id = cell.Int();
        Name = cell.Text();
        Desc = cell.Text();
        Type = cell.Int();
        AdProp = cell.IntList();
        PassType = cell.Int();
        PassTypeParam = cell.Int();
        Res = cell.TextList();
        MapType = cell.Int();
        Icon = cell.Text();
        JoinReward = cell.IntMap(nameof(JoinReward));
        VictoryReward = cell.IntMap(nameof(VictoryReward));
        InitialBox = cell.IntList();
        InitialBox1 = cell.IntList();
        InitialExp = cell.IntList();
        WavesTime = cell.IntList();
        EnemyWaves = cell.IntList();
        DiamondBoxNumber = cell.TextList();
        DiamondBoxGear = cell.TextList();
        CoinBoxNumber = cell.TextList();
        CoinBoxGear = cell.TextList();
        RandomGold = cell.Text();
        PresentsTime = cell.IntList();
        Term = cell.IntList();
        Atk = cell.Float();
        Hp = cell.Float();
        ChallengeRewardBox1 = cell.IntMap(nameof(ChallengeRewardBox1));
        ChallengeRewardBox2 = cell.IntMap(nameof(ChallengeRewardBox2));
        ChallengeRewardBox3 = cell.IntMap(nameof(ChallengeRewardBox3));
        RandomEnemys = cell.IntList();
        LevelWeapon = cell.IntList();
        LevelBgm = cell.Int();
        DisableDropItem = cell.IntList();
        LossGift = cell.IntList();
        WinGift = cell.IntList();
        BattleGift = cell.IntList();
    }
}
