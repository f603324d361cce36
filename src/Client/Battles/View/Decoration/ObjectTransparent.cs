using Gloamfield.Engine;

namespace Gloamfield.Client.Battles.View.Decoration;

/// <summary>Lets the player see through a piece of scenery while something is behind it.</summary>
public sealed class ObjectTransparent : Component
{
    /// <summary>How much of it is left meanwhile; at 1 it never changes.</summary>
    public float EnterAlpha = 1;

    private readonly List<ITinted> _parts = [];

    public void ChangeAlpha(bool enter)
    {
        foreach (var part in _parts)
            part.Tint = part.Tint.WithAlpha(enter ? EnterAlpha : 1);
    }

    protected override void OnStarted()
    {
        if (EnterAlpha < 1)
            Object.GetAllBelow(_parts);
    }
}
