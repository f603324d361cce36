namespace Gloamfield.Client.Battles.Actors;

/// <summary>One attribute's value, kept apart by where it comes from, so that each source can change its own share.</summary>
public sealed class AttriOriginType
{
    private readonly float?[] _data = new float?[Enum.GetValues<Type>().Length];
    private float _totalValue;

    public enum Type { All, Base, Equip, Accssory, Talent, LevelCopy, EquipEff, Pet, ADLevel }

    /// <summary>The sum of all sources.</summary>
    public float GetValue() => _totalValue;

    public float GetOriginValue(Type origin) => _data[(int)origin] ?? 0;

    public void SetValue(Type origin, float value)
    {
        _data[(int)origin] = value;
        _totalValue = 0;
        foreach (var share in _data)
            _totalValue += share ?? 0;
    }

    /// <summary>Adds to a share. What is there never falls below 0; a first share may.</summary>
    public void UpdateValue(Type origin, float addValue) =>
        SetValue(origin, _data[(int)origin] is { } old ? MathF.Max(0, old + addValue) : addValue);

    public AttriOriginType Clone()
    {
        var copy = new AttriOriginType { _totalValue = _totalValue };
        _data.CopyTo(copy._data, 0);
        return copy;
    }
}
