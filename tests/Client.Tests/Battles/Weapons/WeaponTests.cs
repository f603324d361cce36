using Gloamfield.Client.Battles.Actors;
using Gloamfield.Client.Battles.Weapons;
using Gloamfield.Engine.Templates;

namespace Gloamfield.Client.Tests.Battles.Weapons;

/// <summary>What holds for every weapon that the hero can get.</summary>
public sealed class WeaponTests
{
    private static readonly int[] All = [.. Enumerable.Range(1, 23), .. Enumerable.Range(200, 21)];

    /// <summary>Each as it is, and with all that equipment may unlock.</summary>
    public static TheoryData<int, bool> Kinds
    {
        get
        {
            var kinds = new TheoryData<int, bool>();
            foreach (var id in All)
            {
                kinds.Add(id, false);
                kinds.Add(id, true);
            }

            return kinds;
        }
    }

    /// <summary>Shots come from the pool: what one has done must not show in its next flight.</summary>
    [Theory]
    [MemberData(nameof(Kinds))]
    public void Each_weapon_hurts_and_its_shots_come_back_as_new(int id, bool withEffects)
    {
        using var test = Field();
        if (withEffects)
            UnlockEffects(test);
        var first = Fight(test, id, level: 4);
        var again = Fight(test, id, level: 4);

        Assert.True(first > 0 && again > 0);
        if (!IsWild(id))
            Assert.InRange(again, first * 0.8, first * 1.25); // chance picks targets
        Assert.Empty(test.Errors);
    }

    [Fact]
    public void Shots_leave_no_garbage_once_warm()
    {
        using var test = Field();
        UnlockEffects(test);
        foreach (var id in All)
            test.Hero.weaponControl.SetEquipWeapon(id, 4);
        AddCrowd(test);
        test.Run(seconds: 60);

        // Now and then more shots than ever are in the air, and the pool grows; garbage from each shot would be seen at all times.
        Assert.Equal(0, Garbage.Of(120, test.Stage.Step));
    }

    /// <summary>Or a boss would fall while the player takes his time over a revive.</summary>
    [Fact]
    public void Nothing_goes_on_hurting_beside_a_fallen_hero()
    {
        const int fieldAroundHim = 1044;
        using var test = Field();
        ClientEntry.Global.OpenFuncList.Add(Function.Resurrection);
        foreach (var id in All)
            test.Hero.weaponControl.SetEquipWeapon(id, 4);
        test.Hero.EquEff.AddEquEff(fieldAroundHim, AttriOriginType.Type.Equip);
        var crowd = AddCrowd(test);
        test.Run(seconds: 5);
        test.Battle.GM_God = false;

        test.Hero.KillSelf();
        test.Run(seconds: 10); // what is in the air comes down, and fires burn out
        var health = crowd.ConvertAll(static enemy => enemy.Hp);
        test.Run(seconds: 10);

        Assert.True(test.Battle.IsReviveOpen);
        Assert.Equal(health, crowd.ConvertAll(static enemy => enemy.Hp));
    }

    /// <summary>
    /// Balls bounce about, black holes throw the crowd apart, missiles and boxes come down anywhere: no two fights are alike.
    /// </summary>
    private static bool IsWild(int id) => id is 9 or 12 or 13 or 20 or 21 or 208 or 211 or 217 or 218;

    /// <summary>Monsters that nothing kills, and a hero whom nothing hurts and who has no weapon.</summary>
    private static TestBattle Field()
    {
        var test = new TestBattle([.. TestBattle.EmptyField, new Row("Enemy", 101, ("Hp", "1000000000"), ("Weight", "1"), ("Drop", ""))]);
        test.Battle.GM_God = true;
        test.Hero.weaponControl.UnEquipMainWeapon();
        test.Hero.weaponControl.equWeapons.Clear();
        return test;
    }

    private static void UnlockEffects(TestBattle test)
    {
        var content = test.Stage.Content;
        foreach (var name in content.NamesBelow("Index/TableReference/WeaponData").ToList())
        {
            if (content.Data<DataAsset>(name) is BaseWeaponScriptableData data)
                data.SpecialEffect1 = data.SpecialEffect2 = data.SpecialEffect3 = true;
        }
    }

    private static List<Enemy> AddCrowd(TestBattle test)
    {
        var crowd = new List<Enemy>();
        for (var i = 0; i < 24; i++)
            crowd.Add(test.AddEnemy(101, test.Hero.WPosition + Utils.GetCircularPosition(i * 2.4f, 0.8f + i * 0.08f)));
        return crowd;
    }

    /// <returns>The damage that a weapon does in ten seconds.</returns>
    private static long Fight(TestBattle test, int id, int level)
    {
        var crowd = AddCrowd(test);
        var slots = test.Hero.weaponControl;
        slots.SetEquipWeapon(id, level);
        var weapon = slots.equWeapons[^1];
        test.Run(seconds: 10);
        var damage = crowd.Sum(static enemy => (long)enemy.MaxHp - enemy.Hp);

        weapon.UnEquip();
        slots.equWeapons.Remove(weapon);
        foreach (var enemy in crowd)
            enemy.BombActor(int.MaxValue);
        test.Run(seconds: 8);
        return damage;
    }
}
