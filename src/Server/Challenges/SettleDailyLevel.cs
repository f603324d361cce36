using Gloamfield.Server.Levels;
using static Gloamfield.Shared.Tables.TableDefine.Level;

namespace Gloamfield.Server.Challenges;

/// <summary>Ends a battle in the Gilded Garden or on Pet Island. They keep no records.</summary>
public sealed class SettleDailyLevel() : Handler<ArgLevelSettle, BankInfoWrap>(CallNames.RpcDayActivityDone)
{
    public override BankInfoWrap Handle(Player player, ArgLevelSettle report)
    {
        Runs.Settle(player, report, LevelType.DailyActivity, LevelType.DailyPet);
        return new BankInfoWrap { DailyInfo = player.Get<DailyInfo>(), UserBank = Runs.Bank(player) };
    }
}
