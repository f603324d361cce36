namespace Gloamfield.Server.Levels;

/// <summary>How far the player has come, and what the patrol has gathered.</summary>
public sealed class ReadLevels() : Handler<Nothing, LevelInfo>(CallNames.RpcLevelInfo)
{
    public override LevelInfo Handle(Player player, Nothing request) => LevelState.Reply(player);
}
