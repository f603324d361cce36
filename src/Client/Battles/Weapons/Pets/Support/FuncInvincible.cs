using Gloamfield.Client.Battles.Actors;

namespace Gloamfield.Client.Battles.Weapons.Pets.Support;

/// <summary>Gives the hero a moment in which nothing hurts.</summary>
public sealed class FuncInvincible : PetBaseWeapon
{
    public FuncInvincibleData data = null!;

    /// <summary>What its first special effect makes of the hero's speed meanwhile.</summary>
    public float Eff_SpdUp = 1.1f;

    /// <summary>Seconds that its second adds.</summary>
    public float Eff_Time = 2;

    /// <summary>Seen on the hero for as long.</summary>
    public string GodEffectRes = "";

    public string UseEffect = "";

    private float _godTime;
    private Effect? _godEffct;

    protected override void GetData() => InitBaseData(data);

    protected override void SpecialEffect1() => speedModify = Eff_SpdUp;

    protected override void SpecialEffect2() => effectExistTime = Eff_Time;

    protected override void Emitter()
    {
        _godTime = duration;
        hero!.SetGod(true, speedModify);
        ClearEffect();
        PlayEffect(UseEffect);
        PlayMultipleEmitSound();
        _godEffct = ActorEntity.SimplePlayEffect(GodEffectRes, hero, autoDelete: false);
    }

    protected override void Loop()
    {
        if (_godTime <= 0 || (_godTime -= Stage.Clock.GameDelta) > 0)
            return;
        ClearEffect();
        hero!.SetGod(false, speedFactor: 1);
    }

    private void ClearEffect()
    {
        BattleEntityPool.Release(_godEffct);
        _godEffct = null;
    }
}
