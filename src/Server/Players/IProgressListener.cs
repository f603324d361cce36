namespace Gloamfield.Server.Players;

/// <summary>Whatever rewards deeds: tasks, achievements, events.</summary>
public interface IProgressListener
{
    /// <summary>Comes once at the end of a call in which something was counted. <see cref="Progress.Count"/> has the new numbers.</summary>
    void Progressed(Player player, IReadOnlySet<TaskMainType> kinds);
}
