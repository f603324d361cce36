/*
 * Draws the current achievement level from the global state and carries its claim through. SetData
 * fills the part; a click on the button or the item runs OnClickItemBtn, whose popup answers
 * through IsDouble. That starts Claim, with or without a film, and Claim ends in SetData so that
 * the part shows the new state.
 */
using Gloamfield.Shared.Schema;

namespace Gloamfield.Client.Screens.Events;

/// <summary>The level that achievements add up to, and its reward, which a film doubles.</summary>
public sealed class AchievementLevel : UiPart
{
    public UILogicButton button = null!;
    public Label Level = null!;
    public Label progress = null!;
    public Bar slider = null!;
    public Image icon = null!;
    public ItemCommonPrefab item = null!;
    public Label itemNum = null!;

    /// <summary>Shown while the reward waits.</summary>
    public SceneObject ReceiveObj = null!;

    private static GlobalComponent Global => ClientEntry.Global;

    public void SetData()
    {
        Object.Active = Global.AchievementLevel != null;
        if (Global.AchievementLevel is not { } level)
            return;

        var own = Global.TaskInfo.AchieveTasks;
        // Once all levels are finished the bar is shown full, whatever AchievePoint holds. Before
        // that, points may exceed the need: 130 of 100 reads "130/100" while the bar stops at 1.
        var points = own.AllFinish ? level.MedalsNum : own.AchievePoint;
        Level.SetText("Achievement_Level", level.Level);
        icon.Picture = Stage.Pictures.Find(level.Icon);
        slider.Amount = Math.Min(1, (float)points / level.MedalsNum);
        progress.Text = $"{points}/{level.MedalsNum}";

        var (id, count) = level.Award.Last();
        var bonus = own.AdTimes * Const.GetTableConst(consts.AchievementAdDiamond);
        item.UpdateData(id, count);
        // The item's own count is blanked because itemNum shows it together with the bonus.
        item.SetCount("");
        item.IsReceive(Global.IsAchievementLevelDue, own.AllFinish);
        item.OnClick = OnClickItemBtn;
        itemNum.Text = bonus > 0 ? $"×{count}<color=#69ff00>(+{bonus})</color>" : $"×{count}";
        ReceiveObj.Active = button.IsDefault = Global.IsAchievementLevelDue;
    }

    public void OnClickItemBtn()
    {
        // With no level, or with all finished, a click does nothing; a level not yet due only
        // tells about its reward.
        if (Global.AchievementLevel is not { } level || Global.TaskInfo.AchieveTasks.AllFinish)
            return;
        if (!Global.IsAchievementLevelDue)
        {
            item.TellMore();
            return;
        }

        Utils.UI.OpenUI(Const.Path.PrefabUI.UIDoubleAward,
            new Utils.UIParameter.UIDoubleAward { table = level, OkAction = () => IsDouble(true), CancelAction = () => IsDouble(false) });
    }

    public void IsDouble(bool doubled)
    {
        if (doubled)
            Film.Before(SDKDefine.AdType_AchievementLevel, () => Claim(films: 1));
        else
            Stage.Begin(() => Claim(films: 0));
    }

    protected override void OnWoken() => button.Clicked += OnClickItemBtn;

    private async Task Claim(int films)
    {
        if (await Global.PrcReceiveTaskMedal(Global.TaskInfo.AchieveTasks.AchieveId, films) == null)
            return;
        // Counted only after the server has granted the claim, and before SetData, which works out
        // the bonus from AdTimes.
        if (films > 0)
            Global.AddAchLevelAdTimes();
        GlobalComponent.ShowUIAward(Global.cacheNewItem);
        SetData();
    }
}
