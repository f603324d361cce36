using Gloamfield.Shared.Schema;
using Gloamfield.Shared.Tables;

namespace Gloamfield.Shared.Rules;

/// <summary>
/// Coats for pets and the pieces of heroes: a player needs only so many. He is not sold more than that, and what he earns beyond it
/// becomes diamonds.
/// </summary>
/// <param name="held">How many of an item he has.</param>
public sealed class Keepsakes(
    Func<RspPetAction> pets, Func<RoleList> heroes, IEnumerable<DRPetGuise> coats, IEnumerable<DRRole> roles,
    Func<int, long> held, Func<int, DRItem?> find)
{
    /// <summary>Of so many, those that would be of no use to him.</summary>
    /// <param name="isHeld">They have come already, and are among what he has.</param>
    public int Spare(int thing, int count, bool isHeld = false)
    {
        if (coats.FirstOrDefault(coat => coat.ActivateItem.ContainsKey(thing)) is { } unlocks)
            return Beyond(unlocks.ActivateItem[thing], pets().Pets.Any(pet => pet.SkinList.Contains(unlocks.Id)));
        if (roles.FirstOrDefault(role => role.UnlockItem.ContainsKey(thing)) is { } calls)
            return Beyond(calls.UnlockItem[thing], heroes().List.Any(hero => hero.RoleId == calls.Id));
        return 0;

        int Beyond(int needed, bool isDone) =>
            count - (int)Math.Clamp(isDone ? 0 : needed - held(thing) + (isHeld ? count : 0), 0, count);
    }

    /// <summary>What a reward comes as.</summary>
    /// <param name="isClaimed">It has come already.</param>
    public IEnumerable<KeyValuePair<int, int>> Exchange(IEnumerable<KeyValuePair<int, int>> reward, bool isClaimed = false)
    {
        var diamonds = 0;
        foreach (var (thing, count) in reward)
        {
            var spare = Spare(thing, count, isHeld: isClaimed);
            diamonds += spare * (find(thing)?.Value ?? 0);
            if (count > spare)
                yield return new(thing, count - spare);
        }

        if (diamonds > 0)
            yield return new(ItemIds.Diamonds, diamonds);
    }
}
