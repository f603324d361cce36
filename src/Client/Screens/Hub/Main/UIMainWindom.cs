using static Gloamfield.Client.Util.Const.Path;

namespace Gloamfield.Client.Screens.Hub;

/// <summary>The side window behind the Menu button: settings, mail and what else has no room on the battle page.</summary>
public sealed class UIMainWindom : Component
{
    public EntryWindow window = null!;

    public void OnClickSetupBtn() => Enter(PrefabUI.UISetup);

    public void OnClickEmailBtn() => Enter(PrefabUI.UIEmail);

    public void OnClickJoinBtn() => Enter(PrefabUI.UIFollowUs);

    public void OnClickNoticeBtn() => Enter(PrefabUI.UINotice);

    public void OnClickCloseBtn() => window.Close();

    private void Enter(string screen)
    {
        Utils.UI.OpenUI(screen);
        OnClickCloseBtn();
    }
}
