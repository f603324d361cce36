/*
 * Makes the choices that a battle leaves to its player. Learn is called from outside and works off
 * the waiting weapon choices while the hero lives; chests come by themselves, through the callback
 * that the constructor sets on the battle.
 */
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

    public Learner(Battle battle)
    {
        _battle = battle;
        battle.OpenTurnTable = OpenChest;
    }

    private WeaponOffers Offers => _battle.WeaponOffers;

    public void Learn()
    {
        for (; _battle is { WaitingWeaponChoices: > 0, CheckHeroVaild: true }; _battle.TakeWeaponChoice())
        {
            if (Offers.Draw())
                _battle.ChooseWeapon(Choose());
            else
                _battle.PickBottleHp(20);
        }
    }

    private DRWeapon Choose()
    {
        // An offer that is shown as another weapon is one that evolves, and the weapon shown is
        // the one to choose.
        var evolves = Offers.Options.Find(option => Offers.ShownAs(option) != option);
        return evolves != null ? Offers.ShownAs(evolves) : Offers.Options[0];
    }

    private bool OpenChest(Battle.OpenTurnTableData chest)
    {
        if (chest.type != TableDefine.MarqueeType.Skill || _battle.GetTurntablePools() is not { Count: > 0 } pools)
            return true;
        var won = new List<int>();
        // The weights' index counts from 0, so 1 is added: 60 of 100 chests give one thing, 25 two
        // and 15 three.
        for (var left = Utils.RandomWeight(ChestCounts) + 1; left > 0; left--)
        {
            // Evolved weapons not yet won in this chest go first; after them chance decides, and
            // may repeat one.
            var evolved = pools.FindIndex(pool => pool.super && !won.Contains(pool.WeaponID));
            won.Add(pools[evolved >= 0 ? evolved : Utils.RandomInt(0, pools.Count)].WeaponID);
        }

        _battle.GetTurntableResults(won);
        return true;
    }
}
