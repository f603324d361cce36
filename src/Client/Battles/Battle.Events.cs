namespace Gloamfield.Client.Battles;

// What the HUD and a few others want to hear. Nobody has to listen.
public sealed partial class Battle
{
    /// <summary>So many enemies are alive.</summary>
    public Action<int>? OnEnemyAmountUpdateEvent { get; set; }

    /// <summary>The hero has climbed one level.</summary>
    public Action? OnHeroLvUpEvent { get; set; }

    public Action<bool>? OnEnemyDeadEvent { get; set; }

    /// <summary>All gold of this battle.</summary>
    public Action<int>? OnGoldUpdateEvent { get; set; }

    public Action? OnHeroExpUpdateEvent { get; set; }

    /// <summary>A large wave or a boss is about to come.</summary>
    public Action<EventAlerts>? OnAlertsEvent { get; set; }

    /// <summary>The hero is dead, but may be revived.</summary>
    public Action? OnOpenResurrectionEvent { get; set; }

    /// <summary>A drop that an arrow shall point to.</summary>
    public Action<Transform>? OnDropItemArrowAddEvent { get; set; }

    /// <summary>The hero has got a weapon, or one of its weapons a level.</summary>
    public Action? OnHeroGetWeaponEvent { get; set; }

    /// <summary>A battle that was left stands again as it was.</summary>
    public Action? OnRefreshUI { get; set; }

    /// <summary>Answers with the weapon that a crate shall hold.</summary>
    public Func<DRWeapon?>? OnPickWeaponEvent { get; set; }

    /// <summary>The main weapon's id and its new level.</summary>
    public Action<int, int>? OnMainWeaponLevUpEvent { get; set; }

    /// <summary>A weapon, its new level, and whether it is the hero's.</summary>
    public Action<DRWeapon, int, bool>? OnWeaponLevUpEvent { get; set; }
}
