/*
 * Flies a bottle from its launch point towards a target and has the weapon light a fire where it
 * ends. Init fixes direction and path length; OnUpdated uses them up, then returns the bottle to
 * the pool.
 */
namespace Gloamfield.Client.Battles.Weapons.GasolineBomb;

/// <summary>Flies over everybody's heads and bursts where it comes down.</summary>
public sealed class Bottle : BaseWeaponEntity
{
    private const float Spin = 300; // degrees a second

    /// <summary>How fast its way bends downwards.</summary>
    public float G = 4;

    private GasolineBombWeapon _emitter = null!;
    private Vector2 _dir;
    private float _destoryDis;

    public void Init(Vector2 target, GasolineBombWeapon emitter)
    {
        modifySize = false;
        InitBaseData(emitter);
        _emitter = emitter;
        var way = target - WPosition;
        _destoryDis = way.Length();
        // The floor keeps a target at the bottle's own position from dividing by zero.
        _dir = way / MathF.Max(_destoryDis, 0.01f);
    }

    protected override void OnUpdated(float seconds)
    {
        // Bends the direction only; normalising below keeps the pace at speed.
        _dir.Y -= G * seconds;
        WPosition += Vector2.Normalize(_dir) * speed * seconds;
        Transform.LocalRotation += Spin * seconds;
        _destoryDis -= speed * seconds;
        if (_destoryDis > 0)
            return;
        _emitter.CreateArea(WPosition);
        BattleEntityPool.Release(this);
    }
}
