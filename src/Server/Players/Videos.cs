namespace Gloamfield.Server.Players;

/// <summary>The rewards claimed today for videos. The pauses between videos are the client's to keep.</summary>
public sealed class Videos : DailyCounts
{
    private sealed class Owner : State<Videos>
    {
        protected override void NewDay(Player player, Videos videos, Turn turn) => videos.Today.Clear();
    }
}
