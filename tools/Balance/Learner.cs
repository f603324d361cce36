using Gloamfield.Client.Battle.Weapons;
using Gloamfield.Client.Battle.Weapons.Choice;
using Gloamfield.Client.Util;
using Gloamfield.Shared.Tables;

namespace Gloamfield.Balance;

using Battle = Gloamfield.Client.Battle.Battle;

/// <summary>Lets a weapon evolve as soon as it can, else takes the first offer; and opens the chests.</summary>
internal sealed class Learner
{
    // A chest gives as many things as these weights say, from one on
    private static readonly List<int> ChestCounts = [60, 25, 15];

    private readonly Battle _battle;
    private readonly WeaponOffers _offers;

    public Learner(Battle battle)
    {
        _battle = battle;
        _offers = new WeaponOffers(battle);
        battle.OnPickWeaponEvent = _offers.GetRandomWeapon;
        battle.OpenTurnTable = OpenChest;
    }

    private EquipWeaponsControler Owned => _battle.controlHero!.weaponControl;

    public void Learn()
    {
        for (; _battle is { WaitingWeaponChoices: > 0, CheckHeroVaild: true }; _battle.TakeWeaponChoice())
        {
            if (_offers.Draw())
                Owned.UpdateWeapon(Choose(), countLimit: true);
            else
                _battle.PickBottleHp(20);
        }
    }

    private DRWeapon Choose()
    {
        var evolves = _offers.Options.Find(option => _offers.ShownAs(option) != option);
        return evolves != null ? _offers.ShownAs(evolves) : _offers.Options[0];
    }

    private bool OpenChest(Battle.OpenTurnTableData chest)
    {
        if (chest.type != TableDefine.MarqueeType.Skill || _battle.GetTurntablePools() is not { Count: > 0 } pools)
            return true;
        var won = new List<int>();
        for (var left = Utils.RandomWeight(ChestCounts) + 1; left > 0; left--)
        {
            var evolved = pools.FindIndex(pool => pool.super && !won.Contains(pool.WeaponID));
            won.Add(pools[evolved >= 0 ? evolved : Utils.RandomInt(0, pools.Count)].WeaponID);
        }

        _battle.GetTurntableResults(won);
        return true;
    }
}
