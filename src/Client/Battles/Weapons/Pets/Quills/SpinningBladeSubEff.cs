namespace Gloamfield.Client.Battles.Weapons.Pets.Quills;

/// <summary>One blade. It keeps to its spoke of the ring and points outwards.</summary>
public sealed class SpinningBladeSubEff : GameComponent
{
    private Vector2 _dir;

    public void Shoot(Vector2 dir, float size)
    {
        _dir = dir;
        Transform.LocalScale = new Vector2(size);
        Transform.LocalRotation = Transform.AngleOf(dir);
        MoveTo(0);
    }

    /// <param name="distance">From the middle of the ring.</param>
    public void MoveTo(float distance) => Transform.LocalPosition = _dir * distance;
}
