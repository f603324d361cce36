namespace Gloamfield.Shared.Tables;

/// <summary>A weapon of a hero, pet or enemy, an evolved weapon or a passive item.</summary>
public sealed class DRWeapon : GameDataRowBase
{
    public string Name { get; private set; } = "";

    /// <summary>One text for each weapon level.</summary>
    public List<string> Desc { get; private set; } = [];

    /// <summary>1 weapon, 2 passive, 3 evolved, 4 enemy's, 5 pet's, 6 pet's evolved.</summary>
    public int Type { get; private set; }

    /// <summary>Prefix of the hero's clips while this is the main weapon.</summary>
    public string Animation { get; private set; } = "";

    /// <summary>Slot of the hero's skeleton that shows the weapon.</summary>
    public string SkeletalSlot { get; private set; } = "";

    /// <summary>What is attached there.</summary>
    public string SlotSkin { get; private set; } = "";

    /// <summary>Offered at a level-up: 0 never, 1 always, 2 after level <see cref="ConditionParam"/> is passed.</summary>
    public int AppearConditions { get; private set; }

    public int ConditionParam { get; private set; }
    public string Icon { get; private set; } = "";

    /// <summary>Template of the shot or area.</summary>
    public string WeaponRes { get; private set; } = "";

    /// <summary>Template of a second one.</summary>
    public string WeaponResOther { get; private set; } = "";

    /// <summary>Number that the weapon's template begins with; each family has its own class.</summary>
    public int WeaponType { get; private set; }

    /// <summary>Data asset of an enemy's weapon.</summary>
    public string EnemyWeaponData { get; private set; } = "";

    /// <summary><see cref="DRWeapon"/> ids of the partners that let it evolve.</summary>
    public List<int> Compose { get; private set; } = [];

    /// <summary>What each partner turns it into; parallel to <see cref="Compose"/>.</summary>
    public List<int> CompositeResults { get; private set; } = [];

    /// <summary>Passives: the attribute raised.</summary>
    public int AdditionType { get; private set; }

    /// <summary>Passives: percent at each level, each replacing the one before.</summary>
    public List<int> AdditionValue { get; private set; } = [];

    /// <summary>Distance a hit pushes.</summary>
    public float Knockback { get; private set; }

    /// <summary>Distance the last hit pushes.</summary>
    public float DeadKnockback { get; private set; }

    /// <summary><see cref="DRAudio"/> id; 0 is silent.</summary>
    public int HitSound { get; private set; }

    /// <summary><see cref="DRAudio"/> id of the shot.</summary>
    public int SkillBeginSound { get; private set; }

    /// <summary>True plays that sound once for all shots of an emission, false for each.</summary>
    public bool BeginSoundTimes { get; private set; }

    /// <summary><see cref="DRAudio"/> id of a loop while the weapon acts.</summary>
    public int SkillContinueSound { get; private set; }

    /// <summary>x and y of a fixed direction; empty takes aim.</summary>
    public List<int> SkillDirection { get; private set; } = [];

    public override void Parse(string[] cells)
    {
        var cell = new CellReader(this, cells);
        Id = cell.Int();
        Name = cell.Text();
        Desc = cell.TextList();
        Type = cell.Int();
        Animation = cell.Text();
        SkeletalSlot = cell.Text();
        SlotSkin = cell.Text();
        AppearConditions = cell.Int();
        ConditionParam = cell.Int();
        Icon = cell.Text();
        WeaponRes = cell.Text();
        WeaponResOther = cell.Text();
        WeaponType = cell.Int();
        EnemyWeaponData = cell.Text();
        Compose = cell.IntList();
        CompositeResults = cell.IntList();
        AdditionType = cell.Int();
        AdditionValue = cell.IntList();
        Knockback = cell.Float();
        DeadKnockback = cell.Float();
        HitSound = cell.Int();
        SkillBeginSound = cell.Int();
        BeginSoundTimes = cell.Bool();
        SkillContinueSound = cell.Int();
        SkillDirection = cell.IntList();
    }
}
