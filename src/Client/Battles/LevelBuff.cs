namespace Gloamfield.Client.Battles;

/// <summary>The rules that bend this battle, in the order in which they came.</summary>
public sealed class LevelBuff
{
    public List<LevelBuffData> Datas { get; } = [];

    /// <summary>Adds a rule; the same one may come twice. An id without a row is ignored.</summary>
    public void AddLevelBuff(int id)
    {
        if (Utils.Table.Load<DRLeveBuff>(id) is { } row)
            Datas.Add(new LevelBuffData(row));
    }
}

/// <summary>One rule in force.</summary>
public sealed class LevelBuffData(DRLeveBuff row)
{
    public DRLeveBuff LevelBuff => row;

    public int ID => row.Id;

    public LevelBuffType type => (LevelBuffType)row.Type;

    public float Param1 => row.Param1;

    public float Param2 => row.Param2;
}
