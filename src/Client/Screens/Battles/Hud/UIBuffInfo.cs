using Gloamfield.Engine.Templates;

namespace Gloamfield.Client.Screens.Battles.Hud;

/// <summary>The rules that bend a level, one card after another.</summary>
public sealed class UIBuffInfo : UIDisplay<Utils.UIParameter.UIBuffInfo>
{
    private const float ReminderTime = 2; // real seconds, with the cards' coming

    public SceneObject root = null!;
    public Template BuffCard = null!;
    public UILogicButton CloseBtn = null!;

    private readonly List<BuffInfoPrefab> _infolist = [];

    /// <summary>The cards leave as they came, the last one first.</summary>
    public void OnClickCloseBtn()
    {
        if (!CloseBtn.Interactable)
            return;
        CloseBtn.Interactable = false;
        if (_infolist.Count == 0)
            OnClickBackGround();
        for (var i = 0; i < _infolist.Count; i++)
        {
            var leaving = _infolist[i].EndOutBattleAni(_infolist.Count - 1 - i);
            if (i == 0)
                AutoKillTweener(leaving.OnDone(OnClickBackGround));
        }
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
            card.StartOutBattleAni(_infolist.Count);
            _infolist.Add(card);
        }

        var read = ClientEntry.Global.ReadRules;
        if (DisplayData.isReminder && DisplayData.buffList.TrueForAll(rule => read.Contains(rule.Id)))
            AutoKillTweener(Stage.Tweens.Pause(ReminderTime).InRealTime().OnDone(OnClickCloseBtn));
        read.UnionWith(DisplayData.buffList.Select(static rule => rule.Id));
    }
}
