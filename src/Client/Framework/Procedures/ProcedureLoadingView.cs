using static Gloamfield.Client.Framework.SchedulerComponent;

namespace Gloamfield.Client.Framework;

/// <summary>Covers the screen while something loads: a bar that follows the progress, or what went wrong and what to do about it.</summary>
public sealed class ProcedureLoadingView : Component
{
    private const float HideDelay = 0.5f; // real seconds: the new scene's first steps stay hidden
    private const float CreepLimit = 90; // the bar never comes near its end by itself

    private static readonly string[] TipKeys =
        ["Loading_Tips_1", "Loading_Tips_2", "Loading_Tips_3", "Loading_Tips_4", "Loading_Tips_5", "Loading_Tips_6"];

    public Bar _progressSlider = null!;
    public Label _progressText = null!;
    public Label tips = null!;
    public SceneObject progress = null!;
    public SceneObject error = null!;
    public Label errorTitle = null!;
    public Label errorText = null!;
    public Label retryLabel = null!;
    public Label quitLabel = null!;
    public Button retryBtn = null!;
    public Button quitBtn = null!;

    private float _curValue;
    private float _curTargetValue;
    private int _tip; // the first is the one that the template shows
    private Action? _retry;
    private Action? _whenHidden;
    private SchedulerHandle _hiding;

    public static ProcedureLoadingView Instance { get; private set; } = null!;

    /// <summary>What the player chose when going on was impossible.</summary>
    public event Action? QuitRequested;

    /// <summary>Waiting for the player to say what to do about an error.</summary>
    public bool HasFailed => error.Active;

    /// <summary>The shown progress, 0 to 100.</summary>
    public int ShownProgress => (int)_curValue;

    /// <summary>Shows the view with an empty bar.</summary>
    public void Reset()
    {
        _curValue = 0;
        _curTargetValue = 0;
        ShowValue();
        error.Active = false;
        progress.Active = true;
        if (ClientEntry.Localization.DictionaryCount > 0)
        {
            _tip = Random.Shared.Next(TipKeys.Length);
            Translate();
        }

        SetVisible(true);
    }

    /// <summary>Speaks the player's language, now that its texts are there.</summary>
    public void Translate()
    {
        tips.SetText(TipKeys[_tip]);
        errorTitle.SetText("Loading_Failed");
        retryLabel.SetText("Loading_Retry");
        quitLabel.SetText("Tips_Exit");
    }

    public void SetVisible(bool isVisible)
    {
        ClientEntry.Scheduler?.Unscheduler(_hiding); // the next scene may already be loading when the last one has settled
        Object.Active = isVisible;
        if (!isVisible)
            Interlocked.Exchange(ref _whenHidden, null)?.Invoke();
    }

    /// <summary>It is called once, when the view next goes.</summary>
    public void SetAction(Action whenHidden) => _whenHidden = whenHidden;

    /// <summary>The bar is full.</summary>
    public bool IsFinal() => ShownProgress == 100;

    public bool IsVisible() => Object.Active;

    public int GetProgress() => (int)_curTargetValue;

    public void SetProgress(int nums0_100) => _curTargetValue = nums0_100;

    /// <summary>Hides the view in a moment.</summary>
    public void HideLoadingUI()
    {
        if (IsVisible())
            _hiding = ClientEntry.Scheduler!.SchedulerTrigger(HideDelay, this, _ => SetVisible(false), unscaleTime: true);
    }

    /// <summary>Says in words what could not be loaded, and lets the player try again or leave.</summary>
    public void ShowError(string reason, Action retry)
    {
        _retry = retry;
        errorText.Text = reason;
        progress.Active = false;
        error.Active = true;
        SetVisible(true);
    }

    /// <summary>Ends the game.</summary>
    public void Quit() => QuitRequested?.Invoke();

    protected override void OnWoken()
    {
        Instance = this;
        retryBtn.Clicked += () =>
        {
            Reset();
            _retry?.Invoke();
        };
        quitBtn.Clicked += Quit;
    }

    protected override void OnUpdated(float seconds)
    {
        var shown = ShownProgress;
        if (_curValue < _curTargetValue)
            _curValue += MathF.Max((_curTargetValue - _curValue) / 10, 1);
        else if (_curValue <= CreepLimit)
            _curValue += Stage.Clock.RealDelta * Utils.RandomFloat(0, 1); // still alive, though nothing new has come in
        _curValue = MathF.Min(_curValue, 100);
        if (ShownProgress != shown)
            ShowValue();
    }

    private void ShowValue()
    {
        _progressSlider.Amount = _curValue / 100;
        _progressText.Text = $"{ShownProgress}%";
    }
}
