/*
 * Buys what the game says can be paid for, through the Sitting, until nothing is left or a
 * purchase is refused. Train sees to the pets first, so that one just sent out is already among
 * those that Steps prices. Then it takes the cheapest step and asks Steps anew, because each
 * purchase changes what can be paid for and what comes next.
 */
using Gloamfield.Shared.Schema;

namespace Gloamfield.Balance.Course;

/// <summary>Spends what makes the hero stronger: fragments and crystals at once, and gold on the cheapest step first.</summary>
internal sealed class Trainer(Sitting game)
{
    private static GlobalComponent Global => ClientEntry.Global;

    private static MainRedDotFunction Dots => MainRedDotFunction.Instance;

    public void Train()
    {
        if (Global.FuncUnLock(Function.Pet))
            TendPets();
        // Any guards MinBy, which throws when there are no tuples to compare. Among equal prices
        // the first listed wins: gear, then pets, then talents.
        game.While(static () => Steps().Any(), static () => Steps().MinBy(static step => step.Gold).Take());
    }

    private static Task Send(InventoryAction action, int pet, int extra = 0) =>
        Global.RqcGetPetInfo(new ReqPetAction { Action = action, PetId = pet, Extra = extra }, null);

    /// <summary>All that he can pay for now.</summary>
    private static IEnumerable<(int Gold, Func<Task> Take)> Steps()
    {
        foreach (var piece in Global.GetWearAllEquipData().Where(Global.CanUpLevel))
        {
            var price = GlobalComponent.GearLevels.PriceOfNext(piece.Table, piece.Level)!;
            yield return (price[ItemIds.Gold], () => Global.RpcUpLevelEquip(piece.uid, auto: false));
        }

        foreach (var pet in Global.GetPetBattleList().Where(static pet => Dots.PetUpLevelRedDot(pet.PetId)))
            yield return (Utils.Table.Load<DRPetUpgrade>(pet.Level)!.Gold, () => Send(InventoryAction.PetUpgrade, pet.PetId));

        if (!Dots.IsTalentRedDot())
            yield break;
        foreach (var row in Utils.Table.LoadAll<DREvolved>())
        {
            // A key talent counts as 0 gold, so it goes ahead of whatever has a price.
            var isKey = Global.IsTalentDue(row, isKey: true);
            if (isKey || Global.IsTalentDue(row, isKey: false))
                yield return (isKey ? 0 : row.Gold, () => Global.PrcUpEvolve(row.Id, static _ => { }, isad: 0));
        }
    }

    /// <summary>The first of each kind goes out with him, and he keeps to it.</summary>
    private void TendPets()
    {
        foreach (var row in Utils.Table.LoadAll<DRPet>())
        {
            if (Dots.PetUnlockRedDot(row.Id))
                game.Do(Send(InventoryAction.PetActive, row.Id, PetGrowth.WithFragments));
            game.While(() => Dots.PetUpStarRedDot(row.Id), () => Send(InventoryAction.PetEvolution, row.Id));
            // Asked afresh, as the unlocking above may not have been due or may have been refused.
            if (Global.GetOwnedPet(row.Id) != null && Dots.PetBattleRedDot((PetType)row.Type))
                game.Do(Send(InventoryAction.PetBattle, row.Id));
        }
    }
}
