namespace Gloamfield.Server.Pets;

/// <summary>Everything a player does with pets.</summary>
[Call(CallNames.RpcPetAction)]
public sealed class PetAction : ICall<ReqPetAction, RspPetAction>
{
    public RspPetAction Handle(Player player, ReqPetAction request) => request.Action switch
    {
        InventoryAction.PetGet => ListAll(player),
        _ => throw new CallRefused(err.NotOpen),
    };

    /// <summary>Pets that the player does not have yet are listed without a star.</summary>
    private static RspPetAction ListAll(Player player)
    {
        var pets = player.Get<RspPetAction>();
        foreach (var row in player.Tables.All<DRPet>())
        {
            if (!pets.Pets.Any(pet => pet.PetId == row.Id))
                pets.Pets.Add(new Pet { PetId = row.Id });
        }

        return pets;
    }
}
