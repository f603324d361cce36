namespace Gloamfield.Shared.Tables;

/// <summary>What a piece of equipment, an accessory or a pet does besides its numbers.</summary>
public sealed class DREquipmentEff : GameDataRowBase
{
    /// <summary>Nothing reads it.</summary>
    public string Name { get; private set; } = "";

    public string Desc { get; private set; } = "";

    /// <summary>Of one group only the highest id works.</summary>
    public int Group { get; private set; }

    /// <summary>When it acts; 0 is always.</summary>
    public int Condition { get; private set; }

    /// <summary>What it does; 0 raises an attribute.</summary>
    public int Type { get; private set; }

    /// <summary>The attribute, or a threshold, interval or chance.</summary>
    public float Param1 { get; private set; }

    public float Param2 { get; private set; }
    public float Param3 { get; private set; }

    /// <summary>Most that lost health can add up to.</summary>
    public float Max { get; private set; }

    /// <summary><see cref="DRBuff"/> ids it grants.</summary>
    public List<int> BuffList { get; private set; } = [];

    public string EffectRes { get; private set; } = "";

    /// <summary><see cref="DRWeapon"/> ids whose special effects it unlocks.</summary>
    public List<int> WeaponList { get; private set; } = [];

    /// <summary>1 lists it in the accessories' summary.</summary>
    public int AccessoryType { get; private set; }

    /// <summary>A pet's effect that works even when the pet stays at home.</summary>
    public bool IsAllEffective { get; private set; }

    public override void Parse(string[] cells)
    {
        var cell = new CellReader(this, cells);
        Id = cell.Int();
        Name = cell.Text();
        Desc = cell.Text();
        Group = cell.Int();
        Condition = cell.Int();
        Type = cell.Int();
        Param1 = cell.Float();
        Param2 = cell.Float();
        Param3 = cell.Float();
        Max = cell.Float();
        BuffList = cell.IntList();
        EffectRes = cell.Text();
        WeaponList = cell.IntList();
        AccessoryType = cell.Int();
        IsAllEffective = cell.Bool();
    }
}
