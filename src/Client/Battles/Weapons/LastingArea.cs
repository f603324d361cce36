namespace Gloamfield.Client.Battles.Weapons;

/// <summary>A place that hits everybody in it until its duration is over.</summary>
public abstract class LastingArea : DamageArea
{
    /// <summary>Begins with a size and a time of its own, whatever the weapon's are.</summary>
    protected void InitOwnArea(BaseWeapon weapon, float diameter, float interval, float seconds)
    {
        InitBaseData(weapon);
        InitArea(diameter, interval);
        SetScale(diameter);
        duration = seconds;
    }

    protected override void OnLateUpdated(float seconds)
    {
        UpdateArea(seconds);
        duration -= seconds;
        if (duration <= 0)
            TimeOver();
    }

    protected virtual void TimeOver() => BattleEntityPool.Release(this);
}
