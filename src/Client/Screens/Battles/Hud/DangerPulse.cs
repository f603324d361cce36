/*
 * Fades a red edge in and out by the hero's state and lays a slow beat over it, both worked out
 * anew at each update.
 */
using Gloamfield.Client.Battles;
using Gloamfield.Engine;

namespace Gloamfield.Client.Screens.Battles.Hud;

/// <summary>The edge of the screen throbs in red while the hero has little health left.</summary>
public sealed class DangerPulse : Component
{
    private const float BeatSeconds = 0.9f;
    private const float FadeSeconds = 0.3f;

    public Image edge = null!;

    private float _strength;

    protected override void OnUpdated(float seconds)
    {
        var isWanted = Battle.IsValid() && Battle.Instance is { GameOver: false, controlHero.IsEndangered: true };
        _strength = Math.Clamp(_strength + (isWanted ? 1 : -1) * Stage.Clock.RealDelta / FadeSeconds, 0, 1);
        // Goes off only once the fade has reached 0, not as soon as the danger ends.
        edge.Object.Active = _strength > 0;
        // Swings between 0.5 and 1, so the edge never goes dark between beats at full strength.
        var beat = 0.75f + 0.25f * (float)Math.Sin(Stage.Clock.GameTime * Math.Tau / BeatSeconds);
        edge.Tint = Color.White.WithAlpha(_strength * beat);
    }
}
