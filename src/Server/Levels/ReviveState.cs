namespace Gloamfield.Server.Levels;

/// <summary>What the client knows of the run: its seed, revives and whether diamonds were paid; and the day's revives by video.</summary>
public sealed class ReviveState : State<LevelRevive>
{
    protected override void NewDay(Player player, LevelRevive revives, Turn turn)
    {
        revives.ReviveToday = 0;
        revives.ResetTime = player.Now;
    }
}
