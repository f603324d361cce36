namespace Gloamfield.Shared.Tables;

/// <summary>One wave of enemies; levels string them together.</summary>
public sealed class DRWaves : GameDataRowBase
{
    /// <summary>Multiplies the enemies' attack.</summary>
    public float AtkGrow { get; private set; }

    /// <summary>Multiplies the enemies' hit points.</summary>
    public float HpGrow { get; private set; }

    /// <summary>Multiplies the enemies' speed.</summary>
    public float SpeedGrow { get; private set; }

    /// <summary>Endless arena: inner radius of the spawn ring. Others: half the width of the spawn band.</summary>
    public float RadiusMin { get; private set; }

    /// <summary>Endless arena: outer radius of the spawn ring. Others: half its height.</summary>
    public float RadiusMax { get; private set; }

    /// <summary>How far inward of the band's edge an enemy may appear; not in endless arenas.</summary>
    public float SpawnParam { get; private set; }

    /// <summary>Smallest and largest distance from the hero at which traps appear.</summary>
    public List<float> TrapRefresh { get; private set; } = [];

    /// <summary>Most enemies of the wave alive at once.</summary>
    public int EnemyMax { get; private set; }

    /// <summary>Seconds before each normal group starts; a group without an entry starts at once.</summary>
    public List<float> DelaySpawn { get; private set; } = [];

    /// <summary>"(enemy, interval in ms, enemies per batch, batches, from direction, towards direction)"; 0 batches go on and on.</summary>
    public List<string> NormalEnemyGroup { get; private set; } = [];

    /// <summary>"(enemy, amount, from direction)".</summary>
    public List<string> EliteEnemyGroup { get; private set; } = [];

    /// <summary>"(enemy, amount)"; one of the entries is drawn.</summary>
    public List<string> BOSSGroup { get; private set; } = [];

    /// <summary>Fence put up around the hero when the boss of the next wave is announced.</summary>
    public string BattleWalls { get; private set; } = "";

    /// <summary><see cref="DRDrop"/> ids rolled for every normal enemy that dies.</summary>
    public List<int> NormalEnemyDrops { get; private set; } = [];

    /// <summary><see cref="DRDrop"/> ids rolled for every elite that dies.</summary>
    public List<int> EliteEnemyDrops { get; private set; } = [];

    /// <summary><see cref="DRDrop"/> ids rolled when the boss dies.</summary>
    public List<int> BOSSDrops { get; private set; } = [];

    /// <summary>Finds on the ground: "(nearest, farthest, interval in ms, most rolls, drop, 1 to share the count)".</summary>
    public List<string> NatureDrops { get; private set; } = [];

    /// <summary>Hits that a weapon or pet chest takes: smallest, first too large.</summary>
    public List<int> SkillAtkTimes { get; private set; } = [];

    /// <summary>Announced shortly before the next wave: <see cref="TableDefine.EventAlerts"/>.</summary>
    public int EventAlerts { get; private set; }

    /// <summary>The camera steps back when the wave starts.</summary>
    public bool FarCam { get; private set; }

    public override void Parse(string[] cells)
    {
        var cell = new CellReader(this, cells);
        Id = cell.Int();
        AtkGrow = cell.Float();
        HpGrow = cell.Float();
        SpeedGrow = cell.Float();
        RadiusMin = cell.Float();
        RadiusMax = cell.Float();
        SpawnParam = cell.Float();
        TrapRefresh = cell.FloatList();
        EnemyMax = cell.Int();
        DelaySpawn = cell.FloatList();
        NormalEnemyGroup = cell.TextList();
        EliteEnemyGroup = cell.TextList();
        BOSSGroup = cell.TextList();
        BattleWalls = cell.Text();
        NormalEnemyDrops = cell.IntList();
        EliteEnemyDrops = cell.IntList();
        BOSSDrops = cell.IntList();
        NatureDrops = cell.TextList();
        SkillAtkTimes = cell.IntList();
        EventAlerts = cell.Int();
        FarCam = cell.Bool();
    }
}
