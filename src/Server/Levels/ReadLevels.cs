namespace Gloamfield.Server.Levels;

/// <summary>How far the player has come, and what the patrol has gathered.</summary>
[Call(CallNames.RpcLevelInfo, Reads = true)]
public sealed class ReadLevels : ICall<Nothing, LevelInfo>
{
    public LevelInfo Handle(Player player, Nothing request) => LevelState.Reply(player);
}
