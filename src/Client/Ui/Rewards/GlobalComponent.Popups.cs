namespace Gloamfield.Client.State;

// The popups that every screen opens about the wallet.
public sealed partial class GlobalComponent
{
    /// <summary>For getting up again, from one battle to the next.</summary>
    public Agreement Revival { get; } = new();

    /// <summary>Shows what the player has received; a screen joins <see cref="_RewardNotice"/> with it.</summary>
    public static void ShowUIAward(Dictionary<int, int>? rewards) => Utils.Game.PopRewardUI(rewards);

    /// <summary>Whether the player has so much of an item or a currency. If not, he is shown where there is more.</summary>
    /// <param name="callBack">Called when he goes there.</param>
    public bool IsEnough(int itemId, long need, Action? callBack = null)
    {
        var missing = need - GetOwned(itemId);
        if (missing > 0 && Utils.Table.Load<DRItem>(itemId) is { } item)
        {
            var shortage = new Utils.UIParameter.UIMaterialDeficiency { table = item, require = (int)missing, CallBack = callBack };
            Utils.UI.OpenUI(Const.Path.PrefabUI.UIMaterialDeficiency, shortage);
        }

        return missing <= 0;
    }

    /// <inheritdoc cref="IsEnough"/>
    /// <param name="itemId">For a price in items.</param>
    public bool IsEnoughCurrency(CurrencyType type, int need, int itemId = 0, Action? callBack = null) => type switch
    {
        CurrencyType.Diamond => IsEnough(Const.DiamondID, need, callBack),
        CurrencyType.Gold => IsEnough(Const.GoldID, need, callBack),
        _ => IsEnough(itemId, need, callBack),
    };
}
