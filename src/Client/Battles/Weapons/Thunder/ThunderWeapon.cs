namespace Gloamfield.Client.Battles.Weapons.Thunder;

/// <summary>Strikes enemies in view with lightning, each bolt another one.</summary>
public class ThunderWeapon : BaseWeapon
{
    public ThunderData data = null!;

    /// <summary>How much farther the rings of the evolved form go with its second special effect.</summary>
    public float Eff_areaRangeRate = 2;

    private readonly List<SceneObject> _tmpList = [];

    public float AreaRangeRate { get; private set; } = 1;

    public override WeaponType GetWeaponType() => WeaponType.Thunder;

    protected override void GetData()
    {
        InitBaseData(data);
        Amount = data.Amount[Level] + EffectAmount;
    }

    protected override void SpecialEffect1() => EffectAmount = 2;

    protected override void SpecialEffect2() => AreaRangeRate = Eff_areaRangeRate;

    protected override void Emitter()
    {
        _tmpList.Clear();
        _tmpList.AddRange(Battle.Instance.ViewMonsterList);
        for (var left = Amount; left > 0 && _tmpList.Count > 0; left--)
        {
            var index = Utils.RandomInt(0, _tmpList.Count);
            Strike(_tmpList[index].Transform.Position);
            _tmpList.RemoveAt(index);
        }
    }

    /// <summary>One bolt.</summary>
    protected virtual Thunder? Strike(Vector2 place)
    {
        PlayMultipleEmitSound();
        var bolt = Launch<Thunder>(ResName, place);
        bolt?.InitThunder(this);
        return bolt;
    }
}
