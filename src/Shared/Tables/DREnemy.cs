namespace Gloamfield.Shared.Tables;

/// <summary>One kind of enemy.</summary>
public sealed class DREnemy : GameDataRowBase
{
    public string name { get; private set; } = "";

    /// <summary>What a boss is called besides his name as he makes his entrance.</summary>
    public string desc { get; private set; } = "";

    public string Icon { get; private set; } = "";

    /// <summary>Its template among the enemy entities.</summary>
    public string Model { get; private set; } = "";

    /// <summary>Before the wave's and the level's factors.</summary>
    public int Hp { get; private set; }

    /// <summary>Before the wave's and the level's factors.</summary>
    public int Atk { get; private set; }

    /// <summary>Nothing reads it.</summary>
    public int Def { get; private set; }

    /// <summary>Units per second, before the wave's factor.</summary>
    public float Speed { get; private set; }

    /// <summary>0 chases the hero, 1 walks as its wave directs and then fires.</summary>
    public int AI { get; private set; }

    /// <summary><see cref="DRWeapon"/> ids fired in turn when the enemy's moves call for them.</summary>
    public List<int> ComboSkill { get; private set; } = [];

    /// <summary><see cref="DRWeapon"/> ids that fire on their own cool-downs.</summary>
    public List<int> Skill { get; private set; } = [];

    /// <summary><see cref="DRWeapon"/> ids that fire only on demand.</summary>
    public List<int> TriggerSkill { get; private set; } = [];

    /// <summary><see cref="DRWeapon"/> ids that fire once, at death.</summary>
    public List<int> DeadSkill { get; private set; } = [];

    /// <summary><see cref="TableDefine.ActorType"/>.</summary>
    public int EnemyCategory { get; private set; }

    /// <summary>Nothing reads it.</summary>
    public bool BigBoss { get; private set; }

    /// <summary>x and y added to the place where it appears.</summary>
    public List<float> BirthOffset { get; private set; } = [];

    /// <summary>Entrance animation, during which it cannot be hurt; empty for none.</summary>
    public string DebutAction { get; private set; } = "";

    /// <summary>Seconds the camera shakes when it appears.</summary>
    public float ShakeTime { get; private set; }

    /// <summary>x and y of the push that the hero gets when it appears.</summary>
    public List<float> RepelledAxis { get; private set; } = [];

    /// <summary>Seconds that push lasts.</summary>
    public float RepelledTime { get; private set; }

    /// <summary>Nothing reads it.</summary>
    public float Size { get; private set; }

    /// <summary><see cref="DRDrop"/> ids rolled at death, after those of its wave.</summary>
    public List<int> Drop { get; private set; } = [];

    /// <summary>0 is pushed about freely, 1 never moves.</summary>
    public float Weight { get; private set; }

    public int Shield { get; private set; }

    public override void Parse(string[] cells)
    {
        var cell = new CellReader(this, cells);
        Id = cell.Int();
        name = cell.Text();
        desc = cell.Text();
        Icon = cell.Text();
        Model = cell.Text();
        Hp = cell.Int();
        Atk = cell.Int();
        Def = cell.Int();
        Speed = cell.Float();
        AI = cell.Int();
        ComboSkill = cell.IntList();
        Skill = cell.IntList();
        TriggerSkill = cell.IntList();
        DeadSkill = cell.IntList();
        EnemyCategory = cell.Int();
        BigBoss = cell.Bool();
        BirthOffset = cell.FloatList();
        DebutAction = cell.Text();
        ShakeTime = cell.Float();
        RepelledAxis = cell.FloatList();
        RepelledTime = cell.Float();
        Size = cell.Float();
        Drop = cell.IntList();
        Weight = cell.Float();
        Shield = cell.Int();
    }
}
