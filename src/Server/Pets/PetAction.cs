using Gloamfield.Server.Calls;
using Gloamfield.Server.Players;
using Gloamfield.Shared.Schema;
using Gloamfield.Shared.Tables;

namespace Gloamfield.Server.Pets;

/// <summary>Everything a player does with pets.</summary>
[Call("RpcPetAction")]
public sealed class PetAction(GameTables tables) : ICall<ReqPetAction, RspPetAction>
{
    public RspPetAction Handle(Player player, ReqPetAction request) => request.Action switch
    {
        InventoryAction.PetGet => ListAll(player.Get<RspPetAction>()),
        _ => throw new CallRefused(err.NotOpen),
    };

    /// <summary>Pets that the player does not have yet are listed without a star.</summary>
    private RspPetAction ListAll(RspPetAction pets)
    {
        foreach (var row in tables.All<DRPet>())
        {
            if (!pets.Pets.Any(pet => pet.PetId == row.Id))
                pets.Pets.Add(new Pet { PetId = row.Id });
        }

        return pets;
    }
}
