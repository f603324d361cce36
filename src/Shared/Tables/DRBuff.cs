namespace Gloamfield.Shared.Tables;

/// <summary>Something that one actor does to another for a while.</summary>
public sealed class DRBuff : GameDataRowBase
{
    /// <summary>For people who read the table and the log, not for players.</summary>
    public string Name { get; private set; } = "";

    /// <summary>Nothing reads it.</summary>
    public string Icon { get; private set; } = "";

    /// <summary>Receiving it also triggers the actor's cheer.</summary>
    public bool Inspire { get; private set; }

    /// <summary>1 slow, 2 bleeding, 3 burn, 4 dizzy, 5 frozen, 100 recovery, 101 stronger, 102 weaker, 103 invincible.</summary>
    public int BuffType { get; private set; }

    /// <summary>Resistance helps against it.</summary>
    public bool Negative { get; private set; }

    /// <summary>Ends 0 after <see cref="Time"/>, 1 when its carrier is hurt, 2 when it is taken away.</summary>
    public int OverType { get; private set; }

    /// <summary>Seconds.</summary>
    public float Time { get; private set; }

    /// <summary>Seconds from tick to tick.</summary>
    public float TriggerTime { get; private set; }

    /// <summary>How often it stacks.</summary>
    public int OverlayTimes { get; private set; }

    /// <summary>What resistance shortens: <see cref="TableDefine.Skill.BuffResistanceType"/>.</summary>
    public int ResistanceType { get; private set; }

    /// <summary>Nothing reads it.</summary>
    public float Size { get; private set; }

    /// <summary>Points for each tick, harm or healing.</summary>
    public int Damage { get; private set; }

    /// <summary>What <see cref="DamageRatio"/> is a share of: 1 giver's attack, 2 giver's hit points, 3 and 4 the carrier's own.</summary>
    public int SourceAttr { get; private set; }

    /// <summary>Share added to <see cref="Damage"/> on each tick.</summary>
    public float DamageRatio { get; private set; }

    /// <summary>"attribute_share" of the carrier's own value.</summary>
    public string PowerChange { get; private set; } = "";

    /// <summary>"attribute_amount"; names the same attribute as <see cref="PowerChange"/>.</summary>
    public string FixedPowerChange { get; private set; } = "";

    /// <summary>Effect shown on the carrier.</summary>
    public string EffectRes { get; private set; } = "";

    public override void Parse(string[] cells)
    {
        var cell = new CellReader(this, cells);
        Id = cell.Int();
        Name = cell.Text();
        Icon = cell.Text();
        Inspire = cell.Bool();
        BuffType = cell.Int();
        Negative = cell.Bool();
        OverType = cell.Int();
        Time = cell.Float();
        TriggerTime = cell.Float();
        OverlayTimes = cell.Int();
        ResistanceType = cell.Int();
        Size = cell.Float();
        Damage = cell.Int();
        SourceAttr = cell.Int();
        DamageRatio = cell.Float();
        PowerChange = cell.Text();
        FixedPowerChange = cell.Text();
        EffectRes = cell.Text();
    }
}
