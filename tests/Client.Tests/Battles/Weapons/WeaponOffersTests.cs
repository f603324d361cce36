/*
 * Draws the choice of weapons under different level rules and checks how many are offered, which
 * ones, and when nothing is left. Each test builds its own battle with changed table rows and lets
 * it run for a moment before it looks. Options show the last Draw, so a test draws again after
 * each change to what the hero owns. The last test asks instead whether a film may hand over the
 * whole offer.
 */
using Gloamfield.Client.Battles.Weapons;
using Gloamfield.Client.Battles.Weapons.Choice;

namespace Gloamfield.Client.Tests.Battles.Weapons;

public sealed class WeaponOffersTests
{
    private const int Bat = 1;
    private const int SuperBat = 200;
    private const int BatPartner = 101;
    private const int Crown = 10;
    private const int Wand = 18;
    private const int ExpUp = 102;
    private const int GoldUp = 103;

    /// <summary>
    /// The first number is how many offers are weapons for certain; the rest are drawn by the two
    /// weights, weapon first and passive second. With 3 certain the weights have no say, and with
    /// 0;1 no weapon comes. Weights with a zero keep chance out of the result.
    /// </summary>
    [Theory]
    [InlineData("3", "55;45", "", 3, 3)] // all of them are weapons
    [InlineData("0", "0;1", "", 3, 0)]
    [InlineData("0", "1;0", "123", 2, 2)] // a rule of the level leaves two
    public void A_level_says_how_many_weapons_are_offered(string sure, string weights, string term, int offers, int weapons)
    {
        using var test = Game(
            new Row("FightLevelExp", 1, ("SpecifySkill", sure), ("WeightsSkill", weights)),
            new Row("Level", 1, ("Term", term)));
        var choice = new WeaponOffers(test.Battle);

        Assert.True(choice.Draw());

        Assert.Equal(offers, choice.Options.Distinct().Count());
        Assert.Equal(weapons, choice.Options.Count(static row => row.Type == (int)WeaponGroupType.Normal));
    }

    /// <summary>
    /// The level offers only the bat and its partner, so the outcome does not hang on chance. With
    /// the bat at its top only the partner is left; with both there, only the evolved form; after
    /// that, nothing.
    /// </summary>
    [Fact]
    public void A_weapon_is_offered_to_its_top_then_evolved_then_never_again()
    {
        using var test = Game(new Row("Level", 1, ("LevelWeapon", $"{Bat}")));
        var owned = test.Hero.weaponControl;
        var choice = new WeaponOffers(test.Battle); // the bat and its partner

        owned.equWeapons[0].SetLevel(4);
        Assert.True(choice.Draw());
        Assert.Equal([BatPartner], choice.Options.ConvertAll(static row => row.Id));
        Assert.False(choice.HasOthers);

        owned.UpdateWeapon(Utils.Table.Load<DRWeapon>(BatPartner), countLimit: true);
        owned.PassiveWeapons[0].SetLevel(4);
        Assert.True(choice.Draw());
        // An option may be shown as another row, so the evolved form is looked for through ShownAs
        // and not in the options themselves.
        Assert.Equal([SuperBat], choice.Options.ConvertAll(row => choice.ShownAs(row).Id));

        owned.UpdateWeapon(choice.GetRandomWeapon(), countLimit: true);
        Assert.False(choice.Draw());
        Assert.Null(choice.GetRandomWeapon());
    }

    /// <summary>
    /// Asks three times: before the partner weapon is there, with it, and after one level of the
    /// passive. Where the passive raises nothing, as gold in a trial, the answers are no, yes, no:
    /// a single level is enough for the weapon to evolve.
    /// </summary>
    [Theory]
    [InlineData(1, GoldUp, Crown, true)]
    [InlineData(1001, GoldUp, Crown, false)] // trials pay no gold
    [InlineData(1001, ExpUp, Wand, true)]
    [InlineData(5001, ExpUp, Wand, false)] // Pet Island has no gems
    public void A_passive_is_offered_where_it_raises_something_or_once_for_a_weapon_to_evolve(
        int level, int passive, int partner, bool raises)
    {
        using var test = new TestBattle(seed: 1, level, saved: null, new Row("Level", level, ("LevelWeapon", $"{passive}")));
        test.Run(seconds: 0.1f);

        Assert.Equal(raises, IsOffered());
        test.Hero.weaponControl.EquipWeapon(partner);
        Assert.True(IsOffered());
        test.Battle.ChooseWeapon(Utils.Table.Load<DRWeapon>(passive)!);
        Assert.Equal(raises, IsOffered());

        bool IsOffered() => test.Battle.WeaponOffers.Draw() && test.Battle.WeaponOffers.Options.Exists(row => row.Id == passive);
    }

    /// <summary>
    /// The film would bring two weapons. With 4 in hand that makes 6, which fits; with 5 it makes
    /// 7, one too many; and with only five slots 4 are too many as well.
    /// </summary>
    [Theory]
    [InlineData("", 4, true)]
    [InlineData("", 5, false)]
    [InlineData("124", 4, false)] // a rule of the level leaves five slots
    public void A_film_brings_all_that_is_offered_only_if_there_are_slots_for_it(string term, int weapons, bool isOffered)
    {
        using var test = Game(new Row("Level", 1, ("Term", term)));
        ClientEntry.Global.OpenFuncList.Add(Function.ADSkillAllGet);
        // The bat is already there, so counting from the next id up leaves him with exactly the
        // given number of weapons.
        for (var id = Bat + 1; id <= weapons; id++)
            test.Hero.weaponControl.EquipWeapon(id);

        Assert.Equal(isOffered, ClientEntry.Global.HasTakeAllFilm([Utils.Table.Load<DRWeapon>(10)!, Utils.Table.Load<DRWeapon>(11)!]));
    }

    /// <summary>
    /// The changes come after the rows of the empty field. The caller owns the battle and must
    /// dispose of it.
    /// </summary>
    private static TestBattle Game(params Row[] changes)
    {
        var test = new TestBattle([.. TestBattle.EmptyField, .. changes]);
        test.Run(seconds: 0.1f);
        return test;
    }
}
