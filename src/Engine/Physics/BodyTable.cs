using System.Numerics;

namespace Gloamfield.Engine.Physics;

/// <summary>What a step works out about one body.</summary>
internal struct BodyState
{
    /// <summary>Its own movement in this step.</summary>
    public Vector2 Way;

    /// <summary>The most that others may push it in this step.</summary>
    public float Slack;

    /// <summary>0 for whatever can't be pushed.</summary>
    public float InverseMass;

    /// <summary>The room that it wants on its side.</summary>
    public float Elbow;
}

/// <summary>All simulated bodies by number.</summary>
internal sealed class BodyTable
{
    /// <summary>The number of no body: all scenery belongs to it.</summary>
    public const int Ground = 0;

    private readonly Stack<int> _free = new();
    private Body?[] _bodies = new Body?[256];
    private BodyState[] _states = new BodyState[256];
    private int _count = 1;

    /// <summary>With free places in between.</summary>
    public ReadOnlySpan<Body?> All => _bodies.AsSpan(0, _count);

    public Span<BodyState> States => _states.AsSpan(0, _count);

    public void Add(Body body)
    {
        if (!_free.TryPop(out var number))
        {
            number = _count++;
            if (number == _bodies.Length)
            {
                Array.Resize(ref _bodies, number * 2);
                Array.Resize(ref _states, number * 2);
            }
        }

        _bodies[number] = body;
        body.Number = number;
    }

    public void Describe(Body body) => _states[body.Number] = new BodyState
    {
        InverseMass = body.Kind == BodyKind.Dynamic ? 1 / body.Mass : 0,
        Elbow = body.Elbow,
    };

    public void Remove(Body body)
    {
        _bodies[body.Number] = null;
        _states[body.Number] = default;
        _free.Push(body.Number);
        body.Number = Ground;
    }
}
