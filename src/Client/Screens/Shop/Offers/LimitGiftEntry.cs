using Gloamfield.Client.Framework;
using Gloamfield.Client.Screens.Hub;
using Gloamfield.Client.Util;

namespace Gloamfield.Client.Screens.Shop;

/// <summary>The battle page's way to the limited offers. It counts down to the end of the first that goes.</summary>
public sealed class LimitGiftEntry : EntryRule
{
    public override string Screen => Const.Path.PrefabUI.UILimitedPacksList;

    public override long EndTime => ClientEntry.Global.ListedOffers.Min(static offer => (long?)offer.Gift.EndTime) ?? 0;

    public override void Open(UIMain main) => Utils.UI.OpenUI(
        Screen, new Utils.UIParameter.UILimitedPacksList { root = main.limit1.Transform, UpdatePage = main.limit1.FuncUpdate });
}
