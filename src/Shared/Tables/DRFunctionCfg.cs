namespace Gloamfield.Shared.Tables;

/// <summary>When a function of the game opens; the id is a <see cref="TableDefine.Function"/>. The server may overrule it.</summary>
public sealed class DRFunctionCfg : GameDataRowBase
{
    public string Name { get; private set; } = "";
    public string Icon { get; private set; } = "";

    /// <summary><see cref="TableDefine.OpenFuncCondition"/>.</summary>
    public int ConditionsType { get; private set; }

    /// <summary>The level whose waves count.</summary>
    public int Level { get; private set; }

    /// <summary>What the condition compares with.</summary>
    public int ConditionsValue { get; private set; }

    /// <summary>How its button looks until then: <see cref="TableDefine.OpenFuncType"/>.</summary>
    public int OpenType { get; private set; }

    /// <summary>Nothing reads it.</summary>
    public int OpenValue { get; private set; }

    /// <summary>Opening it is announced.</summary>
    public bool UnLockTips { get; private set; }

    /// <summary>Its icon flies to its button.</summary>
    public bool FlyAnim { get; private set; }

    /// <summary>False keeps it closed whatever the condition says.</summary>
    public bool State { get; private set; }

    public override void Parse(string[] cells)
    {
        var cell = new CellReader(this, cells);
        Id = cell.Int();
        Name = cell.Text();
        Icon = cell.Text();
        ConditionsType = cell.Int();
        Level = cell.Int();
        ConditionsValue = cell.Int();
        OpenType = cell.Int();
        OpenValue = cell.Int();
        UnLockTips = cell.Bool();
        FlyAnim = cell.Bool();
        State = cell.Bool();
    }
}
