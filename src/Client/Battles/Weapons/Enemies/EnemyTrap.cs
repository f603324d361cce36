namespace Gloamfield.Client.Battles.Weapons.Enemies;

/// <summary>A place that an enemy's attack leaves behind: it hurts the hero for a while.</summary>
public sealed class EnemyTrap : DamageArea
{
    /// <summary>Seconds that it lasts.</summary>
    public float DestoryTime = 3;

    /// <summary>A diameter.</summary>
    public float Range = 1;

    /// <summary>How its damage is counted for the weapon; a target takes the weapon's own.</summary>
    public float DmgRatio = 1;

    /// <summary>Seconds between two hits.</summary>
    public float DmgInerval = 0.1f;

    private Action<float>? _release;

    /// <summary>Begins to hurt, where it was placed.</summary>
    public void InitTrap(BaseWeapon weapon, int hitDamage)
    {
        modifySize = false; // it is drawn as wide as it hurts, whatever has left it
        InitBaseData(weapon);
        SetActorType(hitEnemy: false);
        InitDangerousArea(Range, DmgInerval);
        damage = (int)MathF.Ceiling(DmgRatio * hitDamage);
        IsInit = true;
        SchedulerTrigger(DestoryTime, _release ??= _ => BattleEntityPool.Release(this));
    }

    protected override void OnLateUpdated(float seconds)
    {
        if (IsInit)
            UpdateArea(seconds);
    }
}
