/*
 * Spends its stock of extra balls in one go, at the first bounce or the first physics step out of
 * view; Split runs _splitAmount down to 0, so later calls do nothing.
 */
namespace Gloamfield.Client.Battles.Weapons.Football;

/// <summary>A ball that throws out others when it first bounces, or leaves the view.</summary>
public sealed class SuperFootBall : Football
{
    private FootballWeapon _weapon = null!;
    private int _splitAmount;

    public override void InitFootball(FootballWeapon weapon, Vector2 towards, int splitAmount)
    {
        (_weapon, _splitAmount) = (weapon, splitAmount);
        Launch(weapon, towards);
    }

    protected override void OnPhysicsStep(float seconds)
    {
        if (_splitAmount > 0 && !IsInView)
            Split();
        base.OnPhysicsStep(seconds);
    }

    protected override void Reflect(Vector2 normal)
    {
        base.Reflect(normal);
        Split();
    }

    private void Split()
    {
        for (; _splitAmount > 0; _splitAmount--)
        {
            var way = Utils.GetCircularPosition(Utils.RandomFloat(0, MathF.Tau), 1);
            // The count of 0 keeps a new ball from splitting in turn, even if it is of this class.
            _weapon.Launch<Football>(_weapon.ResName, WPosition)?.InitFootball(_weapon, way, splitAmount: 0);
        }
    }
}
