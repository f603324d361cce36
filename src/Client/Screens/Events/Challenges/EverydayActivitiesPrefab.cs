/*
 * Shows one daily level as a card and starts its battle. UpdateViews finds today's row for
 * levelType and hides the card if there is none or the mode is locked; otherwise it keeps the row,
 * the level and whether tries are left, and OnClickStarBtn works from those. levelType has to be
 * set before either is called, since both choose by it.
 */
using Gloamfield.Client.Screens.Hub;
using static Gloamfield.Shared.Tables.TableDefine.Level;

namespace Gloamfield.Client.Screens.Events;

/// <summary>The card of a daily level. It is there while its mode is open and has a level for today.</summary>
public sealed class EverydayActivitiesPrefab : Component
{
    public Label LevelName = null!;
    public Label LevelDec = null!;
    public Label LevelNum = null!;
    public RewardStrip itemList = null!;
    public UILogicButton start = null!;

    private DRLevelSpecialTime timeTable = null!;
    private DRLevel table = null!;
    private bool hasCount;

    public LevelType levelType { get; set; }

    public void UpdateViews(Function gate)
    {
        var triesLeft = ClientEntry.Global.DailyTriesLeft(levelType);
        var today = Utils.Game.GetLevelSpecialTime(levelType);
        // A hidden card leaves before the fields are set, so the row is known to exist where it is
        // read below.
        Object.Active = today != null && ClientEntry.Global.FuncUnLock(gate);
        if (!Object.Active)
            return;

        (timeTable, table, hasCount) = (today!, Utils.Table.Load<DRLevel>(today!.LevelID)!, triesLeft > 0);
        LoadingRoad.Expect(table);
        LevelName.SetText(table.Name);
        LevelDec.SetText(table.Desc);
        LevelNum.SetText("dailychallenge_remaining", triesLeft);
        start.IsDefault = hasCount;
        start.face!.Picture = Stage.Pictures.Find(hasCount ? "ui/button-primary" : "ui/button-disabled");
        // An item that is in both tables is shown once: ids 1, 2 and 2, 3 give 1, 2, 3. The count
        // of 1 only fills the pair and is hidden below.
        itemList.Show(table.ChallengeRewardBox1.Keys.Union(table.VictoryReward.Keys).Select(static id => KeyValuePair.Create(id, 1)));
        for (var i = 0; i < itemList.Count; i++)
            itemList[i].Count.Object.Active = false; // how much depends on the battle
    }

    public void OnClickStarBtn()
    {
        // The button takes clicks even when it looks disabled, so that the player learns why he
        // can't enter.
        if (!hasCount)
        {
            Utils.UI.OpenUITips("Tips_CountNotEnough");
            return;
        }

        var (entered, mode) = levelType == LevelType.DailyPet
            ? (AnalyticsEvent.DailyPetIsland_level_enter, "PetIsland")
            : (AnalyticsEvent.DailyActivity_level_enter, "DailyActivity");
        Utils.Game.ReturnPage = Utils.Game.BattleReturnPage.DailyGold;
        ChannelLogic.SendAnalyticsEvent(entered, ($"{mode}_id", $"{table.Id}"), ($"{mode}_name", table.Name));
        Stage.Begin(() => Utils.Game.RequestEnterDailyFight(table.Id, timeTable.Term));
    }

    protected override void OnWoken() => start.Clicked += OnClickStarBtn;
}
