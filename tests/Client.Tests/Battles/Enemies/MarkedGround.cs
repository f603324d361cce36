using Gloamfield.Client.Battles.Actors;
using Gloamfield.Client.Battles.Weapons;
using Gloamfield.Engine.Graphics;

namespace Gloamfield.Client.Tests.Battles.Enemies;

/// <summary>The dangers on the ground as the player sees them: all that lies within a red edge.</summary>
internal sealed class MarkedGround(TestBattle test)
{
    public const float Tolerance = 0.1f; // units: as wide as the line that marks an edge, and a step of the hero

    private const int AtOnce = 5; // looks: nobody sees that a mark was gone so long before the blow

    private const float Touch = 0.5f; // units from the middle of the hero's body, within which shots and bodies may touch it

    private readonly List<Shape> _shapes = [];
    private readonly List<(Mark Mark, int Look)> _seen = [];
    private int _looks;

    public IEnumerable<Mark> Marks => _seen.Select(static seen => seen.Mark);

    /// <summary>Something was marked at some time.</summary>
    public bool WasMarked { get; private set; }

    /// <summary>A filling has reached its edge: now the blow comes.</summary>
    public bool IsFull { get; private set; }

    /// <summary>Takes in what is drawn now, once in each step.</summary>
    public void Look()
    {
        _looks++;
        _shapes.Clear();
        test.Stage.FindAll(_shapes);
        IsFull = false;
        foreach (var shape in _shapes)
        {
            if (shape.Edge is not { R: > 200, G: < 100, A: > 0 })
                continue;
            WasMarked = true;
            IsFull |= shape.Growth > 0.999f;
            var mark = Mark.Of(shape);
            _seen.RemoveAll(seen => seen.Mark == mark);
            _seen.Add((mark, _looks));
        }

        _seen.RemoveAll(seen => _looks - seen.Look > AtOnce);
    }

    /// <summary>Takes a step of the battle.</summary>
    /// <param name="charger">Runs along its mark: its body counts as what was marked.</param>
    /// <returns>The ground has hurt the hero. Shots and all other bodies are seen by themselves.</returns>
    public bool Step(Enemy? charger)
    {
        var isTouched = false;
        foreach (var near in test.Battle.OverlapCircleAll(test.Hero.Middle, Touch, Const.Layer.EnemyAndWeaponLayerMask))
            isTouched |= near.Object.Get<DamageCollision>() != null || (near.Object.Get<Enemy>() is { } enemy && enemy != charger);
        var health = test.Hero.Hp;
        test.Stage.Step();
        return test.Hero.Hp < health && !isTouched;
    }

    /// <summary>How far within the nearest mark a place lies; below 0 for how far outside.</summary>
    public float DepthOf(Vector2 place)
    {
        var depth = float.NegativeInfinity;
        foreach (var (mark, _) in _seen)
            depth = MathF.Max(depth, mark.DepthOf(place));
        return depth;
    }
}

/// <summary>One marked piece of ground.</summary>
/// <param name="Start">The middle of a circle, the corner of a sector, the middle of the side where a strip begins.</param>
/// <param name="Size">A diameter; a strip's length and width.</param>
/// <param name="RoundEnd">Of a strip.</param>
internal readonly record struct Mark(ShapeKind Kind, Vector2 Start, Vector2 Ahead, Vector2 Size, float Angle, bool RoundEnd)
{
    private Vector2 Aside => new(-Ahead.Y, Ahead.X);

    public static Mark Of(Shape shape) =>
        new(shape.Kind, shape.Transform.Position, shape.Transform.Right, shape.Transform.Scale, shape.Angle, shape.RoundEnd);

    public float DepthOf(Vector2 place)
    {
        var way = place - Start;
        var (forward, aside) = (Vector2.Dot(way, Ahead), MathF.Abs(Vector2.Dot(way, Aside)));
        if (Kind == ShapeKind.Rectangle)
        {
            var (half, end) = (Size.Y / 2, Size.X - Size.Y / 2);
            return RoundEnd && forward > end
                ? half - new Vector2(forward - end, aside).Length()
                : MathF.Min(forward, MathF.Min(half - aside, RoundEnd ? half : Size.X - forward));
        }

        var inside = Size.X / 2 - way.Length();
        if (Kind == ShapeKind.Circle || Angle >= 360)
            return inside;
        var (sin, cos) = MathF.SinCos(Angle / 2 * MathF.PI / 180);
        return MathF.Min(inside, forward * sin - aside * cos); // the second is the distance from its nearer side
    }

    /// <summary>Places all along its edge.</summary>
    /// <param name="depth">So far inside; below 0 outside.</param>
    public IEnumerable<Vector2> Along(float depth)
    {
        const int count = 8;
        for (var i = 0; i < count; i++)
        {
            var turn = (i + 0.5f) / count;
            if (Kind == ShapeKind.Rectangle) // both sides and the end
            {
                var (length, width) = (Size.X - depth, Size.Y / 2 - depth);
                yield return Start + (i < 3 ? Ahead * (length * (i + 1) / 4) + Aside * width
                    : i < 6 ? Ahead * (length * (i - 2) / 4) - Aside * width
                    : Ahead * length + Aside * (RoundEnd ? 0 : width * (i == 6 ? 0.4f : -0.4f)));
            }
            else
            {
                var angle = (Kind == ShapeKind.Circle ? 360 : Angle - 20) * (turn - 0.5f);
                yield return Start + Utils.Math.VecRotateRoundDir(Ahead, angle) * (Size.X / 2 - depth);
            }
        }
    }
}
