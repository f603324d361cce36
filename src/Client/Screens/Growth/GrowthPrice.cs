namespace Gloamfield.Client.Screens.Growth;

/// <summary>The look into the wallet before a pet or a hero is paid for.</summary>
public static class GrowthPrice
{
    /// <summary>Whether the player has it all. If not, he is told what he lacks first, and shown where there is more.</summary>
    /// <param name="screen">Closes when he goes there.</param>
    public static bool CanPay(Dictionary<int, int> price, string screen)
    {
        foreach (var (item, count) in price)
        {
            if (ClientEntry.Global.IsEnough(item, count, () => Utils.UI.DeleteUI(screen)))
                continue;
            Utils.UI.OpenUITips(item switch
            {
                ItemIds.Gold => "Tips_GoldNotEnough",
                ItemIds.Diamonds => "Tips_DiamondNotEnoughBuy",
                ItemIds.PetFood => "PetInfo_TipsFoodNotEnough",
                _ => "Tips_ItemCountNotEnough",
            });
            return false;
        }

        return true;
    }
}
