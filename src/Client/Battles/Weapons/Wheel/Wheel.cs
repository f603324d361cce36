namespace Gloamfield.Client.Battles.Weapons.Wheel;

/// <summary>Rolls on and on, over whoever is in its way.</summary>
public class Wheel : BouncingShot
{
    private const float Lost = 15; // units from the hero at which it comes back to him
    private const float Stray = 0.25f;
    private const float LeashPause = 1; // seconds from one turn towards the hero to the next

    private float _limiteTime;

    protected WheelWeapon Weapon { get; private set; } = null!;

    protected override float LookAhead => 1;

    protected override float LookAheadUnseen => LookAhead;

    /// <summary>Takes over what the weapon can do now, without stopping.</summary>
    public void UpdateWheelData(WheelWeapon weapon)
    {
        Weapon = weapon;
        InitBaseData(weapon);
        if (!IsInit)
            Towards = Vector2.Normalize(Vector2.One);
        IsInit = true;
    }

    protected override void OnPhysicsStep(float seconds)
    {
        if (!Battle.Instance.CheckHeroVaild)
        {
            Weapon.OwnerDead();
            DestoryThis();
            return;
        }

        var hero = Battle.Instance.controlHero.WPosition;
        var distance = Vector2.Distance(hero, WPosition);
        if (CheckStuckState(seconds) || Weapon.RangeLimite == 0 && distance > Lost && !IsInView)
        {
            WPosition = hero;
            return;
        }

        _limiteTime -= seconds;
        if (Weapon.RangeLimite > 0 && distance >= Weapon.RangeLimite && _limiteTime <= 0)
        {
            _limiteTime = LeashPause;
            var home = (hero - WPosition) / distance;
            Towards = Vector2.Normalize(home + new Vector2(Utils.RandomFloat(-Stray, Stray), Utils.RandomFloat(-Stray, Stray)));
        }

        Roll(bounces: Weapon.RangeLimite == 0);
    }
}
