using Gloamfield.Engine.Templates;

namespace Gloamfield.Client.Ui;

/// <summary>Short notices above everything. Each new one pushes the others up; the player goes on meanwhile.</summary>
public sealed class UITips : UIDisplay<Utils.UIParameter.UITips>
{
    private const int MostShown = 4;

    public Template tip = null!;
    public Column root = null!;

    protected internal override bool IsNotice => true;

    /// <param name="language">The content is a key.</param>
    public void InitData(string content, bool language)
    {
        Object.BringToFront(); // it stays open, and a message box may have come since
        var earlier = root.Object.Children;
        if (earlier.Count >= MostShown)
            earlier[0].DestroyNow();
        foreach (var other in earlier)
            other.Get<TipsPrefab>()!.Slide(((UiRect)other.Transform).Height + root.Gap.Y);

        Utils.UI.InstantiateUI(tip, root.Object).Get<TipsPrefab>()!.InitInfo(language ? Utils.Text.GetLanguageText(content) : content);
    }

    protected internal override void OnRefreshView() => InitData(DisplayData.content, DisplayData.language);

    protected override void PlayOpenSound() => Utils.Sound.PlaySound(TableDefine.Audio.AudioIDType.PopText);
}
