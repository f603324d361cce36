using Gloamfield.Client.Framework;
using Gloamfield.Client.Screens.Hub;
using Gloamfield.Client.Util;
using Gloamfield.Shared.Rules;

namespace Gloamfield.Client.Screens.Shop;

/// <summary>Leads to the gift for the first purchase, and once that is claimed to the rewards for their total.</summary>
public sealed class FirstPurchaseEntry : EntryRule
{
    public override string Screen => Const.Path.PrefabUI.UIRefillSkip;

    public override void Open(UIMain main)
    {
        var account = ClientEntry.Global.UserInfo;
        if (account.FirstPurchase != (int)OnceStateType.Received)
            Utils.UI.OpenUI(Screen, new Utils.UIParameter.UIRefillSkip { Skip = main.Skip });
        else if (account.RechargeAward is { State: not (int)OnceStateType.Received })
            Utils.UI.OpenUI(Const.Path.PrefabUI.UIFirstPurchase, new Utils.UIParameter.UIFirstPurchase { Skip = main.Skip });
    }
}
