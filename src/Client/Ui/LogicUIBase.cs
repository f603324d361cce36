using Gloamfield.Engine.Motion;
using static Gloamfield.Client.Framework.SchedulerComponent;

namespace Gloamfield.Client.Ui;

/// <summary>
/// One opening of a screen: made when it opens, gone when it closes. Screens derive from <see cref="UIDisplay"/> or
/// <see cref="UIDisplay{T}"/>; their widgets are public fields, found by their names in the template.
/// </summary>
public abstract class LogicUIBase : Component, IUpdate
{
    /// <summary>Lies behind the content, if the screen has such a part. A click there is <see cref="OnClickBackGround"/>.</summary>
    public Touchable? Background;

    /// <summary>A button for the same.</summary>
    public UILogicButton? close;

    private readonly TweenList _autoKillList = new();
    private SchedulerHandle _update1SHandle;
    private string _lastFault = "";

    /// <summary>It has just closed.</summary>
    public event Action? Closed;

    /// <summary>Its name in <see cref="Util.Const.Path.PrefabUI"/>.</summary>
    public string AssetName { get; private set; } = "";

    /// <summary>It has closed, but may still be seen going.</summary>
    public bool IsClosed { get; private set; }

    /// <summary>Off, its parts are there at once instead of popping up.</summary>
    public bool OpenAnim { get; set; } = true;

    /// <summary>Whether this is the screen that the player deals with now.</summary>
    public bool IsTopActive => ClientEntry.UIDisplay.GetTopActiveUI() == this;

    /// <summary>Asked for again while it is open, it opens once more after it has closed; others show the new data at once.</summary>
    protected internal virtual bool WaitsItsTurn => false;

    /// <summary>Only shows something: the player goes on with whatever lies below.</summary>
    protected internal virtual bool IsNotice => false;

    /// <summary>Arrow keys steer the hero and not the focus while this is the top screen.</summary>
    protected internal virtual bool LeavesKeysToHero => false;

    /// <summary>Without it the player could not go on: it stays open even when it fails in a step.</summary>
    protected virtual bool IsVital => false;

    public virtual bool IsEnableUpdate1S() => false;

    public virtual bool IsEnableUpdateEveryFrame() => false;

    public virtual void OnUpdate1S(float elapseSeconds) { }

    /// <param name="elapseSeconds">Real time: it goes on while the game stands still.</param>
    public virtual void OnUpdateEveryFrame(float elapseSeconds) { }

    /// <param name="elapseSeconds">Game time.</param>
    public virtual void OnUpdateScaleEveryFrame(float elapseSeconds) { }

    /// <summary>Closes the screen. It may still be seen for a moment, but it hears and does nothing more.</summary>
    public void CloseSelf()
    {
        if (IsClosed)
            return;
        IsClosed = true;
        ClientEntry.Scheduler?.Unscheduler(_update1SHandle);
        _autoKillList.KillAll();
        try
        {
            Closed?.Invoke();
            OnDestoryDisplay();
        }
        catch (Exception fault)
        {
            Stage.Log.Error($"{AssetName} failed while it closed", fault); // whoever closes it goes on, such as a change of scene
        }

        Leave();
        ClientEntry.UIDisplay.OnClosed(this);
    }

    public void SetVisible(bool visible) => Object.Active = visible;

    /// <summary>The tween ends when the screen closes.</summary>
    public void AutoKillTweener(Tween tween) => _autoKillList.Add(tween);

    /// <summary>The player clicked beside the content or wants to go back. A screen in one of the shared frames closes then.</summary>
    protected internal virtual void OnClickBackGround()
    {
        if (Get<ScreenFrame>() != null)
            CloseSelf();
    }

    /// <summary>Once, when the screen opens: listen to buttons and to what can change. Its data is there.</summary>
    protected virtual void OnInitDisplay() { }

    /// <summary>Shows the data: when the screen opens, and whenever it is asked for again.</summary>
    protected internal virtual void OnRefreshView() { }

    /// <summary>Once, when the screen closes: what it has listened to with <see cref="Listening.Listen"/> is let go by itself.</summary>
    protected virtual void OnDestoryDisplay() { }

    protected virtual void PlayOpenSound() => Util.Utils.Sound.PlaySound(TableDefine.Audio.AudioIDType.PopUI);

    /// <summary>Takes what it was asked for with.</summary>
    protected internal virtual void TakeParameter(object? parameter) { }

    protected sealed override void OnUpdated(float seconds)
    {
        if (IsClosed || !IsEnableUpdateEveryFrame())
            return;
        try
        {
            OnUpdateScaleEveryFrame(seconds);
            OnUpdateEveryFrame(Stage.Clock.RealDelta);
        }
        catch (Exception fault) when (IsVital)
        {
            if (fault.Message != _lastFault) // the next step may fail as well
                Stage.Log.Error($"{GetType().Name} has failed and stays open", fault);
            _lastFault = fault.Message;
        }
        catch (Exception fault)
        {
            Stage.Log.Error($"UI {GetType().Name} OnUpdate 发生严重错误:{fault.Message} ,自动关闭 (the screen has failed and closes)", fault);
            CloseSelf();
        }
    }

    internal void Open(string assetName, object? parameter)
    {
        AssetName = assetName;
        if (Background != null)
            Background.Clicked += OnClickBackGround;
        if (close != null)
            close.Clicked += OnClickBackGround;
        if (IsEnableUpdate1S())
            _update1SHandle = ClientEntry.Scheduler!.SchedulerEveryFrame(1, this, OnUpdate1S, immediately: true, unscaleTime: false);
        TakeParameter(parameter);
        OnInitDisplay();
        if (IsClosed)
            return; // there was nothing to show
        OnRefreshView();
        PlayOpenSound();
    }

    /// <summary>Goes with the motion that its parts have for it, and until then keeps covering what lies below.</summary>
    private void Leave()
    {
        Object.GetOrAdd<FadeGroup>().Interactable = false;
        var parts = new List<UIOpenAnim>();
        Object.GetAllBelow(parts);
        parts.ForEach(static part => part.Close());
        Stage.Tweens.Pause(parts.Count > 0 ? UIOpenAnim.ClosingTime : 0).InRealTime().OwnedBy(Object).OnDone(Object.Destroy);
    }
}
