namespace Gloamfield.Client.Battles.Weapons.Football;

/// <summary>Kicks balls at anybody in view. They bounce off enemies and walls as long as they last.</summary>
public class FootballWeapon : BaseWeapon
{
    private const float DamageUp = 1.1f;

    public FootballData data = null!;

    public override WeaponType GetWeaponType() => WeaponType.Football;

    /// <param name="splitAmount">How many balls come out of it when it first bounces.</param>
    internal void Kick(Vector2 from, Vector2 towards, int splitAmount) =>
        Launch<Football>(ResName, from)?.InitFootball(this, towards, splitAmount);

    protected override void GetData()
    {
        InitBaseData(data);
        Amount = data.Amount[Level];
    }

    protected override void SpecialEffect1() => damageModify = DamageUp;

    protected override void Emitter() => StartVolley(Amount, data.Interval[Level]);

    protected override void Shoot(int index, Vector2 towards)
    {
        if (!AimAtAnybody(out towards))
            return;
        PlayMultipleEmitSound();
        Kick(TF.Position, towards, data.splitAmount);
    }
}
