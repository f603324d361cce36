using Gloamfield.Client.Ui;
using Gloamfield.Client.Util;
using Gloamfield.Engine.Motion;
using Gloamfield.Engine.Scenes;
using Gloamfield.Engine.Templates;

namespace Gloamfield.Client.Screens.Battle.Hud;

/// <summary>The rules that bend a level, one card after another.</summary>
public sealed class UIBuffInfo : UIDisplay<Utils.UIParameter.UIBuffInfo>
{
    private const float CardInterval = 0.2f; // real seconds
    private const float CardSeconds = 0.4f;

    public SceneObject root = null!;
    public Template BuffCard = null!;
    public UILogicButton CloseBtn = null!;

    private readonly List<BuffInfoPrefab> _infolist = [];

    /// <summary>The cards leave as they came, the last one first.</summary>
    public void OnClickCloseBtn()
    {
        CloseBtn.Interactable = false;
        var delay = 0f;
        foreach (var card in Enumerable.Reverse(_infolist))
        {
            AutoKillTweener(Stage.Tweens.Scale(card.Transform, 0, CardSeconds).Ease(Ease.InBack).Delay(delay).InRealTime());
            delay += CardInterval;
        }

        AutoKillTweener(Stage.Tweens.Pause(delay - CardInterval + CardSeconds).InRealTime().OnDone(OnClickBackGround));
    }

    /// <summary>Whoever waits for the player to have read them goes on.</summary>
    protected internal override void OnClickBackGround()
    {
        CloseSelf();
        DisplayData.closeEvent?.Invoke();
    }

    protected override void OnInitDisplay()
    {
        CloseBtn.Clicked += OnClickCloseBtn;
        foreach (var rule in DisplayData.buffList)
        {
            var card = BuffCard.Create<BuffInfoPrefab>(root);
            card.InitInfo(rule);
            card.Object.Add(new UIOpenAnim { From = 0, Seconds = CardSeconds, Delay = _infolist.Count * CardInterval });
            _infolist.Add(card);
        }
    }
}
