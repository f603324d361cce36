namespace Gloamfield.Server.Activities;

/// <summary>The tasks and medals of the first week.</summary>
public sealed class ReadFirstWeek() : Handler<Nothing, SevenDays>(CallNames.rpc_get_seven_day_info)
{
    public override SevenDays Handle(Player player, Nothing request) => FirstWeekState.Running(player);
}
