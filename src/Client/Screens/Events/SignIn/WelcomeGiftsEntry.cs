using Gloamfield.Client.Framework;
using Gloamfield.Client.Screens.Hub;
using Gloamfield.Client.Util;

namespace Gloamfield.Client.Screens.Events;

/// <summary>The way to the welcome gifts counts down to their end.</summary>
public sealed class WelcomeGiftsEntry : EntryRule
{
    public override string Screen => Const.Path.PrefabUI.UINewbie;

    public override long EndTime => ClientEntry.Global.WelcomeGiftsEnd;
}
