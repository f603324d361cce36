/*
 * Checks the hero's strength as it is worked out outside a fight, from base values, talents and
 * worn pieces. The small numbers in the rows below make each source recognisable in the sum. The
 * model is reached through the global client state, which the battle in _test sets up, so that
 * field must exist before a case touches Model and is disposed of after it.
 */
namespace Gloamfield.Client.Tests.Battles;

using Gloamfield.Client.Battles.Actors;

/// <summary>What the player has gathered makes the hero stronger.</summary>
public sealed class HeroModelTests : IDisposable
{
    private const int Bat = 310102; // 30 attack, and its quality unlocks effect 1001
    private const int Ring = 410103; // 31 attack, and the same

    /// <summary>
    /// Attribute 1 is attack and 2 is health, on top of 100 and 1000. One common talent gives 107
    /// and 1030, the second raises attack to 110, and the 1000 of the third would show at once if a
    /// locked talent counted.
    /// </summary>
    private readonly TestBattle _test = new([
        .. TestBattle.EmptyField,
        new Row("Const", 1, ("Data", "1000")),
        new Row("Const", 2, ("Data", "100")),
        new Row("Evolved", 1, ("Strength", "1_7;2_30"), ("KeyEVO", "0")),
        new Row("Evolved", 2, ("Strength", "1_3"), ("KeyEVO", "1")),
        new Row("Evolved", 3, ("Strength", "1_1000"), ("KeyEVO", "0")),
        new Row("KeyEvolved", 1, ("Attribute", "19,0.5")),
        new Row("EquipmentEff", 1001, ("Condition", "0"), ("Type", "0"), ("Param1", "21"), ("Param2", "0.1")),
    ]);

    private static HeroModel Model => ClientEntry.Global.heroModel;

    [Theory]
    [InlineData(0, 0, 100, 1000)]
    [InlineData(1, 0, 107, 1030)]
    [InlineData(2, 1, 110, 1030)] // the key talent waits
    [InlineData(2, 2, 110, 1030)]
    public void Talents_count_as_far_as_they_are_unlocked(int commons, int special, int attack, int health)
    {
        (ClientEntry.Global._EvolveInfo.Commons, ClientEntry.Global._EvolveInfo.Special) = (commons, special);

        // Init reads the unlocked counts, so they must be set before it.
        Model.Init();

        Assert.Equal((attack, health), (Model.Atk, Model.Hp));
        Assert.Equal(special == 2 ? 0.5f : 0, Model.GetData(ActorAttribute.EquipmentPercent_BaseValue));
    }

    [Fact]
    public void What_is_worn_counts_with_its_effects_until_it_is_taken_off()
    {
        Model.Init();
        Pieces.Wear(Bat);
        Pieces.Wear(Ring);
        // Each piece brings a tenth more attack and the tenths are added, not multiplied: 161 *
        // 1.2 = 193.2, cut to 193.
        Assert.Equal((int)((100 + 30 + 31) * 1.2f), Model.Atk);
        Assert.Equal([1001, 1001], [.. Model.equipmentEffs, .. Model.accessoryEffs]);

        Model.UpdateEvolvedData(new Dictionary<int, float> { [(int)ActorAttribute.EquipmentPercent_BaseValue] = 0.5f });
        // The half more applies to the bat and not to the ring: 30 becomes 45 while 31 stays, so
        // 176 * 1.2 gives 211.
        Assert.Equal((int)((100 + 45 + 31) * 1.2f), Model.Atk); // at once, not only with the next change of clothes

        Pieces.TakeOff(Bat);
        Assert.Equal((int)((100 + 31) * 1.1f), Model.Atk);
        Assert.Empty(_test.Errors);
    }

    public void Dispose() => _test.Dispose();
}
