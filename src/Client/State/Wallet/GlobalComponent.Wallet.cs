using Gloamfield.Shared.Schema;
using Gloamfield.Shared.Schema.Protocol;

namespace Gloamfield.Client.State;

// Level, currencies and items. Only the server changes them, and it always tells the new totals.
public sealed partial class GlobalComponent
{
    private const string LevelKey = "level";

    /// <summary>It is time to show the wallet; this is a copy of it.</summary>
    public static event Action<UserWallet>? _WalletUpdate;

    /// <summary>The server has given something: id to count.</summary>
    public static event Action<Dictionary<int, int>>? _RewardNotice;

    public UserWallet _Wallet { get; } = new();

    public long Gold => _Wallet.Gold;

    public long Diamond => _Wallet.Gem;

    public ReceiveInfo ReceiveInfo => gameData.receiveinfo;

    /// <summary>Item id to count of what the server has last given, until it is shown.</summary>
    public Dictionary<int, int> cacheNewItem => gameData.cacheNewItem;

    /// <summary>The highest player level that has been celebrated.</summary>
    public int LastPlayerLevel
    {
        get => gameData.LastPlayerLevel;
        set => gameData.LastPlayerLevel = value;
    }

    /// <summary>Rewards have arrived at their counters: what has changed unseen is shown now.</summary>
    public void RefreshWalle()
    {
        if (ReceiveInfo.GetInfo(0))
            _WalletUpdate?.Invoke(_Wallet.Clone());
    }

    public List<DropInfo> GetcacheNewItem() => [.. cacheNewItem.Select(static item => new DropInfo(item.Key, item.Value, 0))];

    /// <summary>Makes a call whose change of the wallet has no reward to wait for. Later changes wait again, whatever came of it.</summary>
    private async Task<T> ShowingWalletAtOnce<T>(Func<Task<T>> call)
    {
        ReceiveInfo.Immediately = true;
        try
        {
            return await call();
        }
        finally
        {
            ReceiveInfo.Immediately = false;
        }
    }

    private void InitInventoryItem(string wallet)
    {
        _ItemList.Clear();
        updateWallet(wallet, _init: true);
    }

    /// <param name="_init">These are the totals of a login, and no news.</param>
    private void updateWallet(string content, bool _init)
    {
        Utils.Debugger.Log("updateWallet:" + content);
        var before = _Wallet.Clone();
        var counters = 0;
        var items = new Dictionary<int, long>();
        foreach (var (key, total) in WireJson.Read<Dictionary<string, long>>(content))
            counters |= SetTotal(key, total, items);
        ReceiveInfo.AddMask(counters);
        (playerModel.level, playerModel.exp) = ((int)_Wallet.Level, (int)_Wallet.Exp);

        ReportWallet(_init ? null : before, items);
        SetItems(items);
        if (counters != 0 && ReceiveInfo.Immediately)
            _WalletUpdate?.Invoke(_Wallet.Clone());
        AnnounceItems(items);
        if (!_init && _Wallet.Food != before.Food)
            AnnouncePets(); // their food has no counter to wait for
    }

    /// <param name="items">Gets what is no currency.</param>
    /// <returns>The counter of the top bar that shows it, or 0.</returns>
    private int SetTotal(string key, long total, Dictionary<int, long> items)
    {
        if (key == LevelKey)
        {
            _Wallet.Level = total;
            return ReceiveInfo.LevelUpMask;
        }

        switch (int.TryParse(key, out var id) ? id : 0)
        {
            case Const.EnergyID:
                _Wallet.Energe = total;
                return ReceiveInfo.PowerMask;
            case Const.ExpID:
                _Wallet.Exp = total;
                return ReceiveInfo.MaskExp;
            case Const.DiamondID:
                _Wallet.Gem = total;
                return ReceiveInfo.GemsMask;
            case Const.GoldID:
                _Wallet.Gold = total;
                return ReceiveInfo.GoldMask;
            case Const.FoodId:
                _Wallet.Food = total;
                break;
            case > 0:
                items[id] = total;
                break;
        }

        return 0;
    }

    private void RewardNotice(string content)
    {
        Utils.Debugger.Log("RewardNotice:" + content);
        var granted = WireJson.Read<Dictionary<string, long>>(content);
        cacheNewItem.Clear();
        foreach (var (key, count) in granted)
        {
            if (count > 0 && int.TryParse(key, out var id))
                cacheNewItem[id] = int.CreateSaturating(count);
        }

        _RewardNotice?.Invoke(new Dictionary<int, int>(cacheNewItem));
    }
}
