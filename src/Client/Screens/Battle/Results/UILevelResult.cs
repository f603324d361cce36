using Gloamfield.Client.Framework;
using Gloamfield.Client.Ui;
using Gloamfield.Client.Util;
using Gloamfield.Engine.Motion;
using Gloamfield.Engine.Scenes;
using Gloamfield.Engine.Templates;
using Gloamfield.Engine.Ui;

namespace Gloamfield.Client.Screens.Battle.Results;

using Battle = Gloamfield.Client.Battle.Battle;

/// <summary>What came of a battle. It opens when the server has settled it; leaving it leads to the main screen.</summary>
public abstract class UILevelResult : UIDisplay
{
    private const float StepSeconds = 0.2f;
    private const float IconSeconds = 0.1f;

    public Label levelLabel = null!;
    public Label killLabel = null!;
    public Label curTimeLabel = null!;
    public UILogicButton OkBtn = null!;

    /// <summary>Below it lies all that comes in one after another.</summary>
    public List<UiRect> AniObj = null!;

    /// <summary>The parent of the rewards, and their template.</summary>
    public SceneObject root = null!;

    public Template itemPrefab = null!;

    public LevelResultDouble DoubleReward = null!;

    public void OnClickOK()
    {
        OkBtn.Interactable = false;
        Utils.Sound.ResumeWeaponSound();
        Battle.Instance.ReturnMainScene(settlement: true);
    }

    /// <summary>There is nothing to go back to.</summary>
    protected internal override void OnClickBackGround() => OnClickOK();

    protected override void OnInitDisplay()
    {
        var global = ClientEntry.Global;
        Utils.Sound.StopWeaponSound();
        OkBtn.Clicked += OnClickOK;
        levelLabel.SetText(global.battleData.CurLevelTable.Name);
        killLabel.SetNumber(Battle.Instance.KillAmount);
        curTimeLabel.Text = ClockText(Battle.Instance.FightTime);
        global.ClearFightData();

        var delay = 0f;
        foreach (var part in AniObj)
            ScaleIn(part, ref delay, StepSeconds);
        foreach (var (id, count) in TakeRewards())
        {
            var icon = itemPrefab.Create<ItemCommonPrefab>(root);
            icon.UpdateData(id, count);
            ScaleIn(icon.Transform, ref delay, IconSeconds);
        }

        DoubleReward.Decide(isVictory: this is UILevelVictory);
    }

    protected static string ClockText(int seconds) => $"{seconds / 60:00}:{seconds % 60:00}";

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

    private void ScaleIn(Transform part, ref float delay, float seconds)
    {
        part.LocalScale = new(0);
        AutoKillTweener(Stage.Tweens.Scale(part, 1, StepSeconds).Ease(Ease.OutBack).Delay(delay).InRealTime());
        delay += seconds;
    }
}
