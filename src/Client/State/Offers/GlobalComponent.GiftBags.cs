using Gloamfield.Shared.Schema;

namespace Gloamfield.Client.State;

// The baskets of the day, the week and the month.
public sealed partial class GlobalComponent
{
    public static event Action<GiftBags>? _GiftBagsUpdate;

    public GiftBags GiftBagsInfo { get; private set; } = new();
}
