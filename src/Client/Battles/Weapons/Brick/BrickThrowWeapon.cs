namespace Gloamfield.Client.Battles.Weapons.Brick;

/// <summary>Throws bricks into the air without looking. They come down among the enemies. Its speed is a factor of the throw.</summary>
public class BrickThrowWeapon : BaseWeapon
{
    public BrickThrowData data = null!;

    public override WeaponType GetWeaponType() => WeaponType.Brick;

    protected override void GetData()
    {
        InitBaseData(data);
        Amount = data.Amount[Level];
        Passthrough = data.PassThrough[Level] + EffectpassthroughAmout;
    }

    protected override void SpecialEffect1() => EffectpassthroughAmout = 1024;

    protected override void Emitter()
    {
        for (var i = 0; i < Amount; i++)
            NextBrick()?.InitBrick(this, new Vector2(Utils.RandomInt(-6, 6), Utils.RandomInt(10, 15)));
    }

    protected Brick? NextBrick()
    {
        PlayMultipleEmitSound();
        return Launch<Brick>(ResName, TF.Position);
    }
}
