/*
 * Gives the hero companions, with one slot for a fighter and one for a helper. CreatePets fills
 * them from the player's battle list, or in a resumed battle from the saved pet on trial alone.
 * Both ways end in LoadPet, which ties the pet to the hero, so the hero must exist first, and
 * answers null when a row or model is missing.
 */
using Gloamfield.Client.Battles.Actors;

namespace Gloamfield.Client.Battles;

// Who walks beside the hero: one pet that fights and one that helps.
public sealed partial class Battle
{
    /// <summary>A pet that the player tries takes the fighter's place.</summary>
    public void CreateTryPet(int petId)
    {
        if (Utils.Table.Load<DRPet>(petId) is not { GuiseId: [var guise, ..] } row || LoadPet(row, guise, isTrial: true) is not { } loaded)
            return;
        // The old pet leaves only once the new one is loaded, so a failed load changes nothing.
        pet?.Leave();
        pet = loaded;
    }

    private void CreatePets()
    {
        if (ContinueFight && ClientEntry.Global.fightData.TryPetID > 0)
        {
            CreateTryPet(ClientEntry.Global.fightData.TryPetID);
            return;
        }

        foreach (var owned in ClientEntry.Global.GetPetBattleList())
        {
            if (Utils.Table.Load<DRPet>(owned.PetId) is not { GuiseId: [var usual, ..] } row)
                continue;
            if (owned.WearSkin == 0)
                Utils.Debugger.LogWarning("服务宠物穿戴数据错误，使用配表值 (the server names no skin, so the pet wears its usual one)");
            var guise = owned.WearSkin == 0 ? usual : owned.WearSkin;
            // The first pet of a type that loads keeps the slot; a failed load leaves it to the
            // next.
            if (row.Type == (int)PetType.FuncPet)
                petFunc ??= LoadPet(row, guise, isTrial: false);
            else if (row.Type == (int)PetType.BattlePet)
                pet ??= LoadPet(row, guise, isTrial: false);
        }
    }

    private Pet? LoadPet(DRPet row, int guiseId, bool isTrial)
    {
        if (Utils.Table.Load<DRPetGuise>(guiseId) is not { } guise || Utils.Actor.LoadPet(guise.ModelId) is not { } loaded)
            return null;
        loaded.SetOnwer(controlHero!, row, isTrial);
        if (ContinueFight)
            loaded.SetSaveData(ClientEntry.Global.fightData);
        return loaded;
    }
}
