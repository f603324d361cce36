namespace Gloamfield.Client.Battles.Weapons.Pets.Crackers;

/// <summary>Where one of its bombs ends, two small ones set off.</summary>
public sealed class SuperTrackingBomb : TrackingBomb
{
    private const int Splinters = 2;

    public string splitRes = "";

    internal override void BombEnded(Vector2 place)
    {
        for (var i = 0; i < Splinters; i++)
        {
            if (Battle.Instance.GetPriorityTarget() is { } target)
                Launch<TrackingBombEff>(splitRes, place)?.InitSplit(this, target.Transform.Position);
        }
    }
}
