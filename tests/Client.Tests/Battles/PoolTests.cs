/*
 * Checks the pool that battle entities are taken from with Get and given back to with Release.
 * xUnit builds a new instance for each test, so each has its own battle, whose running time also
 * drives the removal of resting entities. Inactive objects are searched too, because a released
 * entity is still on the stage.
 */
namespace Gloamfield.Client.Tests.Battles;

using Gloamfield.Client.Battles.Actors;
using Gloamfield.Client.Battles.Weapons;
using static Gloamfield.Client.Battles.Weapons.BattleEntityPool;

public sealed class PoolTests : IDisposable
{
    private readonly TestBattle _test = new(TestBattle.EmptyField);

    [Fact]
    public void What_was_given_back_comes_again_and_only_once()
    {
        var first = Get<Enemy>("Garlic", EntityType.Enemy)!;
        Release(first);
        // Were the enemy stored twice, both calls of Get below would return the same one.
        Release(first);

        Assert.Same(first, Get<Enemy>("Garlic", EntityType.Enemy));
        Assert.NotSame(first, Get<Enemy>("Garlic", EntityType.Enemy));
    }

    [Fact]
    public void A_wrong_kind_is_told_and_not_lost()
    {
        Assert.Null(Get<Ballistic>("Garlic", EntityType.Enemy));
        Assert.Null(Get<Enemy>("Nobody", EntityType.Enemy));
        Assert.Null(Get<Enemy>("", EntityType.Enemy));

        Assert.Equal(3, _test.Errors.Count);
        // The first failed Get did create an enemy, which now rests in the pool; the other two
        // created nothing.
        Assert.True(Assert.Single(All()).poolState);
    }

    [Fact]
    public void Nothing_of_an_entity_goes_on_once_it_is_back()
    {
        var enemy = _test.AddEnemy(101, new Vector2(3, 0));
        var calls = 0;
        enemy.SchedulerTrigger(0.5f, _ => calls++);
        enemy.ActorRepel(new Vector2(5, 0), 1);

        Release(enemy);
        var again = _test.AddEnemy(101, new Vector2(3, 0));
        // Held, it does not walk by itself, so an X other than 3 would come from the old push.
        again.SetHold(true);
        _test.Run(seconds: 1);

        Assert.Equal((0, 3f), (calls, again.WPosition.X));
    }

    [Fact]
    public void Who_rests_for_long_is_removed()
    {
        Release(Get<Enemy>("Garlic", EntityType.Enemy));

        _test.Run(seconds: 85);
        Assert.True(Assert.Single(All()).IsShown);
        // Removal falls between 85 and 105 seconds of rest.
        _test.Run(seconds: 20);

        Assert.False(Assert.Single(All()).IsShown);
    }

    public void Dispose() => _test.Dispose();

    private List<Enemy> All()
    {
        var found = new List<Enemy>();
        foreach (var root in _test.Stage.Roots)
            root.GetAllBelow(found, evenInactive: true);
        return found;
    }
}
