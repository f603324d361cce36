namespace Gloamfield.Client.Battles.Weapons;

/// <summary>A place that hits everybody in it, again and again.</summary>
public class DamageArea : DamageCustom
{
    private float _time;

    /// <summary>Seconds between two casts.</summary>
    protected float Interval { get; set; } = 0.1f;

    protected void InitArea(float diameter, float interval)
    {
        range = diameter;
        Interval = interval;
        _time = 0;
    }

    /// <summary>To be called in each step. A long one casts once; the rest carries over.</summary>
    protected void UpdateArea(float seconds)
    {
        if (poolState)
            return;
        _time += seconds;
        if (_time < Interval)
            return;
        _time -= Interval;
        CastDamage();
    }
}
