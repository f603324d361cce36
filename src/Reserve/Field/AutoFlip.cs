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

    /// <summary>What is below it and must stay readable, such as a bar. "HangPoint" and <see cref="noFlipRoot"/> join it.</summary>
    public List<Transform> NotFlipList { get; set; } = [];

    /// <summary>"ActorSortRoot/NoFlipRoot" below it, unless the template names another.</summary>
    public SceneObject? noFlipRoot;

    private float _size = 1;
    private float _lastX;
    private double _nextTurn;
    private int _readableAt = 1; // the side to which it looked when the list was last put right
    private bool _lockFlip;

    /// <param name="direction">The sign of the width at which the list reads right as it is; 0 leaves that.</param>
    public void SetOriginalSize(float size, int direction = 0)
    {
        _size = size;
        if (direction != 0)
            _readableAt = Math.Sign(direction);
    }

    public void IsLock(bool locked) => _lockFlip = locked;

    public void SetTarget(Vector2 place) => Target = place;

    /// <summary>Looks at a place at once.</summary>
    public void SetFlip(Vector2 place) => Face(SideOf(place));

    protected override void OnStarted()
    {
        _lastX = TF.Position.X;
        noFlipRoot ??= Object.Find("ActorSortRoot/NoFlipRoot");
        NotFlipList.AddRange(new[] { Object.Find("HangPoint"), noFlipRoot }.OfType<SceneObject>().Select(static child => child.Transform));
        ClientEntry.Scheduler!.SchedulerTrigger(
            Utils.RandomFloat(Sensitivity.X, Sensitivity.Y), this, _ => SlowUpdate(), uint.MaxValue, immediately: true);
    }

    private void SlowUpdate()
    {
        if (_lockFlip || IsStop || !IsWorking)
            return;
        var way = TF.Position.X - _lastX;
        _lastX = TF.Position.X;
        Face(Target != Vector2.Zero ? SideOf(Target) : MathF.Abs(way) > LeastWay ? MathF.Sign(way) : LookAbout());
    }

    private int SideOf(Vector2 place) => MathF.Sign(place.X - TF.Position.X);

    private int LookAbout()
    {
        if (FlipFrequency is not { X: > 0, Y: > 0 } || Stage.Clock.GameTime <= _nextTurn)
            return 0;
        _nextTurn = Stage.Clock.GameTime + Utils.RandomFloat(FlipFrequency.X, FlipFrequency.Y);
        return Utils.Probability(1, 2) ? 1 : -1;
    }

    /// <param name="side">1 for the right, -1 for the left; 0 leaves it as it is.</param>
    private void Face(int side)
    {
        if (side != 0)
            TF.LocalScale = new Vector2(side * InitDir, 1) * _size;
        var turned = Math.Sign(TF.LocalScale.X);
        if (turned == _readableAt)
            return;
        _readableAt = turned;
        foreach (var upright in NotFlipList)
            upright.LocalScale *= new Vector2(-1, 1);
    }
}
