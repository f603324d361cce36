using Gloamfield.Client.Platform;
using Gloamfield.Client.Util;
using Gloamfield.Shared.Schema;
using Gloamfield.Shared.Tables;

namespace Gloamfield.Client.State;

// The piggy bank.
public sealed partial class GlobalComponent
{
    public UserBank UserBankInfo { get; private set; } = new();

    /// <summary>What it held before the last battle.</summary>
    public int BankLastValue
    {
        get => gameData.BanklastValue;
        set => gameData.BanklastValue = value;
    }

    /// <summary>The last one was bought, or a full one was left too long.</summary>
    private bool IsBankOver => Utils.Table.Load<DRBank>(UserBankInfo.BankId) is { } row
        && (UserBankInfo.BuyTime > 0 || (UserBankInfo.Value >= row.End && UserBankInfo.EndTime > 0 && UserBankInfo.EndTime <= Utils.TimeHelp.CurTime));

    /// <summary>A battle has filled it.</summary>
    private void TakeBank(UserBank? bank)
    {
        if (bank == null)
            return;
        UserBankInfo = bank;
        if (Utils.Table.Load<DRBank>(bank.BankId) is not { } row)
            return;
        var share = (float)(bank.Value - row.Start) / (row.End - row.Start);
        ChannelLogic.SendAnalyticsEvent("goldPig", ("pig_type", $"{bank.BankId}"), ("pig_num", $"{share}"));
    }
}
