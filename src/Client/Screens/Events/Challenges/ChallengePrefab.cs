/*
 * Draws the card of one trial and opens its details on a click. UpdateViews takes the model and
 * sets everything anew, since the same card can be given another trial later; whatever one state
 * shows, the others have to hide. Lock and victory decide which parts are visible, RecordOf words
 * the player's best, and each chest goes to a ChallengeGainPrefab.
 */
using Gloamfield.Client.Screens.Hub;
using Gloamfield.Engine.Templates;
using Gloamfield.Shared.Schema;
using static Gloamfield.Client.Util.Utils.Text;
using static Gloamfield.Shared.Tables.TableDefine.Level;

namespace Gloamfield.Client.Screens.Events;

/// <summary>The card of a trial: its boss on his island, its rules, the player's best, and its three chests.</summary>
public sealed class ChallengePrefab : RecyclerBaseItem
{
    /// <summary>Neighbours share a place, so the colour goes by the number.</summary>
    private static readonly string[] Cards = ["ui/card-red", "ui/card-blue", "ui/card-orange", "ui/card-purple", "ui/card-green"];

    /// <summary>The whole card leads where its button does.</summary>
    public Touchable all = null!;

    public Image card = null!;
    public Image place = null!;
    public Image LevelIcon = null!;
    public Label number = null!;
    public Label LevelName = null!;
    public Label PassTime = null!;
    public SceneObject FinishLabel = null!;
    public List<ChallengeGainPrefab> ItemList = null!;
    public SceneObject rules = null!;
    public Template rule = null!;
    public UILogicButton enter = null!;
    public SceneObject LockObj = null!;
    public Label LockText = null!;

    private readonly Copies<Image> _rules = new();
    /// <summary>
    /// The model drawn last. OnClickLevel reads it, so a click needs an UpdateViews before it.
    /// </summary>
    private ChallengePrefabModel data = null!;

    public override void UpdateViews(RecyclerBaseModel model)
    {
        data = (ChallengePrefabModel)model;
        // The trial's number is its id less the offset LevelGoals.TrialOfLevel. It must not be
        // negative, or the index into Cards below would be too.
        var (level, serial) = (data.Table, data.Table.Id - LevelGoals.TrialOfLevel);
        // The five colours repeat: trial 1 is blue, trial 4 green, trial 5 red and trial 6 blue
        // again. A locked trial takes the night card whatever its number.
        card.Picture = Stage.Pictures.Find(data.IsLocked ? "ui/card-night" : Cards[serial % Cards.Length]);
        place.Picture = Stage.Pictures.Find($"places/{LevelIsland.PlaceOf(level)}");
        LevelIcon.Picture = Stage.Pictures.Find(level.Icon);
        place.Grey = LevelIcon.Grey = data.IsLocked ? 1 : 0;
        number.SetNumber(serial);
        LevelName.SetText(level.Name);
        LockText.SetText("Challenge_Unlock_1", serial);
        // Without records an empty ChallengeProgress stands in, so RecordOf needs no check for
        // null.
        PassTime.Text = RecordOf(level, data.Records ?? new ChallengeProgress());
        // The record is only of use while the trial can be played and isn't won; after a victory
        // FinishLabel is shown instead.
        PassTime.Object.Active = !data.IsLocked && !data.IsWon;
        (FinishLabel.Active, enter.Object.Active) = (data.IsWon, !data.IsLocked);
        LockObj.Active = LockText.Object.Active = data.IsLocked;
        _rules.Show(rule, rules, Utils.Game.RulesOf(level.Term), (icon, row, _) => icon.Picture = Stage.Pictures.Find(row.Icon));

        // Chests are matched to their places by position. With two chests and three places, the
        // third gets null from ElementAtOrDefault and hides itself; chests beyond the last place
        // aren't shown.
        var chests = RecordChest.Of(level, data.Records);
        for (var i = 0; i < ItemList.Count; i++)
            ItemList[i].SetData(chests.ElementAtOrDefault(i));
    }

    public void OnClickLevel()
    {
        // Needed although a locked card hides its button, because a touch on the card as a whole
        // comes here as well.
        if (!data.IsLocked)
            Utils.UI.OpenUI(Const.Path.PrefabUI.UIChallengeInfor, new Utils.UIParameter.UIChallengeInfor { CurTable = data.Table });
    }

    protected override void CpnAwake()
    {
        enter.Clicked += OnClickLevel;
        // Sends the touch through the button's own Click, so both ways end in OnClickLevel and
        // can't drift apart.
        all.Clicked += enter.Click;
    }

    /// <summary>
    /// Picks the record that fits the trial's way of winning; one that isn't above zero falls
    /// through to "NoRecord". For a boss LevelRate is the health he has left, so 0 alone is
    /// ambiguous: with LevelBoss above 0 it reads "0%", without it there is no record. For Clear
    /// the wave reached is turned into the second at which it starts.
    /// </summary>
    private static string RecordOf(DRLevel level, ChallengeProgress best) => (PassType)level.PassType switch
    {
        PassType.KillAmount when best.LevelKill > 0 => $"{GetLanguageText("Record_KillNum")} {best.LevelKill}",
        PassType.KillBoss when best.LevelBoss > 0 || best.LevelRate > 0 => $"{GetLanguageText("Record_BossHp")} {best.LevelRate}%",
        PassType.Survival when best.LevelLast > 0 => Survived(best.LevelLast),
        PassType.Clear when LevelGoals.StartOfWave(level, best.LevelTurn) is > 0 and var seconds => Survived(seconds),
        _ => GetLanguageText("NoRecord"),
    };

    private static string Survived(int seconds) =>
        GetLanguageText(Utils.StringKey.Battle.Mission_CurrentData, Utils.TimeHelp.CountDownTimeToString(seconds, false));
}
