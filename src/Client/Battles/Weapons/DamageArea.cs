namespace Gloamfield.Client.Battles.Weapons;

/// <summary>A place that hits everybody in it, again and again.</summary>
public class DamageArea : DamageCustom
{
    private const float SeenFirst = 0.25f; // seconds: nobody can heed what appears under his next step

    private float _time;

    /// <summary>Seconds between two casts.</summary>
    protected float Interval { get; set; } = 0.1f;

    protected void InitArea(float diameter, float interval)
    {
        range = diameter;
        Interval = interval;
        _time = 0;
    }

    /// <summary>
    /// Hits whoever steps in at once, and from then on in intervals of his own. Who stands here as it begins has just been hit by what
    /// has left it: he has one interval to get away.
    /// </summary>
    protected void InitDangerousArea(float diameter, float interval)
    {
        InitArea(diameter, 0);
        _time = -SeenFirst;
        (enemiesDmgTime, damageInterval) = (true, interval);
        SpareAll();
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
