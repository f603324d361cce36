using Gloamfield.Client.Battles.Actors;

namespace Gloamfield.Client.Screens.Hub;

/// <summary>The player's hero on patrol, with the bat. He strikes whatever comes near.</summary>
public sealed class UIPatrolHero : GameComponent
{
    private const float AtkTime = 0.4f; // until the bat comes down

    public UIPatrolEnemy? AtkTarget { get; set; }

    private Figure Figure => Get<Figure>()!;

    public void CreateHero() => Figure.ShowHero(ClientEntry.Global.GetBattleRole().Model);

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
