/*
 * Claims the rewards that the game shows as due, through requests that the Sitting carries out.
 * Collect runs the sources in a fixed order and has the ledger measure what each brings in. The
 * source methods read the shared state of Global and the red dots, check whether a function is
 * unlocked where it has a lock, and then claim one by one or repeat until nothing is due. The
 * helpers at the top filter goals, tasks, chests and tier steps down to what can be claimed.
 */
using Gloamfield.Client.Screens.Events;
using Gloamfield.Client.Screens.Hub;
using Gloamfield.Client.Screens.Shop;
using Gloamfield.Shared.Schema;
using LevelType = Gloamfield.Shared.Tables.TableDefine.Level.LevelType;
using RewardState = Gloamfield.Client.Ui.RewardState;
using TaskType = Gloamfield.Shared.Tables.TableDefine.TaskType;

namespace Gloamfield.Balance.Course;

/// <summary>Claims all that is due, buys what the shop's dot points to, and takes no film, wherever the player's way is open.</summary>
internal sealed class Collector(Sitting game, Ledger ledger)
{
    private const int QuickPatrols = 2; // a day

    private static GlobalComponent Global => ClientEntry.Global;

    private static MainRedDotFunction Dots => MainRedDotFunction.Instance;

    public void Collect()
    {
        // The method's name becomes the source's name in the day's income, so renaming a method
        // changes the report.
        foreach (var source in new[] { Mail, LevelChests, Patrols, SignIns, ShopGifts, Tracks, Tasks, FirstWeek, Festival })
            ledger.Book(source.Method.Name, source);
    }

    private static IEnumerable<int> Due(IEnumerable<Goal> goals) => goals.Where(static goal => goal.IsDue).Select(static goal => goal.Id);

    /// <summary>
    /// Task ids are text in the game's data but numbers in the requests; an id that is no number
    /// would throw here.
    /// </summary>
    private static IEnumerable<int> Finished(IEnumerable<TaskNode> tasks) =>
        tasks.Where(static task => task.State == (int)TaskState.TaskFinished).Select(static task => int.Parse(task.Id));

    /// <summary>
    /// Yields the ready-made requests of the due chests, which the two kinds of challenge send
    /// through different calls.
    /// </summary>
    private static IEnumerable<ChallengeGainArgs> DueChests(DRLevel level, ChallengeProgress? records) =>
        RecordChest.Of(level, records).Where(static chest => chest.State == RewardState.Due).Select(static chest => chest.Request);

    /// <summary>
    /// Looks at the free side of a tier only: a step that is reached but claimed there already is
    /// left out.
    /// </summary>
    private static IEnumerable<TierStep> DueForFree(IEnumerable<TierStep> steps) =>
        steps.Where(static step => step.IsReached && !step.HasClaimed(Gear.Free));

    private void Mail() => game.Each(
        Global.EmailInfo.Where(static letter => letter.State == (int)LetterState.HasGifts),
        static letter => Global.RpcReceiveEmaikAward(letter.Uid));

    private void LevelChests()
    {
        // Chapter boxes have no list to walk, so the dot is asked again after each claim.
        game.While(Dots.IsChapterBox, static () => Global.RpcLevelBox(isdouble: 0));
        var ofTrials = Global._ChallengeInfo.Data.SelectMany(static trial => DueChests(Utils.Table.Load<DRLevel>(trial.Key)!, trial.Value));
        game.Each(ofTrials, Global.RpcChallengeGain);
        // On a day without a special level there is nothing to claim here.
        if (Utils.Game.GetLevelSpecialTime(LevelType.DailyChallenge) is { } special)
            game.Each(DueChests(Utils.Table.Load<DRLevel>(special.LevelID)!, Global._DailyInfo.ChallengeData), Global.RpcDayChallengeGain);
    }

    private void Patrols()
    {
        // The level info is requested before the patrol's reward and count are read; if that is
        // refused, the patrols are skipped.
        if (!Global.FuncUnLock(Function.Patrol) || !game.Do(Global.RpcLevelInfo()))
            return;
        if (Global._LevelInfo.PatrolReward.Count > 0)
            game.Do(Global.RpcPatrolGain((int)UIPatrol.PatrolType.Normal));
        if (!Global.FuncUnLock(Function.RapidPatrol))
            return;
        // With none sent today, counts 0 and 1 let a patrol go and 2 ends it; CanSend may end it
        // sooner.
        game.While(
            static () => QuickPatrolPanel.CanSend && Global._LevelInfo.PatrolToday < QuickPatrols,
            static () => Global.RpcPatrolGain((int)UIPatrol.PatrolType.Quick));
    }

    private void SignIns()
    {
        if (Global.FuncUnLock(Function.NoviceSignIn))
            game.Each(Due(Global.WelcomeGifts), Global.RpcReceiveNewbieSignInAward);
        // One dot stands for two claims, so each round asks anew which is due and takes the
        // seven-day one first.
        if (Global.FuncUnLock(Function.DailySignIn))
            game.While(Dots.IsSignIn, static () => Global.IsSignInDue ? Global.PrcSignInSeven() : Global.PrcSignInAward());
    }

    private void ShopGifts()
    {
        if (Global.FuncUnLock(Function.ShopGold))
        {
            foreach (var pack in Utils.Table.LoadAll<DRShop>().Where(static row => row.Type == (int)StoreType.Gold))
            {
                // The amount to be had without a film is worked out again before each purchase, so
                // a pack is taken until it yields nothing more.
                game.While(
                    () => Shelves.GoldWithoutFilm(pack, Global.ShopInfo, Global.Perks, Utils.TimeHelp.CurTime) > 0,
                    () => Global.PrcBuyShopGold(pack.Id, null));
            }
        }

        if (!Global.FuncUnLock(Function.DailyStore))
            return;
        // Slots with currency 0 come first and are emptied one by one; only then are deals bought
        // that the dot marks for idle gold.
        foreach (var slot in Utils.Table.LoadAll<DRDailyShop>().Where(static slot => Shelves.Currency(slot) == 0))
        {
            game.While(
                () => Shelves.TakesWithoutFilm(Global.ShopInfo.DailyShop.ShopItems[slot.Position], slot, Global.Perks) > 0,
                () => Global.PrcBuyDailyShop(slot.Position, static (_, _) => { }));
        }

        game.Each(
            Global.ShopInfo.DailyShop.ShopItems.Where(static deal => Dots.IsForIdleGold(deal.Value)),
            static deal => Global.PrcBuyDailyShop(deal.Key, static (_, _) => { }));
    }

    private void Tracks()
    {
        if (Global.FuncUnLock(Function.GrowthFund))
            game.Each(DueForFree(FundPrefabItem.All), Claim);
        if (Global.FuncUnLock(Function.BattlePass))
            game.Each(DueForFree(BattlePassPrefabItem.All), Claim);

        Task Claim(TierStep step)
        {
            // The click returns no task to wait for, so the end is seen from outside: either the
            // step is claimed or a new refusal has appeared. The count is taken before the click,
            // so with 3 earlier refusals only a fourth ends the wait.
            var refused = game.Refusals.Count;
            step.OnClickIconBtn(Gear.Free, static () => { });
            game.WaitUntil(() => step.HasClaimed(Gear.Free) || game.Refusals.Count > refused);
            return Task.CompletedTask;
        }
    }

    private void Tasks()
    {
        if (!Global.FuncUnLock(Function.DailyTasks))
            return;
        foreach (var type in new[] { TaskType.DailyTask, TaskType.WeeklyTask, TaskType.Achievement })
        {
            var finished = Finished(Global.TasksOf(type).Values); // a claimed achievement makes way for the next
            // The query isn't stored as a list, so Any and First search the tasks afresh in each
            // round and see what the last claim has changed.
            game.While(finished.Any, () => Global.PrcReceiveTask(finished.First(), ""));
        }

        // Read after the tasks are claimed, so boxes that become due through them are included.
        game.Each(Due([.. Global.MedalBoxes(TaskType.DailyTask), .. Global.MedalBoxes(TaskType.WeeklyTask)]),
            static box => Global.PrcReceiveTaskMedal(box));
        game.While(static () => Global.IsAchievementLevelDue, static () => Global.PrcReceiveTaskMedal(Global.AchievementLevel!.Id));
    }

    private void FirstWeek()
    {
        // The data is fetched before the lock and the days are looked at; a refusal ends the
        // method.
        if (!game.Do(Global.CheckSevenDayChallengeData()) || !Global.FuncUnLock(Function.SevenDays))
            return;
        // Days count from 1, and only those with a dot have their tasks searched.
        var days = Enumerable.Range(1, Global.FirstWeek.CountingDays).Where(Dots.IsSevenDaysChallenge);
        game.Each(Finished(days.SelectMany(Global.FirstWeekTasks)), Global.PrcReceiveSevenDays);
        game.Each(Due(Global.FirstWeekBoxes), Global.PrcReceiveSevenDayskMedal);
    }

    private void Festival()
    {
        // The three parts of the festival have dots of their own, and one without a dot sends no
        // claim.
        if (Dots.ActivitySignInRedDot())
            game.Each(Due(Global.FestivalDays), static day => Global.RpcActivitySignIn(only_get: false, day));
        if (Dots.ActivityTaskRedDot())
            game.Each(Due(Global.FestivalTasks), static task => Global.RpcActivityTask(only_get: false, task));
        if (Dots.ActivityDiamondCostRedDot())
            game.Each(Due(Global.FestivalDiamonds), static sum => Global.RpcActivityDiamondCost(only_get: false, sum));
    }
}
