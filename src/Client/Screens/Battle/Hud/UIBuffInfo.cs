using Gloamfield.Client.Ui;
using Gloamfield.Client.Util;
using Gloamfield.Engine.Scenes;
using Gloamfield.Engine.Templates;

namespace Gloamfield.Client.Screens.Battle.Hud;

/// <summary>The rules that bend a level, one card after another.</summary>
public sealed class UIBuffInfo : UIDisplay<Utils.UIParameter.UIBuffInfo>
{
    private const float CardInterval = 0.2f; // real seconds

    public SceneObject root = null!;
    public Template BuffCard = null!;

    /// <summary>Whoever waits for the player to have read them goes on.</summary>
    protected internal override void OnClickBackGround()
    {
        CloseSelf();
        DisplayData.closeEvent?.Invoke();
    }

    protected override void OnInitDisplay()
    {
        var delay = 0f;
        foreach (var rule in DisplayData.buffList)
        {
            var card = BuffCard.Create<BuffInfoPrefab>(root);
            card.InitInfo(rule);
            card.Object.Add(new UIOpenAnim { From = 0.3f, Delay = delay });
            delay += CardInterval;
        }
    }
}
