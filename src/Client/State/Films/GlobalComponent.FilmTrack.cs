using Gloamfield.Client.Battle.Actors;
using Gloamfield.Shared.Rules;
using Gloamfield.Shared.Schema;

namespace Gloamfield.Client.State;

// The track of watched films.
public sealed partial class GlobalComponent
{
    public AdvertisementTotal AdTotalInfo { get; private set; } = new();

    public float GetAdPrivilegeAdd(ActorAttribute attribute) => Perks.Of((Perk)attribute);
}
