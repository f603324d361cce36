using System.Numerics;
using Gloamfield.Client.Framework;

namespace Gloamfield.Client.Battle.View;

/// <summary>The numbers that rise from what is hit.</summary>
public sealed class DamageTextGenerate : GameComponent
{
    /// <summary>How many are seen now.</summary>
    public int UseCount { get; private set; }

    /// <param name="multiple">The damage as a multiple of the attacker's attack: larger ones are shown larger.</param>
    public void PopText(PopTextType type, int content, Vector2 position, float multiple)
    {
    }
}
