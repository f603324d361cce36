using Gloamfield.Engine.Graphics;

namespace Gloamfield.Client.Battles.View.Decoration;

/// <summary>Lets one picture crumble: its own object's, unless the template names another.</summary>
public sealed class DissolveMat : Component
{
    public Sprite? _material;

    public Sprite material => _material ??= Get<Sprite>() ?? throw new InvalidOperationException($"{this} has no picture");

    /// <param name="value">From 0, whole, to 1, gone.</param>
    public void UpdateDissolvePower(float value) => material.Dissolve = value;
}
