using Gloamfield.Engine.Templates;

namespace Gloamfield.Client.Screens.Hub;

/// <summary>All that a chest or a bag of chance can hold, group by group, with the odds of each.</summary>
public sealed class UICheckContent : UIDisplay<Utils.UIParameter.UICheckContent>
{
    public Label titleLabel = null!;
    public Image picture = null!;
    public Label lineLabel = null!;
    public SceneObject groups = null!;
    public Template group = null!;

    private readonly Copies<UIContentPrefab> _groups = new();

    /// <summary>Shows the odds of a drop row.</summary>
    /// <param name="name">The key of the name of what holds it.</param>
    /// <param name="note">Translated: what else the player should know.</param>
    public static void Show(int dropId, string name, string picture, string note = "")
    {
        if (ClientEntry.Global.GetOdds(dropId) is not { } odds)
            return;
        Utils.UI.OpenUI(Const.Path.PrefabUI.UICheckContent, new Utils.UIParameter.UICheckContent
        {
            equiplist = odds.Groups, probility = odds.Shares, name = name, picture = picture, note = note,
        });
    }

    protected internal override void OnRefreshView()
    {
        titleLabel.SetText(DisplayData.name);
        picture.Picture = Stage.Pictures.Find(DisplayData.picture);
        lineLabel.Text = $"{Utils.Text.GetLanguageText("Odds_Line")}\n{DisplayData.note}".TrimEnd();
        _groups.Show(group, groups, DisplayData.equiplist.Values, (row, ids, index) => row.InitInfo(ids, DisplayData.probility[index]));
    }
}
