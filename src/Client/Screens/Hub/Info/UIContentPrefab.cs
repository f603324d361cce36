namespace Gloamfield.Client.Screens.Hub;

/// <summary>One group on the page of odds. Its things share their quality.</summary>
public sealed class UIContentPrefab : ComponentBase
{
    public Image head = null!;
    public Label quality = null!;
    public Label Probility = null!;

    /// <summary>Marks special gear.</summary>
    public SceneObject sobj = null!;

    public RewardStrip root = null!;

    /// <param name="probability">Of 1.</param>
    public void InitInfo(List<int> ids, float probability)
    {
        var look = ThingLook.Of(ids.LastOrDefault());
        head.Picture = Stage.Pictures.Find("ui/card-" + QualityFrame.ColourOf(look.Quality));
        quality.Text = look.QualityName;
        sobj.Active = look.IsSpecial;
        Probility.SetText("NormalRuleDetails_Title", Utils.FormatNumber(probability * 100));
        root.Show(ids.Select(static id => new DropInfo(id, 1, 0)));
        for (var i = 0; i < root.Count; i++)
            root[i].Count.Object.Active = false; // the page tells what comes, not how much of it
    }
}
