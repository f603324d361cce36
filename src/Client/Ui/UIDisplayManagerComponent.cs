namespace Gloamfield.Client.Ui;

/// <summary>Opens screens by their names and knows which are open. The game reaches it through <see cref="Utils.UI"/>.</summary>
public sealed class UIDisplayManagerComponent : IClientComponent
{
    // The groups of screens, whose order never changes

    public SceneObject Normal = null!;
    public SceneObject Top = null!;

    private readonly List<(string Name, object? Parameter, string Group)> _waiting = [];
    private readonly Queue<Utils.UIParameter.UITips> _tips = [];
    private UISystemRegist _screens = null!;

    /// <summary>A notice was asked for.</summary>
    public event Action<Utils.UIParameter.UITips>? TipShown;

    public override void OnInitComponent()
    {
        _screens = new UISystemRegist();
        Stage.Ui.Focus.Frame = Stage.Pictures.Find("ui/frame-keys");
        Stage.Ui.BackPressed -= GoBack;
        Stage.Ui.BackPressed += GoBack;
    }

    public void OpenUI(string name, object? parameter, string groupName)
    {
        if (!_screens.IsRegist(name))
            Utils.Debugger.LogWarning(name + " 没有注册,前往UISystemRegist完成绑定 (no screen is known by this name: see UISystemRegist)");
        else if (_screens.CheckSendParam(name, parameter))
            Show(name, parameter, groupName);
    }

    /// <summary>Shows a notice as soon as the player can see it: not before the first scene, nor behind the loading view.</summary>
    internal void ShowTip(Utils.UIParameter.UITips tip)
    {
        _tips.Enqueue(tip);
        TipShown?.Invoke(tip);
    }

    public LogicUIBase? FindUI(string name) => Find(screen => screen.AssetName == name);

    /// <summary>The screen that the player deals with now.</summary>
    public LogicUIBase? GetTopActiveUI() => Find(IsInUse);

    /// <summary>The screen that he would deal with if the one of a class were not there.</summary>
    public LogicUIBase? GetTopActiveUIBut<T>() where T : LogicUIBase => Find(static screen => screen is not T && IsInUse(screen));

    /// <summary>Closes everything and forgets what waits to be opened: another scene begins.</summary>
    public void CloseAll()
    {
        _waiting.Clear();
        while (Find(static _ => true) is { } screen)
            screen.CloseSelf();
    }

    /// <summary>A screen has closed. If it was asked for again meanwhile, its next turn comes now.</summary>
    internal void OnClosed(LogicUIBase screen)
    {
        var next = _waiting.FindIndex(waiting => waiting.Name == screen.AssetName);
        if (next < 0)
            return;
        var (name, parameter, group) = _waiting[next];
        _waiting.RemoveAt(next);
        Show(name, parameter, group);
    }

    protected override void OnUpdated(float seconds)
    {
        Stage.Ui.Focus.IsOn = GetTopActiveUI() is not { LeavesKeysToHero: true };
        while (_tips.Count > 0 && !ProcedureLoadingView.Instance.IsVisible())
            OpenUI(Const.Path.PrefabUI.UITips, _tips.Dequeue(), Definition.UI.GroupName.Top);
    }

    private static bool IsInUse(LogicUIBase screen) => !screen.IsNotice && screen.Object.IsActiveInScene;

    /// <summary>The topmost open screen of which something holds.</summary>
    private LogicUIBase? Find(Func<LogicUIBase, bool> fits) => Find(Top, fits) ?? Find(Normal, fits);

    private static LogicUIBase? Find(SceneObject group, Func<LogicUIBase, bool> fits)
    {
        for (var i = group.Children.Count - 1; i >= 0; i--)
        {
            if (group.Children[i].Get<LogicUIBase>() is { IsClosed: false } screen && fits(screen))
                return screen;
        }

        return null;
    }

    private void Show(string name, object? parameter, string groupName)
    {
        if (FindUI(name) is not { } open)
        {
            Create(name, parameter, groupName);
        }
        else if (open.WaitsItsTurn)
        {
            _waiting.Add((name, parameter, groupName));
        }
        else
        {
            open.TakeParameter(parameter);
            open.OnRefreshView();
        }
    }

    /// <summary>A screen that fails to open is gone again and can be opened another time.</summary>
    private void Create(string name, object? parameter, string groupName)
    {
        LogicUIBase? screen = null;
        try
        {
            screen = Stage.Content.Template(name).Create<LogicUIBase>(groupName == Definition.UI.GroupName.Top ? Top : Normal);
            screen.Open(name, parameter);
        }
        catch (Exception fault)
        {
            Utils.Debugger.LogError($"{name} can't be opened", fault);
            screen?.CloseSelf();
        }
    }

    /// <summary>Escape works like a click beside the content, unless something covers the screens.</summary>
    private void GoBack()
    {
        if (Stage.Ui.TargetAt(default) is not { } topmost || IsOnScreen(topmost.Object))
            GetTopActiveUI()?.OnClickBackGround();
    }

    private bool IsOnScreen(SceneObject thing)
    {
        for (var here = thing; here != null; here = here.Parent)
        {
            if (here == Normal || here == Top)
                return true;
        }

        return false;
    }
}
