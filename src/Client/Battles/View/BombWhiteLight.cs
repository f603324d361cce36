using Gloamfield.Engine;

namespace Gloamfield.Client.Battles.View;

/// <summary>The flash of a bomb: the screen turns white and clears again, also while the game stands still.</summary>
public sealed class BombWhiteLight : GameComponent
{
    /// <summary>Seconds to the full white, and again to clear it.</summary>
    public float fadeTime = 0.35f;

    public Image image = null!;

    public void Bomb()
    {
        ClearTween();
        Object.Active = true;
        image.Tint = Color.White.WithAlpha(0);
        var flash = Stage.Tweens.Tint(image, Color.White, fadeTime).InRealTime();
        AutoKillTweener(flash.OnDone(this, static light => light.Resume(Color.White.WithAlpha(0))));
    }

    public void Resume(Color color) =>
        AutoKillTweener(Stage.Tweens.Tint(image, color, fadeTime).InRealTime().OnDone(this, static light => light.Object.Active = false));
}
