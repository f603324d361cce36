using Gloamfield.Client.Framework;
using Gloamfield.Engine.Ui;

namespace Gloamfield.Client.Screens.Battle.Hud;

using Battle = Gloamfield.Client.Battle.Battle;

/// <summary>A part of the HUD that pales while the hero is behind it, as he can be where the camera stops at a fence.</summary>
public sealed class SeeThrough : UiPart
{
    private const float PaleAlpha = 0.3f;
    private const float FadeSpeed = 5; // of the whole range a second
    private const float HeroReach = 70; // canvas units around his middle

    private FadeGroup _group = null!;

    private bool CoversHero => Battle.IsValid() && Battle.Instance.controlHero is { } hero && LogicSceneBase.LogicCamera is { } camera
        && Rect.WorldArea.Grown(HeroReach).Contains(camera.mainCamera.ToCanvas(hero.Middle));

    protected override void OnWoken() => _group = Object.GetOrAdd<FadeGroup>();

    protected override void OnLateUpdated(float seconds)
    {
        var way = FadeSpeed * Stage.Clock.RealDelta;
        _group.Alpha = Math.Clamp(_group.Alpha + (CoversHero ? -way : way), PaleAlpha, 1);
    }
}
