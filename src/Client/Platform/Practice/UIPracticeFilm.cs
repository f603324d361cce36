using Gloamfield.Client.Battles;

namespace Gloamfield.Client.Platform;

/// <summary>
/// What the desktop shows in place of an advertisement: three seconds of monsters on parade. The game stands still, and a fight is silent.
/// </summary>
public sealed class UIPracticeFilm : UIDisplay<UIPracticeFilm.Showing>
{
    public const float Seconds = 3;

    private const float Spacing = 150;
    private const float Speed = 190; // units a second
    private const float HopHeight = 26;
    private const float HopsPerSecond = 2.6f;
    private const float Lean = 7; // degrees

    public UiRect parade = null!;
    public Bar progress = null!;
    public UILogicButton SkipBtn = null!;

    private float _time;
    private bool _hasPaused;
    private bool _hasSilenced;

    /// <summary>Who may take part; each showing draws its own cast.</summary>
    public string[] Cast { get; set; } = [];

    public override bool IsEnableUpdateEveryFrame() => true;

    public override void OnUpdateEveryFrame(float elapseSeconds)
    {
        _time += elapseSeconds;
        March();
        if (_time >= Seconds)
            CloseSelf();
    }

    /// <summary>Escape skips; a stray click beside the film does not.</summary>
    protected internal override void OnClickBackGround() => CloseSelf();

    protected override void OnInitDisplay()
    {
        SkipBtn.Clicked += CloseSelf;
        _hasPaused = Stage.Clock.Scale > 0;
        Stage.Clock.Pause();
        _hasSilenced = Battle.IsValid() && !ClientEntry.LogicSound.IsFightCovered; // else the window behind it has, and still wants it so
        if (_hasSilenced)
            Utils.Sound.StopWeaponSound();

        var first = Stage.Random.Next(Cast.Length);
        for (var i = 0; i < parade.Object.Children.Count; i++)
            parade.Object.Children[i].Get<Image>()!.Picture = Stage.Pictures.Find($"monsters/large/{Cast[(first + i) % Cast.Length]}");
        March();
    }

    /// <summary>However the film ends, its end is told.</summary>
    protected override void OnDestoryDisplay()
    {
        if (_hasPaused)
            Stage.Clock.Resume();
        if (_hasSilenced)
            Utils.Sound.ResumeWeaponSound();
        DisplayData.Ended(_time >= Seconds);
    }

    private void March()
    {
        progress.Amount = _time / Seconds;
        for (var i = 0; i < parade.Object.Children.Count; i++)
        {
            var marcher = (UiRect)parade.Object.Children[i].Transform;
            var swing = MathF.Sin((_time * HopsPerSecond + i * 0.37f) * MathF.PI);
            var height = MathF.Abs(swing);
            marcher.Offset = new Vector2((i + 0.5f) * Spacing - _time * Speed, height * HopHeight);
            marcher.LocalRotation = swing * Lean;
            marcher.LocalScale = new Vector2(1.06f - 0.12f * height, 0.94f + 0.12f * height);
        }
    }

    /// <param name="Ended">Hears whether the film was watched to its end.</param>
    public sealed record Showing(Action<bool> Ended);
}
