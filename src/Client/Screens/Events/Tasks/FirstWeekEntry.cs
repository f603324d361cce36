using Gloamfield.Client.Framework;
using Gloamfield.Client.Screens.Hub;
using Gloamfield.Client.Util;

namespace Gloamfield.Client.Screens.Events;

/// <summary>The way into the first week counts down to its last claim.</summary>
public sealed class FirstWeekEntry : EntryRule
{
    public override string Screen => Const.Path.PrefabUI.UISevenDayChallenge;

    public override long EndTime => ClientEntry.Global.FirstWeek.RewardEnd;
}
