using Gloamfield.Client.Battles.Actors;
using Gloamfield.Engine.Physics;

namespace Gloamfield.Client.Battles.Weapons.NextBox;

/// <summary>A box that waits. Once touched it goes off after a moment; untouched it vanishes in the end.</summary>
public sealed class NextBox : DamageCollision
{
    public string ExplodeRes = "";

    /// <summary>Seconds from the touch to the blast.</summary>
    public float DelayTrggier = 0.5f;

    private NextBoxWeapon _weapon = null!;
    private float? _fuse;

    public void InitNextBox(NextBoxWeapon weapon)
    {
        _weapon = weapon;
        _fuse = null;
        InitBaseData(weapon);
    }

    protected override void OnUpdated(float seconds)
    {
        duration -= seconds;
        _fuse -= seconds;
        if (_fuse <= 0)
            Explode();
        if (_fuse <= 0 || duration <= 0)
            DestoryThis();
    }

    /// <summary>A touch hurts nobody.</summary>
    protected override void HitEvent(IAtkable target, Contact? contact) => _fuse ??= DelayTrggier;

    protected override void DestoryThis()
    {
        _weapon.Delete(WPosition);
        base.DestoryThis();
    }

    private void Explode()
    {
        SimplePlayEffect(ExplodeRes, WPosition, range);
        OverlapCircleDamage(range, amount: 0);
    }
}
