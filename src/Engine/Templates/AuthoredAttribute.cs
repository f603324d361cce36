namespace Gloamfield.Engine.Templates;

/// <summary>The name under which templates give this member, where it differs from the member's own.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class AuthoredAttribute(string name) : Attribute
{
    public string Name { get; } = name;
}
