/*
 * Takes one game through changes of purse, bag, pets, battle and day, and after each compares
 * every dot on show with a fresh answer of RedDotManage. A dot that missed its update is found
 * this way, whichever feature it belongs to.
 */
using Gloamfield.Client.Screens.Hub;
using Gloamfield.Shared.Schema;

namespace Gloamfield.Client.Tests.Hub;

/// <summary>All features' dots together, on the main screen.</summary>
public class RedDotTruthTests
{
    [Fact]
    public void The_dots_follow_the_purse_the_bag_the_pets_a_battle_and_the_night()
    {
        using var game = new TestGame(passed: 12);
        AssertTrue(game);

        game.Set(ItemIds.Gold, 0);
        AssertTrue(game);
        game.Give(ItemIds.Gold, 1_000_000);
        AssertTrue(game);

        game.Set(ItemIds.PetFood, 0);
        // With no pet food left, the pet's dot depends on whether the pet is sent out: on while it
        // rests, off once it fights.
        foreach (var isSentOut in (bool[])[false, true])
        {
            game.Global.UpdatePetData(new PetList { Pets = { new Pet { PetId = 700001, Star = 1, Level = 1, Battle = isSentOut } } });
            AssertTrue(game);
            Assert.Equal(!isSentOut, RedDotManage.Instance.Check(RedDotType.PetInfo));
        }

        game.Give(220001, 100); // fragments that come alone
        Assert.True(RedDotManage.Instance.Check(RedDotType.PetInfo));
        AssertTrue(game);

        game.ClickStart();
        game.PlayBattle();
        game.ClosePopUps();
        AssertTrue(game);

        game.NextDay();
        game.ClosePopUps();
        AssertTrue(game);
    }

    /// <summary>
    /// Lets changes reach the dots before comparing. NotEmpty guards against passing with no dots
    /// found, and a failure lists the types of those that are wrong.
    /// </summary>
    private static void AssertTrue(TestGame game)
    {
        game.Run(seconds: 0.2f);
        game.WaitFor<UIMain>();
        var dots = game.All<RedDotItem>();
        Assert.NotEmpty(dots);
        Assert.Empty(dots.Where(static dot => dot.curStatue != RedDotManage.Instance.Check(dot.curType, dot.specialPara))
            .Select(static dot => string.Join(' ', dot.curType)));
    }
}
