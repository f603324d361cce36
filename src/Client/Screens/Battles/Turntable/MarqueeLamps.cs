using Gloamfield.Engine.Templates;

namespace Gloamfield.Client.Screens.Battles.Turntable;

/// <summary>The bulbs on the rim of the turntable. Every third one burns, and they chase each other.</summary>
public sealed class MarqueeLamps : Component
{
    private const int OnEachSide = 12;
    private const int Period = 3;
    private const float Corner = 34; // canvas units that the rounding takes
    private const float DarkAlpha = 0.25f;

    public Template Lamp = null!;

    private readonly List<FadeGroup> _lamps = [];
    private float _phase;

    /// <summary>Steps a second.</summary>
    public float Pace { get; set; } = 3;

    protected override void OnWoken()
    {
        var half = ((UiRect)Transform).Width / 2;
        for (var i = 0; i < 4 * OnEachSide; i++)
        {
            var along = float.Lerp(Corner - half, half - Corner, i % OnEachSide / (OnEachSide - 1f));
            var lamp = Lamp.Create<FadeGroup>(Object);
            lamp.Transform.LocalPosition = Vector2.Transform(new(along, half), Matrix3x2.CreateRotation(-MathF.PI / 2 * (i / OnEachSide)));
            _lamps.Add(lamp);
        }
    }

    protected override void OnUpdated(float seconds)
    {
        _phase = (_phase + Pace * Stage.Clock.RealDelta) % Period;
        for (var i = 0; i < _lamps.Count; i++)
            _lamps[i].Alpha = i % Period == (int)_phase ? 1 : DarkAlpha;
    }
}
