using Gloamfield.Client.Framework;

namespace Gloamfield.Client.Battle.View;

/// <summary>The flash of a bomb.</summary>
public sealed class BombWhiteLight : GameComponent
{
    public void Bomb()
    {
    }
}
