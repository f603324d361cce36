using Gloamfield.Server.Calls;
using Gloamfield.Server.Players;
using Gloamfield.Shared.Schema;

namespace Gloamfield.Server.Heroes;

/// <summary>Lists the player's heroes and chooses the one that plays.</summary>
[Call("RpcRoleAction")]
public sealed class HeroAction : ICall<ReqRoleAction, RoleList>
{
    private const int FirstHero = 1; // everybody has this one

    public RoleList Handle(Player player, ReqRoleAction request)
    {
        var heroes = player.Get(() => new RoleList { List = { new Role { RoleId = FirstHero, Active = true, Battle = true } } });
        switch (request.Action)
        {
            case InventoryAction.RoleGet:
                return heroes;
            case InventoryAction.RoleChange:
                Choose(heroes, request.RoleId);
                return heroes;
            default:
                throw new CallRefused(err.NotOpen);
        }
    }

    private static void Choose(RoleList heroes, int id)
    {
        if (!heroes.List.Any(hero => hero.RoleId == id && hero.Active))
            throw new CallRefused(err.NotAllowed);

        foreach (var hero in heroes.List)
            hero.Battle = hero.RoleId == id;
    }
}
