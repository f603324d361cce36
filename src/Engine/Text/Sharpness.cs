namespace Gloamfield.Engine.Text;

/// <summary>
/// Decides for which scale the letters of a text are drawn. Where a text rests they are drawn for just that, and are crisp; while it
/// grows or shrinks they stay as they are and are stretched, since new ones for every step would cost too much.
/// </summary>
internal struct Sharpness
{
    private const int RestingSteps = 3;

    private float _atRest;
    private float _last;
    private int _same;

    /// <summary>Pixels to a unit of the letters' pictures.</summary>
    public float Scale { get; private set; }

    /// <param name="now">The scale at which the text is shown now.</param>
    /// <param name="atRest">
    /// The scale of the whole view, at which most things come to rest: it is right from the start for what opens with a movement.
    /// </param>
    public void Follow(float now, float atRest)
    {
        if (atRest != _atRest)
            Scale = _atRest = atRest;
        _same = now == _last ? _same + 1 : 0;
        _last = now;
        if (_same >= RestingSteps)
            Scale = now;
        else if (now > Scale)
            Scale = MathF.Max(Scale, atRest); // what has waited small for its turn to pop up would be a smudge all the way
    }

    /// <summary>
    /// For texts in the world, which has another scale than they:
    /// letters are drawn anew only when they would be far too large or small.
    /// </summary>
    public void FollowLoosely(float now)
    {
        const float tolerance = 1.5f;
        if (now > Scale * tolerance || now < Scale / tolerance)
            Scale = now;
    }
}
