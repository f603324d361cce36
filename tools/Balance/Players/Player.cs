using Gloamfield.Client.Battles;
using Gloamfield.Client.Battles.Actors;
using Gloamfield.Client.Battles.View;

namespace Gloamfield.Balance;

/// <summary>Leads a hero. It decides ten times a second, and knows nothing that can't be seen.</summary>
internal abstract class Player(Battle battle)
{
    protected const int ThinkEvery = 6; // steps

    public Learner Learner { get; } = new(battle);

    protected Battle Battle { get; } = battle;

    /// <summary>Since it began.</summary>
    protected int Steps { get; private set; }

    /// <summary>Where it walks; zero stands.</summary>
    protected Vector2 Way { get; private set; }

    public static Player Of(PlayerKind kind, Battle battle) => kind switch
    {
        PlayerKind.Careful => new CarefulPlayer(battle),
        PlayerKind.Beginner => new Beginner(battle),
        PlayerKind.Still => new Bystander(battle),
        _ => new PlainPlayer(battle),
    };

    /// <summary>To be called before each step.</summary>
    public void Act()
    {
        Learner.Learn();
        if (Steps++ % ThinkEvery != 0 || !Battle.CheckHeroVaild)
            return;
        Way = Decide(Battle.controlHero);
        JoystickInstance.Instance!.SetKeyBoardDir(Way.X, Way.Y);
    }

    protected abstract Vector2 Decide(Hero hero);

    private sealed class Bystander(Battle battle) : Player(battle)
    {
        protected override Vector2 Decide(Hero hero) => Vector2.Zero;
    }
}
