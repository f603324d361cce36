using Gloamfield.Engine.Graphics;

namespace Gloamfield.Client.Battles.View.Decoration;

/// <summary>Lets all pictures on and below its object crumble together.</summary>
public sealed class DissolveChange : Component
{
    private readonly List<Sprite> _renders = [];

    /// <param name="value">From 0, whole, to 1, gone.</param>
    public void UpdateDissolvePower(float value)
    {
        foreach (var sprite in _renders)
        {
            if (!sprite.IsDestroyed)
                sprite.Dissolve = value;
        }
    }

    protected override void OnStarted() => Object.GetAllBelow(_renders);
}
