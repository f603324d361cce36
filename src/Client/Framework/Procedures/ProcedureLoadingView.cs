using Gloamfield.Client.Screens.Hub;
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

    /// <summary>All that is seen while something loads.</summary>
    public LoadingRoad road = null!;

    public Iris iris = null!;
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
    private DRLevel? _fight;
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
    /// <param name="fight">The next one, to which the way leads. At the start of the game it is not known yet.</param>
    public void Reset(DRLevel? fight = null)
    {
        _curValue = 0;
        _curTargetValue = 0;
        ShowValue();
        error.Active = false;
        progress.Active = true;
        _fight = fight;
        road.Show(fight);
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
        road.Object.Active = isVisible;
        if (isVisible)
            iris.Object.Active = false;
        else if (iris.Object.Active)
            iris.OpenAroundHero();
        if (!isVisible)
            Interlocked.Exchange(ref _whenHidden, null)?.Invoke();
    }

    /// <summary>It is called once, when the view next goes.</summary>
    public void SetAction(Action whenHidden) => _whenHidden = whenHidden;

    /// <summary>The bar is full.</summary>
    public bool IsFinal() => ShownProgress == 100;

    public bool IsVisible() => road.Object.Active;

    public int GetProgress() => (int)_curTargetValue;

    public void SetProgress(int nums0_100) => _curTargetValue = nums0_100;

    /// <summary>Hides the view in a moment.</summary>
    public void HideLoadingUI()
    {
        if (!IsVisible())
            return;
        _hiding = ClientEntry.Scheduler!.SchedulerTrigger(HideDelay, this, _ => SetVisible(false), unscaleTime: true);
        if (!road.HasHero)
            return;
        road.Arrive();
        iris.CloseAround(road.Middle, delay: HideDelay - Iris.Seconds);
    }

    /// <summary>Says in words what could not be loaded, and lets the player try again or leave.</summary>
    public void ShowError(string reason, Action retry)
    {
        _retry = retry;
        errorText.Text = reason;
        progress.Active = false;
        road.runners.Active = false;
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
            Reset(_fight);
            _retry?.Invoke();
        };
        quitBtn.Clicked += Quit;
    }

    protected override void OnUpdated(float seconds)
    {
        if (!IsVisible())
            return;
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
