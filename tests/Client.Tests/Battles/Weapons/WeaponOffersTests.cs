using Gloamfield.Client.Battles.Weapons;
using Gloamfield.Client.Battles.Weapons.Choice;

namespace Gloamfield.Client.Tests.Battles.Weapons;

public sealed class WeaponOffersTests
{
    private const int Bat = 1;
    private const int SuperBat = 200;
    private const int BatPartner = 101;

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

    [Fact]
    public void A_weapon_is_offered_to_its_top_then_evolved_then_never_again()
    {
        using var test = Game(new Row("Level", 1, ("LevelWeapon", $"{Bat}")));
        var owned = test.Hero.weaponControl;
        var choice = new WeaponOffers(test.Battle); // the bat and its partner

        owned.equWeapons[0].SetLevel(4);
        Assert.True(choice.Draw());
        Assert.Equal([BatPartner], choice.Options.ConvertAll(static row => row.Id));

        owned.UpdateWeapon(Utils.Table.Load<DRWeapon>(BatPartner), countLimit: true);
        owned.PassiveWeapons[0].SetLevel(4);
        Assert.True(choice.Draw());
        Assert.Equal([SuperBat], choice.Options.ConvertAll(row => choice.ShownAs(row).Id));

        owned.UpdateWeapon(choice.GetRandomWeapon(), countLimit: true);
        Assert.False(choice.Draw());
        Assert.Null(choice.GetRandomWeapon());
    }

    [Theory]
    [InlineData("", 4, true)]
    [InlineData("", 5, false)]
    [InlineData("124", 4, false)] // a rule of the level leaves five slots
    public void A_film_brings_all_that_is_offered_only_if_there_are_slots_for_it(string term, int weapons, bool isOffered)
    {
        using var test = Game(new Row("Level", 1, ("Term", term)));
        ClientEntry.Global.OpenFuncList.Add(Function.ADSkillAllGet);
        for (var id = Bat + 1; id <= weapons; id++)
            test.Hero.weaponControl.EquipWeapon(id);

        Assert.Equal(isOffered, ClientEntry.Global.HasTakeAllFilm([Utils.Table.Load<DRWeapon>(10)!, Utils.Table.Load<DRWeapon>(11)!]));
    }

    private static TestBattle Game(params Row[] changes)
    {
        var test = new TestBattle([.. TestBattle.EmptyField, .. changes]);
        test.Run(seconds: 0.1f);
        return test;
    }
}
