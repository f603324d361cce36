/*
 * Checks two shortcuts in a running TestGame: SceneMain enters the chosen level without spending
 * energy, and ChangeUI opens a screen in place of those that do not persist.
 */
using Gloamfield.Reserve.Field;
using Gloamfield.Reserve.Widgets;
using static Gloamfield.Client.Util.Const.Path;

namespace Gloamfield.Client.Tests.Reserve;

public sealed class ShortcutTests
{
    [Fact]
    public void The_main_scene_leads_straight_into_the_chosen_level_for_nothing()
    {
        using var game = new TestGame(passed: 2);
        var (level, energy) = (game.Global.Levelid, game.Global.GetOwned(Const.EnergyID));

        Assert.True(SceneMain.Instance!.EnterBattle());

        Assert.Equal((level, energy), (game.WaitForBattle().Level.Id, game.Global.GetOwned(Const.EnergyID)));
    }

    [Fact]
    public void A_screen_in_the_place_of_all_others_leaves_those_that_persist()
    {
        using var game = new TestGame(passed: 2);
        // Pop-ups could lie on top, and Top has to be the main screen, which is then made
        // persistent.
        game.ClosePopUps();
        game.Top!.SetWindowType(eWindowTypes.Persist);
        Utils.UI.OpenUI(PrefabUI.UIEmail);

        Utils.UI.ChangeUI(PrefabUI.UISetup);

        Assert.Equal(["UIMain", "UISetup"], ClientEntry.UIDisplay.GetAllLoadedUIForms().Select(ScreenWindows.GetNoExtNoPathName));
    }
}
