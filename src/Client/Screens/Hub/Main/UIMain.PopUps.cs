namespace Gloamfield.Client.Screens.Hub;

/// <summary>
/// What shows itself unasked, one at a time: first the player's progress, then new functions, then a single offer or sign-in. The others
/// wait for his next visit.
/// </summary>
public sealed partial class UIMain
{
    private const float PopUIInterval = 1; // seconds from any pop-up to the offer
    private const float InitDelay = 0.07f;

    private readonly Queue<PopUI> waitPopUIList = [];
    private readonly List<PopUpRule> waitPopUIListAfter = [];
    private bool initPopUI;
    private bool _hasOffered;
    private double lastPopUITime = double.NegativeInfinity;

    /// <summary>Those with a <see cref="PopUpRule"/> come in this order, but limited gifts come last.</summary>
    public enum PopUI { LimitedGift, SignIn, NewbieSignIn, Bank, LevUp, NewChapter, FollowUp, RecommendReward }

    /// <summary>Shows a level-up or a new chapter when its turn comes.</summary>
    public void PushOpenUI(PopUI ui) => waitPopUIList.Enqueue(ui);

    /// <summary>Shows an offer when its turn comes, if it is due then and no other has been shown on this visit.</summary>
    public void PushOpenUI(PopUpRule offer) => waitPopUIListAfter.Add(offer);

    /// <summary>Progress is shown at the next opening instead.</summary>
    public void ClearPopUI() => waitPopUIList.Clear();

    /// <summary>A pop-up has opened: the next offer keeps its distance.</summary>
    public void SetPopUITime() => lastPopUITime = Stage.Clock.GameTime;

    /// <summary>The player has been asked for something else: offers wait for his next visit.</summary>
    public void HoldOffers() => _hasOffered = true;

    private void InitPopUI()
    {
        ClientEntry.Guide.BeginVisit();
        ClientEntry.Scheduler!.SchedulerTrigger(InitDelay, this, DelayInit, unscaleTime: true);
    }

    private void DelayInit(float seconds)
    {
        if (UINewChapter.IsDue)
            PushOpenUI(PopUI.NewChapter);
        if (UIPlayerLevelUp.IsDue)
            PushOpenUI(PopUI.LevUp);
        foreach (var rule in Features.All<PopUpRule>().Where(static rule => rule.IsDue).OrderBy(static rule => rule.Kind))
            PushOpenUI(rule);
        initPopUI = true;
    }

    /// <summary>At each step in which this is the top screen.</summary>
    private void UpdatePopUI()
    {
        if (!initPopUI || Global.UnLockFuncing || BattlePage.IsLeaving || ProcedureLoadingView.Instance.IsVisible())
            return;
        if (waitPopUIList.Count == 0)
            ClientEntry.Guide.PopFuncGuide();
        if (!ClientEntry.Guide.IsGuiding)
            CheckPopUI();
    }

    private void CheckPopUI()
    {
        if (waitPopUIList.TryDequeue(out var progress))
            ProcessPopUI(progress);
        else if (Global.WaitShowFuncList.Count > 0)
            Global.CheckNewFuncOpen();
        else
            PopUIAfter();
    }

    private void ProcessPopUI(PopUI type)
    {
        SetPopUITime();
        if (type == PopUI.NewChapter && UINewChapter.IsDue)
            Utils.UI.OpenUI(Const.Path.PrefabUI.UINewChapter);
        else if (type == PopUI.LevUp && UIPlayerLevelUp.IsDue)
            Utils.UI.OpenUI(Const.Path.PrefabUI.UIPlayerLevelUp, new Utils.UIParameter.UIPlayerLevelUp());
    }

    private void PopUIAfter()
    {
        if (curPage != PageType.Battle || HasWindow || Stage.Clock.GameTime <= lastPopUITime + PopUIInterval)
            return;
        if (waitPopUIListAfter.MinBy(static rule => rule.Kind == PopUI.LimitedGift) is not { } rule)
            return; // what is for sale comes last: the day shall begin with its gift
        waitPopUIListAfter.Remove(rule);
        if (!rule.IsDue || (_hasOffered && !rule.IsWanted))
            return;
        SetPopUITime();
        _hasOffered |= !rule.IsWanted;
        rule.Open(this);
    }
}
