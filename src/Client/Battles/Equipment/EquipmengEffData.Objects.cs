using Gloamfield.Client.Battles.Actors;
using Gloamfield.Client.Battles.Weapons;

namespace Gloamfield.Client.Battles.Equipment;

// What effects put into the arena.
public sealed partial class EquipmengEffData
{
    /// <summary>Sends lightning from the hero from one enemy to the next.</summary>
    public void Lighting() => Take<EquipEff_Lighting>()?.InitLighting(owner, (int)Table.Param2, Table.Param3, Table.BuffList);

    /// <summary>Throws enemies back.</summary>
    public void ShockWave() =>
        Take<EquipEff_SuperShockWave>()?.InitShockWave(owner, owner.WPosition, Table.Param1, Table.Param2, Table.Param3);

    /// <summary>Throws enemies back and sweeps away their shots.</summary>
    public void SuperShockWave() => Take<EquipEff_SuperShockWave>()?.InitSuperShockWave(owner, Table.Param1, Table.Param2);

    /// <summary>Hurts all around a place.</summary>
    public void RangeDmg(Vector2 position) => Take<EquipEff_RangeDmg>()?.InitRangeDmg(owner, position, Table.Param1, Table.Param2);

    /// <summary>Lays a field that hurts those who stand in it.</summary>
    /// <param name="parent">It goes with this one, for the whole battle; without one it stays where it is for its time.</param>
    public void MagicField(Vector2 position, Hero? parent)
    {
        if (Take<EquipEff_MagicField>(parent) is not { } field)
            return;
        if (parent != null)
            field.SetParent(parent.Transform, autoDelete: false);
        else
            field.SetEffect(position, autoReturn: false);
        field.InitMagicField(owner, Table.Param1, parent == null ? Table.Param2 : 0);
    }

    private T? Take<T>(Hero? parent = null) where T : EquipmentEffIns =>
        BattleEntityPool.Get<T>(Table.EffectRes, BattleEntityPool.EntityType.Weapon, parent);
}
