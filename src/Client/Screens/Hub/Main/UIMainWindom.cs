using static Gloamfield.Client.Util.Const.Path;

namespace Gloamfield.Client.Screens.Hub;

/// <summary>The side window behind the Menu button: settings, mail and what else has no room on the battle page.</summary>
public sealed class UIMainWindom : Component
{
    public Bubble bubble = null!;
    public SceneObject entries = null!;

    /// <summary>All around the window: a click there closes it.</summary>
    public Touchable outside = null!;

    public void Open(Transform button)
    {
        Object.Active = true;
        bubble.PointAt(button);
    }

    public void OnClickSetupBtn() => Enter(PrefabUI.UISetup);

    public void OnClickEmailBtn() => Enter(PrefabUI.UIEmail);

    public void OnClickJoinBtn() => Enter(PrefabUI.UIFollowUs);

    public void OnClickNoticeBtn() => Enter(PrefabUI.UINotice);

    public void OnClickCloseBtn() => Object.Active = false;

    protected override void OnWoken() => outside.Clicked += OnClickCloseBtn;

    private void Enter(string screen)
    {
        Utils.UI.OpenUI(screen);
        OnClickCloseBtn();
    }
}
