/*
 * Flies a ring of blades out from the pet and back, once for each pass. Init readies the blades
 * and begins pass 0; each late update then centres the ring on the pet and sets one shared
 * distance for the blades. When a pass is over, the weapon supplies the next, or the ring ends
 * itself.
 */
using Gloamfield.Engine.Templates;

namespace Gloamfield.Client.Battles.Weapons.Pets.Quills;

/// <summary>The ring of blades. It travels with the pet, and whom one of its blades touches, it hits.</summary>
public sealed class SpinningBladeEff : DamageCollision
{
    public Template bladePrefab = null!;

    /// <summary>Carries the blades round.</summary>
    public RotationObject root = null!;

    private readonly List<SpinningBladeSubEff> _bladeList = [];
    private SpinningBlade _weapon = null!;
    private BladePass _pass;
    private int _passesDone;
    private float _way; // of this pass: out to its radius, and as far again

    public void Init(SpinningBlade weapon)
    {
        _weapon = weapon;
        modifySize = false;
        InitBaseData(weapon);
        // Blades are kept for reuse, so Amount must be at least 1, as Emitter ensures: with 0,
        // RingDirection would divide by zero.
        while (_bladeList.Count < weapon.Amount)
            _bladeList.Add(bladePrefab.Create<SpinningBladeSubEff>(root.Object));
        for (var i = 0; i < _bladeList.Count; i++)
        {
            _bladeList[i].Object.Active = i < weapon.Amount;
            _bladeList[i].Shoot(PetBaseWeapon.RingDirection(-Vector2.UnitX, i, weapon.Amount), range);
        }

        BeginPass(0);
    }

    protected override void OnLateUpdated(float seconds)
    {
        WPosition = _weapon.TF.Position;
        _way += _pass.Speed * seconds;
        // Climbs to the radius, then falls: with radius 3, a way of 2 or 4 gives 2, and 6 gives 0.
        var distance = MathF.Max(0, _pass.Radius - MathF.Abs(_pass.Radius - _way));
        foreach (var blade in _bladeList)
            blade.MoveTo(distance);
        if (_way < 2 * _pass.Radius)
            return;
        if (_passesDone + 1 < _weapon.Passes)
            BeginPass(_passesDone + 1);
        else
            DestoryThis();
    }

    private void BeginPass(int index)
    {
        (_passesDone, _pass, _way) = (index, _weapon.Pass(index), 0);
        (root.speed, root.clockwise) = (_pass.RotSpeed, _pass.Clockwise);
    }
}
