namespace Gloamfield.Server.Activities;

/// <summary>The tasks and medals of the first week.</summary>
[Call(CallNames.rpc_get_seven_day_info, Reads = true)]
public sealed class ReadFirstWeek : ICall<Nothing, SevenDays>
{
    public SevenDays Handle(Player player, Nothing request) => FirstWeekState.Running(player);
}
