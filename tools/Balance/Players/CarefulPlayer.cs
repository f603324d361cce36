using Gloamfield.Client.Battles;

namespace Gloamfield.Balance;

/// <summary>
/// A plain player who plans a second ahead: it goes where it can also go on. So it trusts itself to more of what lies about.
/// </summary>
internal sealed class CarefulPlayer(Battle battle) : PlainPlayer(battle)
{
    private const int WaysOn = 8;
    private const float Later = 0.5f; // what the second half counts

    protected override float Greed => 3;

    protected override float Prospect(Vector2 here, Vector2 there)
    {
        var onwards = Worry(there, there);
        for (var i = 0; i < WaysOn; i++)
            onwards = MathF.Min(onwards, Worry(there, there + Transform.Direction(360f / WaysOn * i) * Ahead));
        return Worry(here, there) + onwards * Later;
    }
}
