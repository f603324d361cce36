using System.Numerics;
using Gloamfield.Engine.Scenes;

namespace Gloamfield.Engine.Physics;

/// <summary>The shapes of all colliders that are switched on, and which layers meet.</summary>
internal sealed class ShapeTable
{
    private readonly uint[] _meets = new uint[32];
    private readonly Stack<int> _free = new();
    private Shape[] _shapes = new Shape[256];
    private Collider?[] _owners = new Collider?[256];
    private State[] _states = new State[256];
    private int[] _listed = new int[256];
    private int _count;
    private uint _lives;

    public ShapeTable() => Array.Fill(_meets, uint.MaxValue);

    private enum State : byte { Free, Awake, Resting }

    /// <summary>With free places in between, whose layer is 0.</summary>
    public Span<Shape> All => _shapes.AsSpan(0, _count);

    public ref Shape this[int place] => ref _shapes[place];

    public Collider OwnerOf(int place) => _owners[place]!;

    public bool IsResting(int place) => _states[place] == State.Resting;

    /// <summary>The places of all shapes that a step has to look at; valid until the next list.</summary>
    public ReadOnlySpan<int> ListAwake()
    {
        var count = 0;
        for (var place = 0; place < _count; place++)
        {
            _listed[count] = place;
            count += _states[place] == State.Awake ? 1 : 0;
        }

        return _listed.AsSpan(0, count);
    }

    /// <summary>Lets all rest that may.</summary>
    /// <returns>The places of all that rest now; valid until the next list.</returns>
    public ReadOnlySpan<int> PutToRest()
    {
        var count = 0;
        for (var place = 0; place < _count; place++)
        {
            if (_states[place] == State.Free || !_shapes[place].MayRest)
                continue;
            _states[place] = State.Resting;
            _listed[count++] = place;
        }

        return _listed.AsSpan(0, count);
    }

    /// <summary>A shape has moved or changed. If it rested, it is like a new one, which no grid lists.</summary>
    public void Wake(int place)
    {
        if (!IsResting(place))
            return;
        _states[place] = State.Awake;
        _shapes[place].Cells = CellArea.None;
    }

    public bool Meet(int layer, int other) => (_meets[layer] >> other & 1) != 0;

    public void SetMeet(int layer, int other, bool meet)
    {
        SetBit(layer, other, meet);
        SetBit(other, layer, meet);
        foreach (ref var shape in All)
        {
            if (shape.Layer != 0)
                shape.Meets = _meets[BitOperations.TrailingZeroCount(shape.Layer)];
        }
    }

    /// <summary>The collider was switched on: a new life, so that nothing of an earlier one is taken for it.</summary>
    public void Add(Collider collider)
    {
        collider.Life = ++_lives;
        foreach (ref var place in collider.Places.AsSpan())
        {
            place = TakePlace();
            _owners[place] = collider;
            _states[place] = State.Awake;
            _shapes[place] = new Shape { Life = collider.Life, Cells = CellArea.None };
        }
    }

    public void Remove(Collider collider)
    {
        collider.Life = 0;
        foreach (var place in collider.Places)
        {
            _owners[place] = null;
            _states[place] = State.Free;
            _shapes[place].Layer = 0;
            _free.Push(place);
        }
    }

    /// <summary>Takes over what decides whom the collider meets and who hears of it.</summary>
    public void Describe(Collider collider)
    {
        var layer = collider.Object.Layer;
        var heard = HeardBy(collider.Object);
        if (collider.Body is { } body && body.Object != collider.Object)
            heard |= HeardBy(body.Object);
        foreach (var place in collider.Places)
        {
            ref var shape = ref _shapes[place];
            shape.Layer = 1u << layer;
            shape.Meets = _meets[layer];
            shape.Heard = heard;
            shape.IsTrigger = collider.IsTrigger;
            shape.Body = collider.Body?.Number ?? BodyTable.Ground;
            shape.IsPushed = !collider.IsTrigger && collider.Body is { Kind: BodyKind.Dynamic };
        }
    }

    private static TouchHooks HeardBy(SceneObject thing)
    {
        var heard = TouchHooks.None;
        foreach (var component in thing.ComponentList)
            heard |= component.Hooks.Touches;
        return heard;
    }

    private int TakePlace()
    {
        if (_free.TryPop(out var place))
            return place;
        if (_count == _shapes.Length)
        {
            Array.Resize(ref _shapes, _count * 2);
            Array.Resize(ref _owners, _count * 2);
            Array.Resize(ref _states, _count * 2);
            _listed = new int[_count * 2];
        }

        return _count++;
    }

    private void SetBit(int layer, int other, bool meet)
    {
        var bit = 1u << other;
        _meets[layer] = meet ? _meets[layer] | bit : _meets[layer] & ~bit;
    }
}
