/*
 * Names the conditions and the kinds of equipment effects as two separate numberings. No member
 * has an explicit value, so each one's number is its position, counted from 0.
 */
namespace Gloamfield.Shared.Tables;

public partial class TableDefine
{
    /// <summary>When an effect of a piece of equipment, an accessory or a pet acts.</summary>
    public enum EquipmentEffCondition
    {
        /// <summary>
        /// Append new conditions at the end: one inserted higher up shifts all numbers after it.
        /// Always is 0 and HpLose 18.
        /// </summary>
        Always,
        Resurrection,
        EnemyFullHp,
        Hurt,
        GetBuff,
        HPGreater,
        HpLess,
        MovingDis,
        EnemyAround,
        PickFood,
        Crit,
        Moving,
        KillEnemyCount,
        KillEnemy,
        KillEliteBoss,
        GetShield,
        RangeDmgReductioning,
        Invincible,
        HpLose,
    }

    /// <summary>What such an effect does.</summary>
    public enum EquipmentEffType
    {
        Attribute,
        Buff,
        HitDmgUp,
        AdditionalDamage,
        Invincible,
        Lightning,
        RangeDmgReduction,
        SuperShockWave,
        ShockWave,
        RecoverySec,
        Recovery,
        ShieldBuff,
        ShieldShockWave,
        /// <summary>
        /// Keeps number 13 occupied; without it RangeDmg would drop from 14 to 13.
        /// </summary>
        None13,
        RangeDmg,
        DoubleBuff,
        FollowMagicField,
        MagicField,
        MagicFieldDmgUp,
        MagicFieldRangeUp,
        Resurrection,
        UnlockWeaponEffect,
    }
}
