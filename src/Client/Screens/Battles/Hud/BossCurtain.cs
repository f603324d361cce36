using Gloamfield.Client.Battles;

namespace Gloamfield.Client.Screens.Battles.Hud;

/// <summary>The HUD makes way while a boss comes. His bar and the panels lie outside it.</summary>
public sealed class BossCurtain : UiPart
{
    private const float FadeSeconds = 0.2f;

    private FadeGroup _group = null!;

    protected override void OnWoken() => _group = Object.GetOrAdd<FadeGroup>();

    protected override void OnLateUpdated(float seconds)
    {
        var isAside = Battle.IsValid() && Battle.Instance is { GameOver: false, bossEntrance.HidesHud: true };
        var way = Stage.Clock.RealDelta / FadeSeconds;
        _group.Alpha = Math.Clamp(_group.Alpha + (isAside ? -way : way), 0, 1);
    }
}
