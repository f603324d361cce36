namespace Gloamfield.Client.Battles.Traps;

/// <summary>Falls from the sky and strikes once.</summary>
public sealed class Meteorite : LevelTrap
{
    /// <summary>Shown where it strikes.</summary>
    public string ExplodeRes = "";

    private Action? _strike;

    protected override float ComesFor => EffectEventTime;

    protected override void Begin()
    {
        base.Begin();
        SetHitEvent(_strike ??= Strike);
    }

    private void Strike()
    {
        SimplePlayEffect(ExplodeRes, WPosition, 2 * WarningRadius);
        if (HasHero)
            HurtHero();
    }
}
