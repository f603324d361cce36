using Gloamfield.Engine.Graphics;

namespace Gloamfield.Client.Battles.Actors;

/// <summary>A bar in the world: over a head, or for a cool-down.</summary>
public sealed class Slider2D : Component
{
    private const float ShortestCooldown = 0.2f; // seconds that are worth a bar

    /// <summary>Grows to the right from its pivot.</summary>
    public Transform bar = null!;

    public Sprite fill = null!;

    /// <summary>Fills it to a share of a maximum.</summary>
    public void SetState(float current, float maximum) =>
        bar.LocalScale = new Vector2(maximum == 0 ? 0 : Math.Clamp(current / maximum, 0, 1), bar.LocalScale.Y);

    /// <summary>Shows how far a cool-down is, in seconds. Short ones would only flicker.</summary>
    public void ShowCooldown(float time, float cooldown)
    {
        Object.Active = cooldown > ShortestCooldown;
        SetState(time, cooldown);
    }
}
