/*
 * Pays the table's amount on a player's first claim and refuses later ones, by a flag kept in a
 * private state class.
 */
using static Gloamfield.Shared.Tables.TableDefine;

namespace Gloamfield.Server.Films;

/// <summary>Diamonds for a look at the game's social page, once.</summary>
public sealed class FollowUsReward : IEarnedReward
{
    public string Kind => "FollowUs";

    /// <summary>
    /// The id is ignored, so another id earns nothing more.
    /// </summary>
    public void Grant(Player player, int id)
    {
        var visit = player.Get<FollowUsVisit>();
        Refuse.If(visit.IsPaid, err.AlreadyRecieved);
        visit.IsPaid = true;
        player.Goods.Grant(ItemIds.Diamonds, player.Tables.Constant(ConstType.FollowUsDiamonds));
    }

    private sealed class FollowUsVisit
    {
        public bool IsPaid { get; set; }
    }
}
