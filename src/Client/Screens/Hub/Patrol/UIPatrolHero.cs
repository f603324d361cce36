using Gloamfield.Client.Battles.Actors;

namespace Gloamfield.Client.Screens.Hub;

/// <summary>The player's hero on patrol, with what he carries. He sends off whatever comes near.</summary>
public sealed class UIPatrolHero : GameComponent
{
    private const float AtkTime = 0.4f; // until the blow lands

    public UIPatrolEnemy? AtkTarget { get; set; }

    private Figure Figure => Get<Figure>()!;

    public void CreateHero() => Figure.ShowOwnHero();

    public void Move() => Figure.Hero!.PlayUILoop(HeroAction.Move);

    public void Reach() => Figure.Hero!.PlayUILoop(HeroAction.Idle);

    protected override void OnUpdated(float seconds)
    {
        if (AtkTarget is not { Near: true })
            return;
        AtkTarget.BeHit(AtkTime);
        Figure.Hero!.PlayUIOnce(HeroAction.Show);
    }
}
