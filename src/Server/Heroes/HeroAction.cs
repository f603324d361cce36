/*
 * Works on the player's RoleList and answers with that same list, so a change shows in the reply.
 * Unlocking takes what the hero's table row asks for; choosing only moves the Battle flag.
 */
namespace Gloamfield.Server.Heroes;

/// <summary>Lists the player's heroes, unlocks one, or chooses the one that plays.</summary>
public sealed class HeroAction() : Handler<ReqRoleAction, RoleList>(CallNames.RpcRoleAction)
{
    public override RoleList Handle(Player player, ReqRoleAction request)
    {
        var heroes = player.Get<RoleList>();
        switch (request.Action)
        {
            case InventoryAction.RoleGet:
                return heroes;
            case InventoryAction.RoleChange:
                Choose(heroes, request.RoleId);
                return heroes;
            case InventoryAction.RoleActive:
                Unlock(player, heroes, player.Tables.Row<DRRole>(request.RoleId));
                return heroes;
            default:
                throw new CallRefused(err.BadInput);
        }
    }

    private static void Unlock(Player player, RoleList heroes, DRRole row)
    {
        // An entry counts as owned even when it isn't Active.
        Refuse.If(heroes.List.Any(hero => hero.RoleId == row.Id), err.AlreadyRecieved);
        player.Goods.Take(row.UnlockItem);
        heroes.List.Add(new Role { RoleId = row.Id, Active = true });
    }

    private static void Choose(RoleList heroes, int id)
    {
        // Checked before the loop, since an unknown id would otherwise clear Battle on every hero.
        if (!heroes.List.Any(hero => hero.RoleId == id && hero.Active))
            throw new CallRefused(err.NotAllowed);

        // With 1 playing and 2 chosen, 1 turns false and 2 true.
        foreach (var hero in heroes.List)
            hero.Battle = hero.RoleId == id;
    }
}
