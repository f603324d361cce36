using Gloamfield.Client.Battles.Actors;

namespace Gloamfield.Client.Battles.Weapons.Enemies;

/// <summary>
/// The skills of an enemy. Some it uses by itself, one after the other, each when its cool-down is over; others in turn on command;
/// and some only when it dies.
/// </summary>
public sealed class EnemyWeaponControler : GameComponent
{
    private readonly List<BaseWeapon> _commandWeapons = [];
    private int _commandIndex;
    private float _busyFor;
    private Enemy _owner = null!;

    public List<BaseWeapon> equWeapons { get; } = [];

    /// <summary>It is using a skill: the cool-downs of all others stand still.</summary>
    public bool UseWeaponing => _busyFor > 0;

    /// <summary>Arms it with what it uses on command, in this order.</summary>
    public void InitCommandWeapon(List<int> weaponIds)
    {
        Destroy(_commandWeapons);
        foreach (var id in weaponIds)
        {
            if (Create(id, trigger: true) is { } weapon)
                _commandWeapons.Add(weapon);
        }
    }

    public void ClearEquipWeapon()
    {
        Destroy(equWeapons);
        _busyFor = 0;
    }

    /// <param name="trigger">It is not used by itself.</param>
    public BaseWeapon? EquipWeapon(int weaponId, bool trigger)
    {
        var weapon = Create(weaponId, trigger);
        if (weapon != null)
            equWeapons.Add(weapon);
        return weapon;
    }

    /// <summary>Uses a skill, and is busy with it for as long as that takes.</summary>
    public void ManualEmitter(BaseWeapon weapon)
    {
        weapon.CustomEmitter();
        _busyFor = MathF.Max(_busyFor, weapon.useDurationTime);
    }

    /// <summary>Uses the next of the skills that wait for a command.</summary>
    public void EmitterCommandWeapon()
    {
        if (_commandWeapons.Count == 0)
            return;
        if (_commandIndex >= _commandWeapons.Count)
            _commandIndex = 0;
        _commandWeapons[_commandIndex++].CustomEmitter();
    }

    /// <summary>Uses a skill now, whether the enemy had it before or not.</summary>
    public void ManualTriggerWeapon(int weaponId) =>
        (equWeapons.WithId(weaponId) ?? EquipWeapon(weaponId, trigger: true))?.CustomEmitter();

    /// <summary>Lets the enemy's first gun fire another weapon's pattern, from anywhere.</summary>
    public void ManualEmitterBallistic(Vector2 from, EnemyBallisticData pattern)
    {
        if (equWeapons.Find(static weapon => weapon.GetWeaponType() == WeaponType.EnemyBallistic) is EnemyBallisticWeapon gun)
            gun.ManualEmitter(from, pattern, manual: true);
        else
            Utils.Debugger.LogWarning("触发失败，没有弹幕武器! (the enemy has no gun to fire the pattern)");
    }

    protected override void OnWoken() => _owner = Object.GetAbove<Enemy>()!;

    protected override void OnLateUpdated(float seconds)
    {
        if (_owner.IsArriving || Battle.Instance.GameOver) // a fallen hero finds no more of them when he rises
            return;
        if (UseWeaponing)
        {
            _busyFor -= seconds;
            return;
        }

        for (var i = 0; i < equWeapons.Count && !UseWeaponing; i++) // one at a time: whatever else is due waits
        {
            var weapon = equWeapons[i];
            if (!weapon.IsTriggerWeapon && !weapon.Owner.IsDead && weapon.UpdateEnemyUseTime(seconds))
                ManualEmitter(weapon);
        }
    }

    private BaseWeapon? Create(int weaponId, bool trigger)
    {
        if (Utils.Table.Load<DRWeapon>(weaponId) is not { } row || WeaponTemplates.Create(row, Object) is not { } weapon)
            return null;
        weapon.SetTableData(row);
        if (trigger)
            weapon.SetTriggerWeapon();
        return weapon;
    }

    private static void Destroy(List<BaseWeapon> weapons)
    {
        foreach (var weapon in weapons)
            weapon.Object.Destroy();
        weapons.Clear();
    }
}
