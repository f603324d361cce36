using Gloamfield.Client.Battles.Actors;

namespace Gloamfield.Client.Battles.Equipment;

/// <summary>A burst that hurts all around a place and throws nobody back.</summary>
public sealed class EquipEff_RangeDmg : EquipEff_SuperShockWave
{
    public void InitRangeDmg(Hero hero, Vector2 position, float radius, float hurtRate) =>
        InitShockWave(hero, position, radius, repel: 0, hurtRate);
}
