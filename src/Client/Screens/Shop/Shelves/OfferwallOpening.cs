using Gloamfield.Client.Screens.Hub;

namespace Gloamfield.Client.Screens.Shop;

/// <summary>Bonus diamonds that were earned meanwhile arrive when the main screen opens.</summary>
public sealed class OfferwallOpening : IMainOpening
{
    public void OnMainOpened(UIMain main)
    {
        ClientEntry.Global.StorageIntegralWall();
        ClientEntry.Global.RpcOfferwallChange();
    }
}
