namespace Gloamfield.Client.Battles.Weapons;

/// <summary>A passive item: it never fires, its level only makes the hero better.</summary>
public sealed class PassiveWeapon : BaseWeapon
{
    public PassiveType passiveType => (PassiveType)TableData.AdditionType;

    /// <summary>What it is worth at its level, in percentage points.</summary>
    public float additionValue { get; private set; }

    public override WeaponType GetWeaponType() => WeaponType.Invalid;

    protected override void GetData()
    {
        additionValue = passiveType == PassiveType.HpUp ? Multiply(TableData.AdditionValue) : TableData.AdditionValue[Level];
        Owner.PassiveLvUp(passiveType, additionValue);
    }

    /// <summary>For health each level counts on top of those below it.</summary>
    private float Multiply(List<int> levels)
    {
        var factor = 1f;
        for (var i = 0; i <= Level; i++)
            factor *= 1 + levels[i] / 100f;
        return (factor - 1) * 100;
    }
}
