using Gloamfield.Client.Framework;
using Gloamfield.Client.Screens.Hub;
using Gloamfield.Client.Util;

namespace Gloamfield.Client.Screens.Events;

/// <summary>The way into the looping top-up event counts down until it starts over.</summary>
public sealed class LuckyRoundsEntry : EntryRule
{
    public override string Screen => Const.Path.PrefabUI.UICoiledRecharge;

    public override long EndTime => ClientEntry.Global.GetCoiledRechargeEndtime();
}
