/*
 * Presents the trial that came in as CurTable and starts its fight. OnInitDisplay fills in the
 * level, a card for each of its rules and the prize for a first win; the start button then notes
 * the page to return to and requests the fight.
 */
using Gloamfield.Client.Screens.Battles.Hud;
using Gloamfield.Client.Screens.Hub;
using Gloamfield.Engine.Templates;

namespace Gloamfield.Client.Screens.Events;

/// <summary>What waits in a trial, and the way into it. It costs no energy.</summary>
public sealed class UIChallengeInfor : UIDisplay<Utils.UIParameter.UIChallengeInfor>
{
    public Label titleLabel = null!;
    public LevelIsland levelIsland = null!;
    public SceneObject rules = null!;
    public Template ruleCard = null!;
    public SceneObject prize = null!;
    public RewardStrip firstWin = null!;
    public UILogicButton start = null!;

    private DRLevel Level => DisplayData.CurTable;

    public void OnClickStarBtn()
    {
        ClientEntry.Global.cacheNewItem.Clear();
        ChannelLogic.SendAnalyticsEvent(
            AnalyticsEvent.Challenge_level_enter, ("level_id", $"{Level.Id}"), ("level_name", Level.Name),
            ("is_first_enter", $"{ClientEntry.Global.MDisFirstChallengeLevel(Level.Id)}"));
        Utils.Game.ReturnPage = Utils.Game.BattleReturnPage.Challenge;
        Stage.Begin(() => Utils.Game.RequestEnterFight(Level.Id));
    }

    protected override void OnInitDisplay()
    {
        start.Clicked += OnClickStarBtn;
        titleLabel.SetText(Level.Name);
        levelIsland.Show(Level, withHero: true);
        foreach (var rule in Utils.Game.RulesOf(Level.Term))
        {
            ruleCard.Create<BuffInfoPrefab>(rules).InitInfo(rule);
            // Showing a rule here also marks it as read.
            ClientEntry.Global.ReadRules.Add(rule.Id);
        }

        firstWin.Show(Level.VictoryReward);
        // No record and a LevelDone of 0 both leave the prize in view; from 1 on it is hidden, as
        // the first win is over.
        prize.Active = ClientEntry.Global._ChallengeInfo.Data.GetValueOrDefault(Level.Id) is not { LevelDone: > 0 };
    }
}
