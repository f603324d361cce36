using Gloamfield.Shared.Tables;

namespace Gloamfield.Client.State;

/// <summary>An accessory.</summary>
public sealed class AccessoryModel(DRAccessory table)
{
    private const int Attack = 0;
    private const int Health = 1;

    public DRAccessory Table => table;

    public int Atk => table.Type == Attack ? table.Add : 0;

    public int Hp => table.Type == Health ? table.Add : 0;

    /// <summary>Ids of the effects that its quality has unlocked.</summary>
    public List<int> equipEffs { get; } = EquipmentEffects.Unlocked(table.Quality, table.QualitySkill, table.EquipmentEff);
}
