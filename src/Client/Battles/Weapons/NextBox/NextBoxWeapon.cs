namespace Gloamfield.Client.Battles.Weapons.NextBox;

/// <summary>Lays boxes around the hero. Who touches one has opened it.</summary>
public class NextBoxWeapon : BaseWeapon
{
    public NextBoxData data = null!;

    /// <summary>How far from the hero they may lie.</summary>
    public float randomRange = 5;

    private int _curAmount;

    public override WeaponType GetWeaponType() => WeaponType.NextBox;

    /// <summary>There is room for one more box.</summary>
    public void AmountChange() => _curAmount--;

    /// <summary>A box is gone.</summary>
    internal virtual void Delete(Vector2 place) => AmountChange();

    protected override void GetData()
    {
        InitBaseData(data);
        Amount = data.Amount[Level];
    }

    protected override void SpecialEffect1() => EffectAmount = 1;

    protected override void SpecialEffect2() => effectExistTime = 2;

    protected override void Emitter()
    {
        if (_curAmount >= data.MaxAmount[Level] + EffectAmount)
            return;
        for (var i = 0; i < Amount; i++)
        {
            PlayMultipleEmitSound();
            if (Launch<NextBox>(ResName, Utils.RandomCirclePos(randomRange, TF.Position)) is not { } box)
                continue;
            _curAmount++;
            box.InitNextBox(this);
        }
    }
}
