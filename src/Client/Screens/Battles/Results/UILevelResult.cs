using Gloamfield.Client.Battles;
using Gloamfield.Client.Screens.Shop;
using Gloamfield.Engine.Motion;
using Gloamfield.Engine.Templates;

namespace Gloamfield.Client.Screens.Battles.Results;

/// <summary>What came of a battle. It opens when the server has settled it; leaving it leads to the main screen.</summary>
public abstract class UILevelResult : UIDisplay
{
    private const float StepSeconds = 0.2f;
    private const float IconSeconds = 0.1f;
    private const float CountSeconds = 0.8f;
    private const int MostInOneRow = 6;
    private const int MostInTwoRows = 16;
    private static readonly Vector2 RewardsRoom = new(572, 216); // canvas units

    public Label levelLabel = null!;
    public Label killLabel = null!;
    public Label curTimeLabel = null!;
    public UILogicButton OkBtn = null!;

    /// <summary>Below it lies all that comes in one after another.</summary>
    public List<UiRect> AniObj = null!;

    /// <summary>The parent of the rewards, and their template.</summary>
    public Grid rewardList = null!;

    public Template itemPrefab = null!;

    public SceneObject noRewards = null!;

    public LevelResultDouble DoubleReward = null!;

    public UIBankAnimation bankAni = null!;

    /// <summary>Brings the buttons in when all else is there.</summary>
    public SettledBtnAnimation settleBtnAni = null!;

    private readonly List<(ItemCommonPrefab Icon, int Count)> objList = [];

    /// <summary>What the hero got out of a chest at once. A film doesn't double it.</summary>
    private ItemCommonPrefab? _diamonds;

    protected abstract AnalyticsPageAtt Page { get; }

    public void OnClickOK()
    {
        if (!OkBtn.Interactable)
            return;
        OkBtn.Interactable = false;
        Battle.Instance.ReturnMainScene(settlement: true);
    }

    /// <summary>Escape: there is nothing to go back to. A click beside the window does not end the best moment of the game.</summary>
    protected internal override void OnClickBackGround() => OnClickOK();

    protected override void OnInitDisplay()
    {
        ChannelLogic.SendAnalyticsPageEvent(Page);
        Utils.Sound.StopWeaponSound();
        OkBtn.Clicked += OnClickOK;
        levelLabel.SetText(ClientEntry.Global.battleData.CurLevelTable.Name);
        killLabel.SetNumber(Battle.Instance.KillAmount);
        curTimeLabel.Text = ClockText(Battle.Instance.FightTime);

        var delay = 0f;
        foreach (var part in AniObj)
            ScaleIn(part, ref delay, StepSeconds);
        UpdateRewardData();
        foreach (var (icon, _) in objList)
            ScaleIn(icon.Transform, ref delay, IconSeconds);
        if (_diamonds != null)
            ScaleIn(_diamonds.Transform, ref delay, IconSeconds);

        DoubleReward.Decide(isVictory: this is UILevelVictory, hasRewards: objList.Count > 0);
        DoubleReward.Doubled += CountUp;
        AutoKillTweener(Stage.Tweens.Pause(delay).InRealTime().OnDone(ShowBankAndButtons));
    }

    /// <summary>Also when the player has to leave by another way, such as a lost line.</summary>
    protected override void OnDestoryDisplay() => Utils.Sound.ResumeWeaponSound();

    protected static string ClockText(int seconds) => Utils.TimeHelp.TimeToMinuteSecondString(seconds, lang: false);

    /// <summary>What the settlement gave, or else what the server has sent meanwhile.</summary>
    private static Dictionary<int, int> TakeRewards()
    {
        var global = ClientEntry.Global;
        if (global.battleData.LevelRewards.Count > 0)
            return global.battleData.LevelRewards;
        var news = new Dictionary<int, int>(global.cacheNewItem);
        global.cacheNewItem.Clear();
        return news;
    }

    /// <summary>One row, or two or three even ones. The more there are the smaller they get: the panel must not grow.</summary>
    private void UpdateRewardData()
    {
        var rewards = TakeRewards();
        var diamonds = Battle.Instance.DiamondsPaid;
        var kinds = rewards.Count + (diamonds > 0 ? 1 : 0);
        (rewardList.Object.Active, noRewards.Active) = (kinds > 0, kinds == 0);
        var rows = kinds <= MostInOneRow ? 1 : kinds <= MostInTwoRows ? 2 : 3;
        rewardList.Columns = Math.Max(1, (kinds + rows - 1) / rows);
        var room = (RewardsRoom + rewardList.Gap) / new Vector2(rewardList.Columns, Math.Max(rows, 2)) - rewardList.Gap;
        foreach (var (id, count) in rewards.OrderBy(static reward => reward.Key != Const.GoldID))
            objList.Add((AddIcon(id, count), count));
        if (diamonds > 0)
            _diamonds = AddIcon(Const.DiamondID, diamonds);

        ItemCommonPrefab AddIcon(int id, int count)
        {
            var icon = itemPrefab.Create<ItemCommonPrefab>(rewardList.Object);
            icon.Resize(MathF.Min(room.X, room.Y));
            icon.UpdateData(id, count);
            return icon;
        }
    }

    /// <summary>Every amount runs up to twice itself.</summary>
    private void CountUp()
    {
        Utils.Sound.PlaySound(TableDefine.Audio.AudioIDType.GetRes);
        foreach (var (icon, count) in objList)
        {
            icon.Count.Object.Active = true;
            AutoKillTweener(Stage.Tweens.Value(icon.Count, count, 2 * count, CountSeconds,
                static (label, shown) => label.Text = ItemCommonPrefab.CountText((int)MathF.Round(shown))).InRealTime());
        }
    }

    private void ShowBankAndButtons()
    {
        if (ClientEntry.Global.BankLastValue < ClientEntry.Global.UserBankInfo.Value)
            bankAni.InitInfo(settleBtnAni.PlayAnimation);
        else
            settleBtnAni.PlayAnimation();
    }

    private void ScaleIn(Transform part, ref float delay, float seconds)
    {
        part.LocalScale = new(0);
        AutoKillTweener(Stage.Tweens.Scale(part, 1, StepSeconds).Ease(Ease.OutBack).Delay(delay).InRealTime());
        delay += seconds;
    }
}
