namespace Gloamfield.Client.Battle.Weapons;

/// <summary>A place that hits everybody in it until its duration is over.</summary>
public abstract class LastingArea : DamageArea
{
    protected override void OnLateUpdated(float seconds)
    {
        UpdateArea(seconds);
        duration -= seconds;
        if (duration <= 0)
            TimeOver();
    }

    protected virtual void TimeOver() => BattleEntityPool.Release(this);
}
