using Gloamfield.Engine.Templates;
using Gloamfield.Shared.Schema;

namespace Gloamfield.Client.Ui;

/// <summary>The reward of an achievement level, which a film doubles. Each film also adds to the levels after it.</summary>
public sealed class UIDoubleAward : UIDisplay<Utils.UIParameter.UIDoubleAward>
{
    public Template itemPrefab = null!;
    public SceneObject root = null!;
    public Label Num = null!;
    public Label tips = null!;
    public UILogicButton film = null!;
    public UILogicButton collect = null!;

    /// <summary>While no film may be watched, its button says when the next one may.</summary>
    public void OnClickOkBtn()
    {
        if (!ClientEntry.Global.HasAddAchLevelAd())
            return;
        DisplayData.OkAction?.Invoke();
        CloseSelf();
    }

    public void OnClickCancelBtn()
    {
        DisplayData.CancelAction?.Invoke();
        CloseSelf();
    }

    protected internal override void OnClickBackGround() => CloseSelf();

    protected override void OnInitDisplay()
    {
        film.Clicked += OnClickOkBtn;
        collect.Clicked += OnClickCancelBtn;
    }

    protected internal override void OnRefreshView()
    {
        var films = ClientEntry.Global.TaskInfo.AchieveTasks?.AdTimes ?? 0;
        var bonus = Const.GetTableConst(consts.AchievementAdDiamond);
        foreach (var old in root.Children.ToList())
            old.DestroyNow();
        foreach (var (id, count) in DisplayData.table.Award)
        {
            var icon = Utils.UI.InstantiateUI(itemPrefab, root).Get<ItemCommonPrefab>()!;
            icon.UpdateData(id, count);
            icon.Count.Object.Active = false; // it stands below, with what films have added
            Num.Text = films < 1 ? $"×{count}" : $"×{count} <color=#197a42>(+{bonus * films})</color>";
        }

        film.SetText("×2", replace: false);
        film.Get<BtnAnimation>()!.Enabled = ClientEntry.Global.HasAddAchLevelAd();
        tips.SetText("DoubleAward_Tips", bonus);
        tips.Object.Active = films < Const.GetTableConst(consts.AchievementAdMaxTime);
    }
}
