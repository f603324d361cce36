using Gloamfield.Client.Framework;
using Gloamfield.Client.Ui;
using Gloamfield.Client.Util;
using Gloamfield.Shared.Rules;
using Gloamfield.Shared.Tables;

namespace Gloamfield.Client.Screens.Shop;

/// <summary>A reward or a privilege waits on the film track.</summary>
public sealed class AdCumulativeDot : RedDotBase
{
    public override RedDotType Type => RedDotType.AdCumulative;

    public override bool ShowRedDot(int para) => Utils.Table.LoadAll<DRAdCumulative>().Any(ClientEntry.Global.AdTotalInfo.IsDue);
}
