/*
 * Checks how pets follow the hero, choose whom to attack and strengthen their weapons in a battle
 * without a window. A test brings pets in through the player's list or with CreateTryPet, adds
 * enemies where it needs them, lets time run and then compares positions, hit points or weapon
 * levels. The order matters: the player's list has to be filled before a battle starts, and a
 * target can be chosen only once time has run for the enemy to be seen.
 */
using Gloamfield.Shared.Schema;

namespace Gloamfield.Client.Tests.Battles;

public sealed class PetTests
{
    private const int Penguin = 700001; // fights
    private const int Owl = 700004; // runs at its enemies
    private const int Rabbit = 700007; // helps

    [Fact]
    public void The_players_pets_join_on_both_sides_of_the_hero_and_keep_up()
    {
        using var test = new TestBattle(TestBattle.EmptyField);
        ClientEntry.Global.PetInfo.Pets.AddRange([
            new Pet { PetId = 700002, Star = 1 }, // stays at home
            new Pet { PetId = Penguin, Star = 1, Battle = true, WearSkin = 701011 },
            new Pet { PetId = Rabbit, Star = 2, Battle = true, WearSkin = 701071 },
            new Pet { PetId = 700003, Star = 1, Battle = true }, // there is a fighter already
        ]);
        ClientEntry.Global.ClearFightData();
        // The TestBattle constructor has already begun a battle without these pets, so the list
        // takes effect only with this second start.
        var battle = test.StartAgain();

        test.Steer(Vector2.UnitX);
        test.Run(seconds: 5);
        test.Steer(Vector2.Zero);
        test.Run(seconds: 2);

        Assert.Equal((Penguin, Rabbit), (battle.pet!.PetTable.Id, battle.petFunc!.PetTable.Id));
        var hero = battle.controlHero!;
        // The fighter ends to the right of the hero (+1) and the helper to the left (-1), though
        // he walked right; the two seconds of rest let them catch up.
        Assert.Equal(
            (1, -1), (MathF.Sign(battle.pet.WPosition.X - hero.WPosition.X), MathF.Sign(battle.petFunc.WPosition.X - hero.WPosition.X)));
        Assert.True(Vector2.Distance(hero.WPosition, battle.pet.WPosition) < 1.5f);
        Assert.Equal(hero.Atk, battle.pet.Atk);
        Assert.Empty(test.Errors);
    }

    [Fact]
    public void A_pet_runs_at_whoever_matters_most_and_comes_back()
    {
        using var test = new TestBattle(TestBattle.EmptyField);
        test.Disarm();
        test.Battle.CreateTryPet(Penguin);
        var pet = test.Battle.pet!;
        // An answer without a target adds 1 and the elite adds 10, so 11 stands for one of each.
        var calls = 0;

        pet.SetAttackTarget(target => calls += target == null ? 1 : 0); // nobody is there yet
        var elite = test.AddEnemy(201, new Vector2(3.5f, 2), Shared.Tables.TableDefine.ActorType.EnemyEliteEx);
        // A held elite stays put, so the distance measured below depends on the pet's run alone.
        elite.SetHold(true);
        test.Run(seconds: 0.1f); // he has been seen
        pet.SetAttackTarget(target => calls += target == elite.Transform ? 10 : 0);
        test.Run(seconds: 3);

        Assert.Equal(11, calls);
        Assert.True(Vector2.Distance(pet.WPosition, elite.WPosition) < 1.5f);
        // The pet stays with its target until AttackOver is called; only then does it return to
        // the hero.
        pet.AttackOver();
        test.Run(seconds: 3);
        Assert.True(Vector2.Distance(pet.WPosition, test.Hero.WPosition) < 1.5f);
    }

    [Fact]
    public void A_pet_leaves_an_elite_alone_that_trails_out_of_reach()
    {
        using var test = new TestBattle([.. TestBattle.EmptyField, new Row("Enemy", 101, ("Hp", "100000"))]);
        // With the hero's weapons at rest, the hit points that the near enemy loses are the pet's
        // work.
        test.Disarm();
        test.Battle.CreateTryPet(Owl);
        test.AddEnemy(201, new Vector2(14, 0), Shared.Tables.TableDefine.ActorType.EnemyEliteEx).SetHold(true);
        var near = test.AddEnemy(101, new Vector2(2, 2));
        near.SetHold(true);

        test.Run(seconds: 12); // it has brought its storm

        Assert.True(near.Hp < near.MaxHp);
        Assert.True(Vector2.Distance(test.Battle.pet!.WPosition, test.Hero.WPosition) < 5);
    }

    [Fact]
    public void Its_weapon_grows_with_the_heros_and_evolves_in_the_end()
    {
        // A plain weapon in the pet's paws: what it learns is counted here, not what it does.
        using var test = new TestBattle([
            .. TestBattle.EmptyField,
            new Row("Const", 81, ("Data", "3")),
            new Row("Weapon", 401, ("WeaponType", "2"), ("CompositeResults", "451")),
            new Row("Weapon", 451, ("WeaponType", "2")),
        ]);
        test.Battle.CreateTryPet(Penguin);
        var pet = test.Battle.pet!;
        var told = new List<int>();
        test.Battle.OnWeaponLevUpEvent = (row, level, isHero) => told.Add(isHero ? -1 : level);

        pet.SetSaveData(new Client.State.SaveFightData { PetWeaponLevel = 7 });
        var weapon = Assert.Single(pet.Weapon.equWeapons);
        // Const 81 asks for three hero weapons per level, and whole division of 7 by 3 gives 2.
        Assert.Equal(2, weapon.Level);

        // The count goes from 8 to 15: 9 / 3 gives level 3, 12 / 3 gives level 4, and 15 evolves
        // the weapon, which is told as level 0.
        for (var i = 0; i < 8; i++)
            test.Battle.OnHeroGetWeaponEvent!();
        Assert.Equal([3, 4, 0], told); // the ninth, the twelfth and the fifteenth
        Assert.Equal(451, Assert.Single(pet.Weapon.GetVaildNormalWeapons()).ID);
        Assert.False(pet.Weapon.LevUp());
        Assert.Empty(test.Errors);
    }
}
