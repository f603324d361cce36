using Gloamfield.Engine.Scenes;

namespace Gloamfield.Engine.Graphics;

/// <summary>Shows one picture after the other on the sprite, or the image on a canvas, beside it.</summary>
public sealed class FrameSequence : Component
{
    private Sprite? _sprite;
    private float _time;

    /// <summary>The frames; a name such as "effects/fire" stands for "effects/fire/0" and all that follow.</summary>
    public Picture[] Pictures { get; set; } = [];

    public float FramesPerSecond { get; set; } = 12;

    public bool Loop { get; set; } = true;

    /// <summary>Goes on while game time stands still.</summary>
    public bool IgnoresPause { get; set; }

    /// <summary>Raised when the last frame has had its time, unless it loops.</summary>
    public event Action? Finished;

    public bool IsFinished { get; private set; }

    /// <summary>Begins anew with the first frame.</summary>
    public void Restart()
    {
        _time = 0;
        IsFinished = false;
        Show();
    }

    protected internal override void OnEnabled() => Restart();

    protected internal override void OnUpdated(float seconds)
    {
        if (IsFinished)
            return;
        _time += IgnoresPause ? Stage.Clock.RealDelta : seconds;
        if (!Loop && _time * FramesPerSecond >= Pictures.Length)
        {
            IsFinished = true;
            Finished?.Invoke();
            return;
        }

        Show();
    }

    private void Show()
    {
        _sprite ??= Get<Sprite>();
        if (_sprite != null && Pictures.Length > 0)
            _sprite.Picture = Pictures[(int)(_time * FramesPerSecond) % Pictures.Length];
    }
}
