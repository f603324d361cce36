/*
 * Measures the weapons once with the bench and holds the figures against three limits. Results are
 * compared only within the same level, evolved state and pet state; then plain pets get a range of
 * their own, and last each weapon at level 4 is set against what it evolves into.
 */
using Gloamfield.Bench;

namespace Gloamfield.Client.Tests.Battles.Weapons;

/// <summary>No weapon is a mistake to take, and none makes the others pointless.</summary>
public sealed class BalanceTests
{
    private const double MostTimesAsStrong = 2;
    private const double EvolvedIsBetterBy = 1.6;
    private const string Numbers = "Their numbers lie in content/Index/TableReference/WeaponData.";

    [Fact]
    [Trait("Category", "Slow")]
    public void Weapons_are_worth_their_slots()
    {
        var all = WeaponBench.Measure();

        foreach (var level in all.GroupBy(static result => (result.Level, result.IsSuper, result.IsPets)))
        {
            // A group made by GroupBy holds at least one result, so neither end can be null.
            var (weakest, strongest) = (level.MinBy(static result => result.Strength)!, level.MaxBy(static result => result.Strength)!);
            Assert.True(strongest.Strength <= MostTimesAsStrong * weakest.Strength,
                $"{strongest} is more than {MostTimesAsStrong} times as strong as {weakest}. {Numbers}");
        }

        // A pet is felt, and never does the hero's work.
        var pets = all.FindAll(static result => result is { IsPets: true, IsSuper: false });
        Assert.All(pets, static pet => Assert.InRange(pet.Strength, 0.5, 1));

        foreach (var before in all.Where(static result => result is { IsSuper: false, Level: 4 }))
        {
            // The evolved form counts at level 0, as it is when just gained: where the old weapon
            // had strength 10, it needs 16.
            foreach (var evolved in all.Where(result => result.Level == 0 && before.Weapon.CompositeResults.Contains(result.Weapon.Id)))
            {
                Assert.True(evolved.Strength >= EvolvedIsBetterBy * before.Strength,
                    $"{evolved} is not {EvolvedIsBetterBy} times as strong as {before}. {Numbers}");
            }
        }
    }
}
