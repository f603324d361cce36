namespace Gloamfield.Client.Battles.Traps;

/// <summary>The places between which a boss walks within its walls.</summary>
public sealed class EnemyMovePoint : GameComponent
{
    public List<Transform> Points = null!;

    /// <summary>Takes its children for the places.</summary>
    public void GetPoint() => Points = [.. Object.Children.Select(static child => child.Transform)];
}
