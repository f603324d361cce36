namespace Gloamfield.Client.Screens.Hub;

/// <summary>The little play above the patrol: the hero walks in, and sends off one monster after another.</summary>
public sealed class UIPatrolActorShow : GameComponent
{
    private const float heroMoveTime = 1;
    private const float Delay = 0.1f;

    // Marks on the ground

    public Transform leftEnd = null!;
    public Transform rightStart = null!;
    public Transform rightEnd = null!;

    public UIPatrolHero hero = null!;
    public UIPatrolEnemy enmey = null!;

    protected override void OnStarted()
    {
        hero.CreateHero();
        hero.AtkTarget = enmey;
        var tweens = Stage.Tweens;
        tweens.Sequence(
            tweens.Pause(Delay),
            tweens.Call(hero.Move),
            tweens.MoveLocal(hero.Transform, leftEnd.LocalPosition, heroMoveTime),
            tweens.Call(hero.Reach),
            tweens.Call(() => enmey.Init(rightStart.LocalPosition, rightEnd.LocalPosition))).OwnedBy(this);
    }
}
