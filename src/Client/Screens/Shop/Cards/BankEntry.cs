using Gloamfield.Client.Framework;
using Gloamfield.Client.Screens.Hub;
using Gloamfield.Client.Util;

namespace Gloamfield.Client.Screens.Shop;

/// <summary>The way to the piggy bank. It counts down while the bank is full.</summary>
public sealed class BankEntry : EntryRule
{
    public override string Screen => Const.Path.PrefabUI.UIBank;

    public override long EndTime => ClientEntry.Global.CanBreakBank ? ClientEntry.Global.UserBankInfo.EndTime : 0;

    public override void Open(UIMain main) => Utils.UI.OpenUI(Screen, new Utils.UIParameter.UIBank());
}
