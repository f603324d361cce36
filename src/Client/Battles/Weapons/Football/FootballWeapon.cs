namespace Gloamfield.Client.Battles.Weapons.Football;

/// <summary>Kicks balls at anybody in view. They bounce off enemies and walls as long as they last.</summary>
public class FootballWeapon : BaseWeapon
{
    private const float DamageUp = 1.1f;

    public FootballData data = null!;

    public override WeaponType GetWeaponType() => WeaponType.Football;

    protected override void GetData()
    {
        InitBaseData(data);
        Amount = data.Amount[Level];
    }

    protected override void SpecialEffect1() => damageModify = DamageUp;

    protected override void Emitter() => StartVolley(Amount, data.Interval[Level]);

    protected override void Shoot(int index, Vector2 towards) =>
        LaunchAtAnybody<Football>(out towards)?.InitFootball(this, towards, data.splitAmount);
}
