namespace Gloamfield.Client.Battles.Weapons.Claw;

/// <summary>Throws a fan of claws before the hero, now and then to all four sides, and may leave a ring of swords behind.</summary>
public class ClawWeapon : BaseWeapon
{
    /// <summary>The diameter of a ring of swords.</summary>
    public float SwordArraySize = 1;

    /// <summary>Seconds for which it stays.</summary>
    public float SwordArrayDestoryTime = 3;

    /// <summary>Seconds from hit to hit in it.</summary>
    public float SwordArrayDamageTime = 0.25f;

    public ClawData data = null!;
    public string SwordArrayRes = "SwordArray";

    /// <summary>Seconds from side to side when it strikes to all four.</summary>
    public float WhirlingChopIntarval = 0.1f;

    /// <summary>Degrees from one claw of a fan to the next.</summary>
    public float angleOffset = 10;

    /// <summary>Percentage points that the first special effect takes off the cool-down.</summary>
    public float Eff_CD = 1;

    /// <summary>With the second special effect, every so many emissions strike to all sides.</summary>
    public int EffectCount1 = 5;

    /// <summary>With the third special effect, every so many emissions leave a ring of swords.</summary>
    public int EffectCount2 = 10;

    private bool _whirlingChop;
    private bool _swordArray;
    private int _atkCount;

    /// <summary>How often each fan is thrown.</summary>
    protected virtual int Throws => 1;

    /// <summary>Seconds.</summary>
    protected virtual float BetweenThrows => 0;

    public override WeaponType GetWeaponType() => WeaponType.Claw;

    protected override void GetData()
    {
        InitBaseData(data);
        Amount = data.Amount[Level];
        Distance = data.Distance[Level];
    }

    protected override void SpecialEffect1() => cooldownModifyRate = Eff_CD;

    protected override void SpecialEffect2() => _whirlingChop = true;

    protected override void SpecialEffect3() => _swordArray = true;

    protected override void Emitter()
    {
        _atkCount++;
        if (_swordArray && _atkCount % EffectCount2 == 0)
            Launch<SwordArray>(SwordArrayRes, Owner.WPosition)?.InitSwordArray(this);
        var sides = _whirlingChop && _atkCount % EffectCount1 == 0 ? 4 : 1;
        for (var i = 0; i < sides; i++)
            StartVolley(Throws, BetweenThrows, Utils.Math.VecRotateRoundDir(Dir, -90 * i), delay: i * WhirlingChopIntarval);
    }

    protected override void Shoot(int index, Vector2 towards)
    {
        for (var i = 0; i < Amount; i++)
        {
            PlayMultipleEmitSound();
            Launch<Claw>(index == 0 ? ResName : ResOtherName, TF.Position)?.InitClaw(this, FanDirection(towards, angleOffset, i, Amount));
        }
    }
}
