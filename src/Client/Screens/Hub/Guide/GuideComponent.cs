using static Gloamfield.Client.Util.Const.Path;

namespace Gloamfield.Client.Screens.Hub;

/// <summary>
/// The tutorial. Controls announce their steps with a <see cref="GuideTrigger"/>; a step is shown when its control can be used and
/// <see cref="Lessons"/> says that there is something to learn. Between two steps the player is free, and between two battles he is
/// taught one thing.
/// </summary>
public sealed class GuideComponent : IClientComponent
{
    private const float LessonGap = 1; // seconds for which the player has seen the main screen and done nothing, before a lesson begins
    private const float FollowTime = 5; // seconds until a lesson that he has left is broken off
    private const int StepsBetweenLooks = 6;
    private const int MostFirstSteps = 6; // between the first two battles
    private const int MostSteps = 4; // between any others

    private static readonly int[] guideIds = [BattleGuide1.Id, BattleGuide2.Id];

    /// <summary>Announced steps that have not begun, the lowest id first.</summary>
    private readonly List<GuideInfo> guideList = [];

    /// <summary>Those whose function has opened. They wait until the main screen has nothing else to show.</summary>
    private readonly List<GuideInfo> waitProcessGuide = [];

    /// <summary>What the player has been asked for since the last battle.</summary>
    private readonly HashSet<int> _asked = [];

    private double lastGuideOverTime = double.NegativeInfinity;
    private double _busyTime = double.NegativeInfinity;
    private int _next; // after the step that was shown last
    private bool _isSkipped;

    /// <summary>The step that is shown, 0 for none.</summary>
    public int CurGuide { get; private set; }

    /// <summary>The step that waits on the page to which the player has turned, 0 for none.</summary>
    public int pageGuide { get; private set; }

    /// <summary>Pop-ups wait meanwhile.</summary>
    public bool IsGuiding => CurGuide != 0;

    /// <summary>What comes next in the lesson that the player follows, 0 when he follows none. Its place opens ready for it.</summary>
    public int NextStep => IsGuiding || HasJustTaught ? Lessons.FirstOpen(_next) : 0;

    /// <summary>A step is shown, or what opens now comes of one.</summary>
    public bool HasJustTaught => IsGuiding || Stage.Clock.GameTime < lastGuideOverTime + FollowTime;

    /// <summary>Set by a step that lets others tell it of the click on its control.</summary>
    public Action<int>? ClickGuideTargetEvent { get; set; }

    private static GlobalComponent Global => ClientEntry.Global;

    private bool IsOff => StandaloneGame.Instance!.SkipGuide || Global.IsOffline || _isSkipped;

    /// <summary>The first level is won, and the second has not been tried.</summary>
    private static bool IsBeforeSecondLevel => Global.LevelNow == 2 && Global._LevelInfo.LevelLast == 0;

    private bool IsLooking => !IsGuiding && Stage.Clock.StepCount % StepsBetweenLooks == 0;

    /// <summary>A control says that it is there for a step.</summary>
    /// <param name="callback">Called if a step is shown at once.</param>
    /// <param name="force">Even while the tutorial is switched off.</param>
    /// <returns>Whether a step has begun.</returns>
    public bool AddCheckGuideID(int id, SceneObject? marker, Action? callback = null, bool force = false)
    {
        if ((IsOff && !force) || Global.GuideComplete(id) || Utils.Table.Load<DRGuide>(id) is not { } row || !IsForThisStore(row))
            return false;
        Announce(new GuideInfo(row, marker));
        return row.AutoPlay && CheckGuide(callback);
    }

    /// <summary>Begins the first due step of those that wait for nothing else.</summary>
    public bool CheckGuide(Action? callback = null) =>
        Begin(FindDue(guideList, static row => row is { TriggerFunc: < 1, AutoPlay: true }), callback);

    /// <param name="callback">Called when it is shown.</param>
    public void BeginGuide(GuideInfo step, Action? callback = null)
    {
        Forget(step.id);
        if (step.table.AppearFinish)
            Global.SetGuideID(step.id, step.table.Desc);
        _asked.Add(step.id);
        (CurGuide, _next) = (step.id, step.table.Next);
        Utils.Debugger.Log($"开始引导 -> {step.id} (the lesson begins)");
        ChannelLogic.GoogleEvent(SDKDefine.GoogleRecordPoint.new_user_guide, ("guide", $"{step.id}"));
        var parameter = new Utils.UIParameter.UIGuide { step = step, OpenCompleteEvent = callback };
        Utils.UI.OpenUI(PrefabUI.UIGuide, parameter, Definition.UI.GroupName.Top);
    }

    /// <summary>A function has been announced: the steps that lead there are let go.</summary>
    public void TriggerBuyFunc(Function function)
    {
        foreach (var step in guideList.FindAll(step => step.table.TriggerFunc == (int)function))
        {
            guideList.Remove(step);
            Insert(waitProcessGuide, step);
        }
    }

    /// <summary>The player is back from a battle, and may be taught something.</summary>
    public void BeginVisit() => _asked.Clear();

    /// <summary>At each step in which the main screen has nothing else to show.</summary>
    public void PopFuncGuide()
    {
        if (IsLooking && Stage.Clock.GameTime > _busyTime + LessonGap && !CheckGuide())
            Begin(FindDue(waitProcessGuide, static way => ClientEntry.Guide.MayBeTaught(way))); // static: it leaves no garbage
    }

    /// <summary>The player turns to another page, which may want to make room for its step.</summary>
    public void GetPageGuide() => pageGuide = FindDueOnPage()?.id ?? 0;

    /// <summary>The page has slid in.</summary>
    public void CheckPageGuide() => Begin(FindDueOnPage());

    /// <summary>The player has done what a step asks.</summary>
    public void NextGuild(int finishID)
    {
        Lessons.Finish(Utils.Table.Load<DRGuide>(finishID)!);
        CurGuide = 0;
        if (!CheckGuide())
            StepOver();
    }

    /// <summary>The step goes without being finished. It comes again with its control.</summary>
    public void StepOver()
    {
        CurGuide = 0;
        lastGuideOverTime = Stage.Clock.GameTime;
        Utils.UI.DeleteUI(PrefabUI.UIGuide);
    }

    /// <summary>Something has come between the player and the step's control: it waits for its turn again.</summary>
    public void Withdraw(GuideInfo step)
    {
        StepOver();
        _next = step.id;
        Announce(step);
    }

    /// <summary>The player wants no lessons: none comes until he starts the game again, and after the second time none at all.</summary>
    public void SkipAllGuide()
    {
        guideList.Clear();
        waitProcessGuide.Clear();
        (_isSkipped, _next) = (true, 0);
        StepOver();
        if (Global.GuideComplete(Lessons.SkippedOnce))
            Lessons.FinishAll();
        else
            Global.SetGuideID(Lessons.SkippedOnce, "Guide_SkipAll");
    }

    /// <summary>Whether it is one of the hints of the first battle.</summary>
    public bool IDVaild(int id) => guideIds.Contains(id);

    /// <summary>Whether one of the hints of the first battle is due.</summary>
    public bool CheckGuideID(int id) => !IsOff && Global.LastPassLevelID <= 1 && IDVaild(id)
        && !Global.GuideComplete(id) && (id == guideIds[0] || Global.GuideComplete(id - 1));

    /// <summary>One of them has been followed.</summary>
    public void GuideComplete(int id)
    {
        if (IDVaild(id))
            Global.SetGuideID(id, "战斗引导");
    }

    /// <summary>A step also becomes due by what the player gains, and by a screen that closes above its control.</summary>
    protected override void OnUpdated(float seconds)
    {
        if (Stage.Input.IsInUse || ClientEntry.UIDisplay.GetTopActiveUI() is not UIMain)
            _busyTime = Stage.Clock.GameTime;
        if (IsLooking)
            CheckGuide();
    }

    private static bool IsForThisStore(DRGuide row) => (row.RegionHandle, StandaloneGame.Instance!.platfrom) is
        (0, _) or (_, StandaloneGame.PlatformType.Editor)
        or (1, StandaloneGame.PlatformType.Google) or (2, StandaloneGame.PlatformType.OtherStore);

    private static void Insert(List<GuideInfo> steps, GuideInfo step) =>
        steps.Insert(steps.FindLastIndex(other => other.id < step.id) + 1, step);

    private static GuideInfo? FindDue(List<GuideInfo> steps, Func<DRGuide, bool> mayBegin)
    {
        steps.RemoveAll(static step => step.IsLost || Global.GuideComplete(step.id));
        foreach (var step in steps)
        {
            if (mayBegin(step.table) && step.CanBeShown && Lessons.IsDue(step.table))
                return step;
        }

        return null;
    }

    /// <summary>One lesson between two battles, or one and what follows from it.</summary>
    private bool MayBeTaught(DRGuide way)
    {
        var isMore = _asked.Count > 0 && !_asked.Contains(way.Id) && !_asked.Contains(Lessons.Before(way));
        return !isMore && _asked.Union(Lessons.StepsFrom(way)).Count() <= (IsBeforeSecondLevel ? MostFirstSteps : MostSteps);
    }

    private GuideInfo? FindDueOnPage() => FindDue(guideList, static row => row.TriggerFunc < 1);

    private bool Begin(GuideInfo? step, Action? callback = null)
    {
        if (step == null || IsGuiding)
            return false;
        BeginGuide(step, callback);
        return true;
    }

    private void Announce(GuideInfo step)
    {
        Forget(step.id);
        Insert(guideList, step);

        // The game may have ended between a function's announcement and its lesson.
        var function = (Function)step.table.TriggerFunc;
        if (Global.OpenFuncList.Contains(function) && !Global.WaitShowFuncList.Exists(open => open.Id == (int)function))
            TriggerBuyFunc(function);
    }

    private void Forget(int id)
    {
        guideList.RemoveAll(step => step.id == id);
        waitProcessGuide.RemoveAll(step => step.id == id);
    }
}
