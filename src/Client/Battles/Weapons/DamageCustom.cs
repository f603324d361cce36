using Gloamfield.Client.Battles.Actors;

namespace Gloamfield.Client.Battles.Weapons;

/// <summary>Hits everybody in a circle whenever it is told to.</summary>
public class DamageCustom : BaseWeaponEntity
{
    /// <summary>It spares whom it has hit within the last <see cref="damageInterval"/> seconds.</summary>
    public bool enemiesDmgTime;

    public float damageInterval = 0.5f;

    private Dictionary<IAtkable, double>? _enemies; // when each was hit

    public void CastDamage()
    {
        foreach (var found in OverlapCircleAll(range))
        {
            if (found.Object.Get<IAtkable>() is not { } target)
                continue;
            if (enemiesDmgTime && !(_enemies ??= []).TryAdd(target, Stage.Clock.GameTime))
                continue;
            ProcessActor(found, target);
            DamageEvent(target);
        }

        TickEnemiesTime();
    }

    /// <summary>Counts all who are in the circle now as just hit.</summary>
    protected void SpareAll()
    {
        (_enemies ??= []).Clear();
        foreach (var found in OverlapCircleAll(range))
        {
            if (found.Object.Get<IAtkable>() is { } target)
                _enemies[target] = Stage.Clock.GameTime;
        }
    }

    private void TickEnemiesTime()
    {
        if (_enemies == null)
            return;
        foreach (var (target, hitAt) in _enemies)
        {
            if (Stage.Clock.GameTime - hitAt >= damageInterval)
                _enemies.Remove(target);
        }
    }
}
