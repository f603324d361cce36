using Gloamfield.Shared.Schema;

namespace Gloamfield.Client.State;

// The piggy bank.
public sealed partial class GlobalComponent
{
    private bool _couldBreakBank;

    /// <summary>It was bought by <see cref="PrcBuyUserBank"/>.</summary>
    public static event Action<UserBank>? _UserBankUpdate;

    public UserBank UserBankInfo { get; private set; } = new();

    /// <summary>The player's bank, or the first while he has none.</summary>
    public DRBank? BankTable => Utils.Table.Load<DRBank>(Math.Max(UserBankInfo.BankId, PiggyBank.First));

    /// <summary>No bank is ever empty.</summary>
    public int BankValue => Math.Max(UserBankInfo.Value, BankTable?.Start ?? 0);

    /// <summary>What it held before the last battle.</summary>
    public int BankLastValue
    {
        get => gameData.BanklastValue;
        set => gameData.BanklastValue = value;
    }

    /// <summary>The player has left a battle to look at it.</summary>
    public bool OpenBank
    {
        get => gameData.OpenBank;
        set => gameData.OpenBank = value;
    }

    public bool CanBreakBank => BankTable is { } row && UserBankInfo.CanBreak(row, Utils.TimeHelp.CurTime);

    /// <summary>The last one was bought, or left too long.</summary>
    public bool IsBankOver => UserBankInfo.BuyTime > 0
        || (BankTable is { } row && UserBankInfo.HasLapsed(row, Utils.TimeHelp.CurTime) && Utils.Table.Load<DRBank>(row.Id + 1) == null);

    public async Task<UserBank?> PrcBuyUserBank(int cid)
    {
        cacheNewItem.Clear();
        if (await Ask(C_SMsg.rpc_bank_buy, cid) is not { } bank)
            return null;
        UserBankInfo = bank;
        _UserBankUpdate?.Invoke(bank);
        return bank;
    }

    /// <summary>Follows the server, which replaces a bank whose time is up without a word.</summary>
    public void UpdateBank()
    {
        UserBankInfo.MoveOnIfLapsed(Utils.TimeHelp.CurTime, Utils.Table.Load<DRBank>);
        if (_couldBreakBank == CanBreakBank)
            return;
        _couldBreakBank = CanBreakBank;
        RefreshFuncUnlock(TableDefine.Function.PiggyBank);
        RedDotManage.Instance.UpdateRedHot(RedDotType.Bank);
    }

    /// <summary>A battle has filled it.</summary>
    private void TakeBank(UserBank? bank)
    {
        if (bank == null)
            return;
        UserBankInfo = bank;
        if (BankTable is { } row)
            ChannelLogic.SendAnalyticsEvent(AnalyticsEvent.goldPig, ("pig_type", $"{row.Id}"), ("pig_num", $"{row.Share(bank.Value)}"));
    }
}
