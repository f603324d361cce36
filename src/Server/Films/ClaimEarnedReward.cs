using System.Globalization;

namespace Gloamfield.Server.Films;

/// <summary>Pays for a film or a visit that the client reports. What the client wants for it is never read: the reason decides.</summary>
public sealed class ClaimEarnedReward() : Handler<ClientReward, Nothing>(CallNames.RpcAdvertisementClientReward)
{
    public override Nothing Handle(Player player, ClientReward request)
    {
        if (request.Reason.Split(':') is not [var kind, var number] || !int.TryParse(number, CultureInfo.InvariantCulture, out var id))
            throw new CallRefused(err.BadInput);
        var reward = player.Features.All<IEarnedReward>().SingleOrDefault(reward => reward.Kind == kind);
        Refuse.If(reward is null, err.BadInput);
        reward.Grant(player, id);
        return Nothing.Here;
    }
}
