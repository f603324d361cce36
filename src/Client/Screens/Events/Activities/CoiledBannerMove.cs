namespace Gloamfield.Client.Screens.Events;

/// <summary>Lets the way into the looping top-up event drift from stop to stop, with a rest at each.</summary>
public sealed class CoiledBannerMove : Component
{
    public UiRect targetObj = null!;

    /// <summary>The stops.</summary>
    public UiRect[] rootlist = [];

    private int curindex;
    private Vector2 _from;
    private float _seconds;

    /// <summary>The seconds of one move.</summary>
    public float speed { get; set; } = 2;

    public float waitTime { get; set; } = 1;

    /// <summary>The next stop is any of them, the same one too.</summary>
    public bool isRandom { get; set; }

    protected override void OnUpdated(float seconds)
    {
        if (rootlist.Length < 2)
            return;
        _seconds += seconds;
        targetObj.Offset = Vector2.Lerp(_from, rootlist[curindex].Offset, MathF.Min(1, _seconds / speed));
        if (_seconds < speed + waitTime)
            return;
        (_from, _seconds) = (targetObj.Offset, 0);
        curindex = isRandom ? Stage.Random.Next(rootlist.Length) : (curindex + 1) % rootlist.Length;
    }
}
