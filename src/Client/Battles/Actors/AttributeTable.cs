namespace Gloamfield.Client.Battles.Actors;

/// <summary>Somebody's attributes. One that was never set is 0.</summary>
public sealed class AttributeTable
{
    private readonly AttriOriginType?[] _attributes = new AttriOriginType?[(int)ActorAttribute.Count];

    /// <summary>The total, or the share of one source.</summary>
    public float Get(ActorAttribute attribute, AttriOriginType.Type origin = AttriOriginType.Type.All)
    {
        if (_attributes[(int)attribute] is not { } value)
            return 0;
        return origin == AttriOriginType.Type.All ? value.GetValue() : value.GetOriginValue(origin);
    }

    public void Set(ActorAttribute attribute, AttriOriginType.Type origin, float value) => Of(attribute).SetValue(origin, value);

    public void Add(ActorAttribute attribute, AttriOriginType.Type origin, float value) => Of(attribute).UpdateValue(origin, value);

    /// <summary>Becomes a copy of another's, with all shares.</summary>
    public void CopyFrom(AttributeTable other)
    {
        for (var i = 0; i < _attributes.Length; i++)
            _attributes[i] = other._attributes[i]?.Clone();
    }

    /// <summary>Forgets all shares of an attribute but a single one.</summary>
    public void Reset(ActorAttribute attribute, float baseValue)
    {
        _attributes[(int)attribute] = null;
        Set(attribute, AttriOriginType.Type.Base, baseValue);
    }

    private AttriOriginType Of(ActorAttribute attribute) => _attributes[(int)attribute] ??= new AttriOriginType();
}
