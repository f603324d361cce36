using Gloamfield.Client.Util;
using Gloamfield.Engine.Templates;

namespace Gloamfield.Client.Tests.Battle.Weapons;

using Gloamfield.Client.Battle.Actors;
using Gloamfield.Client.Battle.Weapons;

/// <summary>What holds for every weapon that the hero can get.</summary>
public sealed class WeaponTests
{
    private static readonly int[] All = [1, 2, 3, 4, 5, 6, 7, 8, 11, 14, 18, 22, 200, 201, 202, 203, 204, 205, 206, 207, 210, 212, 215, 219];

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

        Assert.True(first > 0);
        Assert.InRange(again, first * 0.8, first * 1.2); // chance picks targets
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

        Assert.Equal(0, Garbage.Of(600, test.Stage.Step));
    }

    /// <summary>Monsters that nothing kills, and a hero whom nothing hurts and who has no weapon.</summary>
    private static TestBattle Field()
    {
        var test = new TestBattle([.. TestBattle.EmptyField, new Row("Enemy", 101, ("Hp", "1000000000"), ("Weight", "1"))]);
        test.Battle.GM_God = true;
        test.Hero.weaponControl.UnEquipMainWeapon();
        test.Hero.weaponControl.EquipWeapons.Clear();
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
        var weapon = slots.EquipWeapons[^1];
        test.Run(seconds: 10);
        var damage = crowd.Sum(static enemy => (long)enemy.MaxHp - enemy.Hp);

        weapon.UnEquip();
        slots.EquipWeapons.Remove(weapon);
        foreach (var enemy in crowd)
            enemy.BombActor(int.MaxValue);
        test.Run(seconds: 8);
        return damage;
    }
}
