using Gloamfield.Client.Framework;
using Gloamfield.Client.Screens.Growth;
using Gloamfield.Client.Tests.Ui;
using Gloamfield.Client.Util;
using static Gloamfield.Client.Util.Const.Path;

namespace Gloamfield.Client.Tests.Heroes;

/// <summary>The heroes of a player who is gathering shards.</summary>
internal sealed class HeroScreenSamples : IScreenSamples
{
    public IEnumerable<ScreenSample> All =>
    [
        Sample("all", screen => screen.SelectRole(1)),
        Sample("unlock", screen =>
        {
            screen.SelectRole(2);
            screen.OnClickUnLockBtn();
        }),
        new(PrefabUI.UISelectRole, () => null) { Passed = 0 },
    ];

    private static ScreenSample Sample(string name, Action<UIRoleInfo> then) => new(PrefabUI.UIRoleInfo, () =>
    {
        ClientEntry.Global.Stage.Tweens.Pause(0.2f).OnDone(() => then((UIRoleInfo)Utils.UI.FindUI(PrefabUI.UIRoleInfo)!));
        return null;
    }, name) { Passed = 0, Prepare = game => game.Give(225002, 30) };
}
