using Gloamfield.Client.Battles;

namespace Gloamfield.Client.Screens.Battles.Hud;

/// <summary>A part of the HUD that pales while a boss is behind it, or the hero, as he can be where the camera stops at a fence.</summary>
public sealed class SeeThrough : UiPart
{
    private const float PaleAlpha = 0.3f;
    private const float FadeSpeed = 5; // of the whole range a second
    private const float Reach = 70; // canvas units around their middle

    private FadeGroup _group = null!;

    protected override void OnWoken() => _group = Object.GetOrAdd<FadeGroup>();

    protected override void OnLateUpdated(float seconds)
    {
        var way = FadeSpeed * Stage.Clock.RealDelta;
        _group.Alpha = Math.Clamp(_group.Alpha + (CoversSomebody() ? -way : way), PaleAlpha, 1);
    }

    private bool CoversSomebody()
    {
        if (!Battle.IsValid() || LogicSceneBase.LogicCamera is not { } camera)
            return false;
        var area = Rect.WorldArea.Grown(Reach);
        foreach (var boss in Battle.Instance.BossEnemys)
        {
            if (area.Contains(camera.mainCamera.ToCanvas(boss.Middle)))
                return true;
        }

        return Battle.Instance.controlHero is { } hero && area.Contains(camera.mainCamera.ToCanvas(hero.Middle));
    }
}
