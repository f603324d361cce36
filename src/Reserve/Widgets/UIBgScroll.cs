namespace Gloamfield.Reserve.Widgets;

/// <summary>A backdrop that rises without end: whenever the lower tile has come to the upper one's place, that one goes below.</summary>
public sealed class UIBgScroll : Component
{
    public float speed = 10;
    public Transform bg1 = null!;
    public Transform bg2 = null!;

    private float _top;
    private Vector2 _step;

    protected override void OnStarted() => (_top, _step) = (bg1.Position.Y, bg2.Position - bg1.Position);

    protected override void OnUpdated(float seconds)
    {
        Transform.Position += new Vector2(0, seconds * speed);
        if (bg2.Position.Y < _top)
            return;
        bg1.Position = bg2.Position + _step; // measured from the other tile, so that no seam opens
        (bg1, bg2) = (bg2, bg1);
    }
}
