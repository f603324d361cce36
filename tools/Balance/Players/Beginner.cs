using Gloamfield.Client.Battles;
using Gloamfield.Client.Battles.Actors;

namespace Gloamfield.Balance;

/// <summary>Walks in circles, whatever comes and whatever is marked.</summary>
internal sealed class Beginner(Battle battle) : Player(battle)
{
    private const float Turn = 6; // degrees at each thought: once round in six seconds

    protected override Vector2 Decide(Hero hero) => Transform.Direction(Steps / ThinkEvery * Turn);
}
