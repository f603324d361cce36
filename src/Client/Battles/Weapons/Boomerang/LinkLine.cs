using Gloamfield.Engine.Graphics;
using Gloamfield.Engine.Physics;

namespace Gloamfield.Client.Battles.Weapons.Boomerang;

/// <summary>
/// Lightning between two blades: who comes into it is hit. It lasts as long as they do, by a clock of its own: their weapon may throw the
/// same two again in the very step in which they are over.
/// </summary>
public sealed class LinkLine : DamageCollision
{
    private const float Follows = 0.75f; // the share of its way to a blade that an end makes in a step

    public Line line = null!;
    public EdgeCollider colliderEdge = null!;

    private SuperBoomerang _start = null!;
    private SuperBoomerang _end = null!;

    public void InitWeapon(SuperBoomerangWeapon weapon, SuperBoomerang start, SuperBoomerang end)
    {
        modifySize = false;
        InitBaseData(weapon);
        (_start, _end) = (start, end);
        Span(start.WPosition, end.WPosition);
    }

    protected override void OnWoken() => colliderEdge.Points = new Vector2[2]; // its own: what a template gives is shared

    protected override void OnPhysicsStep(float seconds) => RunsOut(seconds);

    protected override void OnUpdated(float seconds) =>
        Span(Vector2.Lerp(line.Start, _start.WPosition, Follows), Vector2.Lerp(line.End, _end.WPosition, Follows));

    private void Span(Vector2 from, Vector2 to)
    {
        (line.Start, line.End) = (from, to);
        colliderEdge.SetPoint(0, from);
        colliderEdge.SetPoint(1, to);
    }
}
