using System.Collections.Concurrent;
using System.Reflection;

namespace Gloamfield.Engine.Templates;

/// <summary>A public field or property that content may set.</summary>
internal sealed class Member
{
    private static readonly ConcurrentDictionary<Type, Member[]> Known = new();

    private readonly FieldInfo? _field;
    private readonly PropertyInfo? _property;

    private Member(MemberInfo member, Type type, bool isRequired)
    {
        _field = member as FieldInfo;
        _property = member as PropertyInfo;
        Name = member.GetCustomAttribute<AuthoredAttribute>()?.Name ?? member.Name;
        Type = type;
        IsRequired = isRequired;
    }

    public string Name { get; }

    public Type Type { get; }

    /// <summary>A field that refers to a part of the scene and may not be null: it must be bound.</summary>
    public bool IsRequired { get; }

    /// <summary>Fields that refer to other parts of the scene are found by their own name when nothing is given.</summary>
    public bool BindsItself => _field != null && Binding.IsReference(Type);

    public void Set(object target, object? value)
    {
        if (_field != null)
            _field.SetValue(target, value);
        else
            _property!.SetValue(target, value);
    }

    public static Member[] Of(Type type) => Known.GetOrAdd(type, Collect);

    public static Member? Find(Type type, string name)
    {
        var members = Of(type);
        return Array.Find(members, member => member.Name == name)
            ?? Array.Find(members, member => string.Equals(member.Name, name, StringComparison.OrdinalIgnoreCase));
    }

    private static Member[] Collect(Type type)
    {
        var nullability = new NullabilityInfoContext();
        var members = new List<Member>();
        foreach (var field in type.GetFields(BindingFlags.Instance | BindingFlags.Public))
        {
            if (!field.IsInitOnly)
                members.Add(new Member(field, field.FieldType, nullability.Create(field).ReadState == NullabilityState.NotNull));
        }

        foreach (var property in type.GetProperties(BindingFlags.Instance | BindingFlags.Public))
        {
            if (property.SetMethod is { IsPublic: true } && property.GetIndexParameters().Length == 0)
                members.Add(new Member(property, property.PropertyType, isRequired: false));
        }

        return [.. members];
    }
}
