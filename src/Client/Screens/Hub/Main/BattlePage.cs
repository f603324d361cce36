/*
 * Shows the level chosen in Global.Levelid and starts or resumes battles. InitInfo refills the
 * whole page from global state when the page starts, is selected or is uncovered, so it holds no
 * copy of the level that could go stale. A click on Start runs through OnClickBattle to
 * EnterFight, which checks the energy before it requests the fight. After the first fill,
 * CheckSaveFight looks once for a saved battle, which is then offered, dropped with a message or
 * cleared.
 */
using Gloamfield.Client.Screens.Events;
using Gloamfield.Engine;
using static Gloamfield.Shared.Tables.TableDefine.Level;

namespace Gloamfield.Client.Screens.Hub;

/// <summary>The page from which battles start: the chosen level on its island, the next chests, and the ways into all features.</summary>
public sealed class BattlePage : BaseMainPage
{
    private const float ResumeDelay = 0.1f;

    private static readonly Color Cleared = Color.Parse("#8EFF20");

    // One of these two is in view

    public SceneObject normalLevel = null!;
    public SceneObject DailyChallenge = null!;

    public Label levelname = null!;
    public Label RecordLabel = null!;
    public Backdrop backdrop = null!;
    public LevelIsland levelIsland = null!;
    public ChapterTrack chapterTrack = null!;
    public MainWeaponNotice weapnNotice = null!;
    public Label cost = null!;
    public UILogicButton Island = null!;
    public UILogicButton Chests = null!;
    public UILogicButton Start = null!;

    // Where the main screen puts its entries

    public SceneObject leftEntries = null!;
    public SceneObject rightEntries = null!;
    public SceneObject leftOfStart = null!;
    public SceneObject rightOfStart = null!;
    public SceneObject sky = null!;

    public override UIMain.PageType CurPage => UIMain.PageType.Battle;

    /// <summary>A saved battle is about to go on.</summary>
    public bool IsLeaving { get; private set; }

    private static GlobalComponent Global => ClientEntry.Global;

    /// <summary>
    /// Read from the table at each use, so the number on the label and the check in EnterFight come
    /// from the same source.
    /// </summary>
    private static int EnergyCost => Const.GetTableConst(ConstType.NormalEnergyCost);

    private DailyChallengeInfo challengeInfo => DailyChallenge.Get<DailyChallengeInfo>()!;

    /// <summary>Shows the chosen level.</summary>
    public void InitInfo()
    {
        // The chosen id must have a row in the level table, since NameOf reads the row straight
        // away.
        var level = Utils.Table.Load<DRLevel>(Global.Levelid)!;
        levelname.Text = LevelIsland.NameOf(level);
        backdrop.Show(LevelIsland.PlaceOf(level));
        levelIsland.Show(level, withHero: true);
        chapterTrack.Show();
        weapnNotice.SetLevelData();
        cost.SetNumber(EnergyCost);
        ShowRecord(level);
    }

    public void UpdateObj(bool isnormal) => (normalLevel.Active, DailyChallenge.Active) = (isnormal, !isnormal);

    public override void OnSelected() => InitInfo();

    public override void OnUncovered() => InitInfo();

    public override void Goto()
    {
        // EnterFight sets ReturnPage to Normal, so after a battle begun with Start the level
        // simply stays in view.
        if (Utils.Game.ReturnPage == Utils.Game.BattleReturnPage.DailyChallenge)
            OnClickDailyChallenge();
    }

    public void OnClickDailyChallenge()
    {
        // The panel is made active before InitInfo, which expects to be in view already; the
        // callback swaps the level back in.
        UpdateObj(isnormal: false);
        challengeInfo.InitInfo(back: () => UpdateObj(isnormal: true));
    }

    public void OnClickBattle()
    {
        // Emptied before the energy check, so the cache is cleared even when the fight is then
        // refused.
        Global.cacheNewItem.Clear();
        EnterFight(Global.Levelid);
    }

    protected override void OnWoken() => Start.Clicked += OnClickBattle;

    protected override void OnStarted()
    {
        InitInfo();
        CheckSaveFight();
    }

    /// <summary>The server takes the energy.</summary>
    private void EnterFight(int id)
    {
        var level = Utils.Table.Load<DRLevel>(id)!;
        // A standalone game passes whatever the wallet holds; elsewhere a wallet with exactly the
        // cost is enough.
        var hasEnergy = StandaloneGame.Instance!.Standalone || Global._Wallet.Energe >= EnergyCost;
        // Sent before the early return below, so refused attempts are reported too, with
        // is_energy_enough as "false".
        ChannelLogic.SendAnalyticsEvent(
            AnalyticsEvent.Game_Level_enter, ("level_id", $"{id}"), ("level_name", level.Name),
            ("is_first_enter", $"{Global.MDisFirstEnterLevel(id)}"), ("is_energy_enough", hasEnergy ? "true" : "false"));
        if (!hasEnergy)
        {
            Utils.UI.OpenUI(Const.Path.PrefabUI.UICostCommon, new Utils.UIParameter.UICostCommon());
            return;
        }

        Utils.Game.ReturnPage = Utils.Game.BattleReturnPage.Normal;
        SDKDefine.SetReason(SDKDefine.CR_EnterLevel);
        Stage.Begin(() => Utils.Game.RequestEnterFight(id));
    }

    private static void GiveUpSavedFight()
    {
        ChannelLogic.SendAnalyticsEvent(AnalyticsEvent.ReturnFight, ("is_continue", "false"));
        Global.ClearFightData();
    }

    private static void DropForfeitedFight()
    {
        Global.ClearFightData();
        Utils.UI.OpenMsgBox(new Utils.UIParameter.UIMessageBox
        {
            title = Utils.StringKey.Tips_Title, content = "Resume_Forfeited", language = true, onlyOK = true,
        });
    }

    /// <summary>A level of waves tells the time as well: whoever fell in the first wave has held out longer than until its start.</summary>
    private static string? RecordIn(DRLevel level)
    {
        var records = Global._LevelInfo;
        var best = (PassType)level.PassType switch
        {
            PassType.KillAmount => records.LevelKill,
            PassType.KillBoss => records.LevelRate,
            _ => records.LevelLast,
        };
        // The records belong to the level at LevelNow, so a later one has none, and a value below
        // 1 counts as no record. Null lets ShowRecord put its own text in place.
        if (best < 1 || level.Id > Global.LevelNow)
            return null;
        return (PassType)level.PassType == PassType.Clear
            ? Utils.Text.GetLanguageText(Utils.StringKey.Battle.Mission_CurrentData, Utils.TimeHelp.CountDownTimeToString(best, false))
            : Utils.Game.GetLevelConditionShow(level, best);
    }

    private void ShowRecord(DRLevel level)
    {
        // With LevelNow at 5, level 4 reads as cleared, level 5 shows its record if there is one,
        // and level 6 shows that there is none.
        var isCleared = level.Id < Global.LevelNow;
        RecordLabel.Color = isCleared ? Cleared : Color.White;
        RecordLabel.Text = isCleared
            ? Utils.Text.GetLanguageText(Utils.StringKey.Battle.Mission_Clear)
            : RecordIn(level) ?? Utils.Text.GetLanguageText("Main_NoRecord");
    }

    private void CheckSaveFight()
    {
        // The level is looked up as well because ContinueFight resumes by its id; saved data
        // without a row falls through to be cleared.
        if (Global.HasFightData && Utils.Table.Load<DRLevel>(Global.fightData.LevelID) != null)
        {
            if (Global.IsSavedFightForfeited)
                DropForfeitedFight();
            else
                OfferSavedFight();
            return;
        }

        if (Global.HasFightData)
            Utils.Debugger.LogWarning("数据错误 (the saved battle has no level)");
        // Also catches a level id left behind without fight data; when neither is there, nothing
        // is cleared.
        if (Global.HasFightData || Global.fightData.LevelID != 0) // saving waits for the disk
            Global.ClearFightData();
    }

    private void OfferSavedFight() => Utils.UI.OpenMsgBox(new Utils.UIParameter.UIMessageBox
    {
        title = Utils.StringKey.Tips_Title, content = Utils.StringKey.IsContinueFightMsg, language = true,
        okLabel = "Result_Continue", OnOkEvent = ContinueFight,
        cancelLabel = "Resume_GiveUp", OnCancelEvent = GiveUpSavedFight,
        needsAnswer = true, // a stray click or Escape must not cost the battle
    });

    private void ContinueFight()
    {
        ChannelLogic.SendAnalyticsEvent(AnalyticsEvent.ReturnFight, ("is_continue", "true"));
        // Set before the pop-ups are cleared and the delay begins, so it already holds while the
        // page waits. Nothing in this class sets it back.
        IsLeaving = true;
        Main.ClearPopUI();
        // The level id is read when the delay ends, not when it is scheduled, so the fight data
        // must stay untouched until then.
        ClientEntry.Scheduler!.SchedulerTrigger(ResumeDelay, this, static _ => Utils.Game.ContinueFight(Global.fightData.LevelID));
    }
}
