namespace Gloamfield.Reserve.Field;

/// <summary>
/// Lets a figure that is no actor look where it goes, and look about while it stands. Actors need none: they know their velocity.
/// </summary>
public sealed class AutoFlip : GameComponent
{
    private const float LeastWay = 0.02f; // between two looks

    /// <summary>1 when the picture looks to the right, -1 when to the left.</summary>
    public int InitDir = 1;

    public bool IsStop;

    /// <summary>The least and the most seconds between two looks at where it goes.</summary>
    public Vector2 Sensitivity = new(0.15f, 0.4f);

    /// <summary>The same between two turns while it stands; 0 for none.</summary>
    public Vector2 FlipFrequency = new(1, 7);

    /// <summary>A place to look at instead; zero for none.</summary>
    public Vector2 Target;

    /// <summary>What is below it and must stay readable, such as a bar.</summary>
    public List<Transform> NotFlipList { get; set; } = [];

    private float _size = 1;
    private float _lastX;
    private double _nextTurn;
    private bool _lockFlip;

    public void SetOriginalSize(float size) => _size = size;

    public void IsLock(bool locked) => _lockFlip = locked;

    public void SetTarget(Vector2 place) => Target = place;

    /// <summary>Looks at a place at once.</summary>
    public void SetFlip(Vector2 place) => Face(MathF.Sign(place.X - TF.Position.X));

    protected override void OnStarted()
    {
        _lastX = TF.Position.X;
        ClientEntry.Scheduler!.SchedulerTrigger(Utils.RandomFloat(Sensitivity.X, Sensitivity.Y), this, _ => SlowUpdate(), uint.MaxValue);
    }

    private void SlowUpdate()
    {
        if (_lockFlip || IsStop || !IsWorking)
            return;
        var way = TF.Position.X - _lastX;
        _lastX = TF.Position.X;
        if (Target != Vector2.Zero)
        {
            SetFlip(Target);
        }
        else if (MathF.Abs(way) > LeastWay)
        {
            Face(MathF.Sign(way));
        }
        else if (FlipFrequency is { X: > 0, Y: > 0 } && Stage.Clock.GameTime > _nextTurn)
        {
            _nextTurn = Stage.Clock.GameTime + Utils.RandomFloat(FlipFrequency.X, FlipFrequency.Y);
            Face(Utils.Probability(1, 2) ? 1 : -1);
        }
    }

    /// <param name="side">1 for the right, -1 for the left; 0 leaves it as it is.</param>
    private void Face(int side)
    {
        if (side == 0)
            return;
        var turns = MathF.Sign(TF.LocalScale.X) != side * InitDir;
        TF.LocalScale = new Vector2(side * InitDir, 1) * _size;
        if (!turns)
            return;
        foreach (var upright in NotFlipList)
            upright.LocalScale *= new Vector2(-1, 1);
    }
}
