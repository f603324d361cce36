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
    private int _count;
    private uint _lives;

    public ShapeTable() => Array.Fill(_meets, uint.MaxValue);

    /// <summary>With free places in between, whose layer is 0.</summary>
    public Span<Shape> All => _shapes.AsSpan(0, _count);

    public ref Shape this[int place] => ref _shapes[place];

    public Collider OwnerOf(int place) => _owners[place]!;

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
            _shapes[place] = new Shape { Life = collider.Life, Cells = CellArea.None };
        }
    }

    public void Remove(Collider collider)
    {
        collider.Life = 0;
        foreach (var place in collider.Places)
        {
            _owners[place] = null;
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
        }

        return _count++;
    }

    private void SetBit(int layer, int other, bool meet)
    {
        var bit = 1u << other;
        _meets[layer] = meet ? _meets[layer] | bit : _meets[layer] & ~bit;
    }
}
