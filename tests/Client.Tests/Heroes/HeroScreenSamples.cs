/*
 * Supplies the role, new hero and hero selection screens as samples to be shown. The role screen
 * is built through Sample, which gives 30 shards beforehand and, once the screen is there, lets
 * the caller bring it into the wanted state.
 */
using Gloamfield.Client.Screens.Growth;
using Gloamfield.Client.Tests.Ui;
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
            // The hero is selected first, so that the unlock click applies to him and to the
            // shards given for him.
            screen.SelectRole(2);
            screen.OnClickUnLockBtn();
        }),
        new(PrefabUI.UINewHero, () => new Utils.UIParameter.UINewHero { table = Utils.Table.Load<DRRole>(3)! }) { Passed = 0 },
        new(PrefabUI.UISelectRole, () => null) { Passed = 0 },
    ];

    private static ScreenSample Sample(string name, Action<UIRoleInfo> then) => new(PrefabUI.UIRoleInfo, () => null, name)
    {
        Passed = 0,
        Prepare = game => game.Give(225002, 30),
        Then = game => then(((TestGame)game).WaitFor<UIRoleInfo>()),
    };
}
