using Gloamfield.Server.Calls;
using Gloamfield.Server.Players;
using Gloamfield.Shared.Schema;

namespace Gloamfield.Server.Pets;

/// <summary>Everything a player does with pets.</summary>
[Call("RpcPetAction")]
public sealed class PetAction : ICall<ReqPetAction, RspPetAction>
{
    public RspPetAction Handle(Player player, ReqPetAction request) => request.Action switch
    {
        InventoryAction.PetGet => player.Get<RspPetAction>(),
        _ => throw new CallRefused(err.NotOpen),
    };
}
