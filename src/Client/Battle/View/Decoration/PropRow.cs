using System.Numerics;
using Gloamfield.Engine.Scenes;
using Gloamfield.Engine.Templates;

namespace Gloamfield.Client.Battle.View.Decoration;

/// <summary>The same thing again and again in a line, beginning at this object: a fence or a hedge.</summary>
public sealed class PropRow : Component
{
    public Template piece = null!;

    /// <summary>From one to the next.</summary>
    public Vector2 step = Vector2.UnitX;

    public int count;

    protected override void OnWoken()
    {
        for (var i = 0; i < count; i++)
            piece.Create(Object).Transform.LocalPosition = step * i;
    }
}
