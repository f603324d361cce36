using System.Numerics;

namespace Gloamfield.Engine.Physics;

/// <summary>
/// Moves solid shapes out of each other: goes through all contacts several times and lets the lighter body yield more.
/// </summary>
internal sealed class PushOut
{
    /// <summary>
    /// What a body may be pushed in a step beyond its own movement. Bounded, so that shapes stay where the grid lists them; not
    /// bounded by the movement, fast bodies would pass through walls.
    /// </summary>
    public const float Margin = 0.1f;

    private const int Passes = 8;
    private const float Overlap = 0.005f; // left between touching shapes, so that they don't part and meet again in every step

    // Whoever was held back will be held back again. Without this start 3,000 monsters sink into each other by 71 % of their radius.
    private const float Memory = 0.9f;

    private Contact[] _contacts = new Contact[4096];
    private int _count;
    private Vector2[] _pushes = new Vector2[256];
    private bool[] _isPressed = new bool[256];

    /// <summary>Where each body was pushed in the last step, by its number.</summary>
    public ReadOnlySpan<Vector2> Pushes => _pushes;

    /// <summary>The number belongs to another body now.</summary>
    public void Forget(int body)
    {
        if (body < _pushes.Length)
            _pushes[body] = default;
    }

    /// <summary>Notes two solid shapes that touch or may do so when others push them.</summary>
    /// <returns>Whether they touch now.</returns>
    public bool Add(in Shape a, in Shape b, ReadOnlySpan<BodyState> bodies)
    {
        Contact contact;
        bool touch;
        if (a.IsCircle && b.IsCircle)
        {
            var closest = a.Half.X + b.Half.X;
            contact.Way = b.Center - a.Center;
            contact.Reach = closest + 2 * MathF.Min(bodies[a.Body].Elbow, bodies[b.Body].Elbow);
            contact.IsRound = true;
            var distance = contact.Way.LengthSquared();
            if (distance > (contact.Reach + Margin) * (contact.Reach + Margin))
                return false;
            touch = distance < closest * closest;
        }
        else
        {
            contact.Reach = Geometry.Depth(a, b, out contact.Way);
            contact.IsRound = false;
            if (contact.Reach < -Margin)
                return false;
            touch = contact.Reach > 0;
        }

        float yieldA = bodies[a.Body].InverseMass, yieldB = bodies[b.Body].InverseMass;
        contact.A = a.Body;
        contact.B = b.Body;
        contact.ShareA = yieldA / (yieldA + yieldB);
        contact.ShareB = 1 - contact.ShareA;
        if (_count == _contacts.Length)
            Array.Resize(ref _contacts, _count * 2);
        _contacts[_count++] = contact;
        return touch;
    }

    /// <summary>Works out the pushes of all contacts noted since the last time.</summary>
    public void Solve(ReadOnlySpan<BodyState> bodies)
    {
        Prepare(bodies.Length);
        var contacts = _contacts.AsSpan(0, _count);
        // Contacts side by side often share a body, so that each waits for the other's result. Taken from four places in turn the
        // processor works on several at once, which saves a third of the time.
        var stride = (contacts.Length + 3) / 4;
        for (var pass = 0; pass < Passes; pass++)
        {
            for (var i = 0; i < stride; i++)
            {
                var first = pass % 2 == 0 ? i : stride - 1 - i; // to and fro: else the first ones would always yield to the last
                for (var contact = first; contact < contacts.Length; contact += stride)
                    Part(contacts[contact], _pushes);
            }
        }

        _count = 0;
        for (var i = 0; i < bodies.Length; i++)
        {
            var most = bodies[i].Slack * 0.999f;
            if (_pushes[i].LengthSquared() > most * most)
                _pushes[i] *= most / _pushes[i].Length();
        }
    }

    private void Prepare(int bodyCount)
    {
        if (_pushes.Length < bodyCount)
        {
            Array.Resize(ref _pushes, bodyCount * 2);
            _isPressed = new bool[bodyCount * 2];
        }

        foreach (ref var contact in _contacts.AsSpan(0, _count))
            _isPressed[contact.A] = _isPressed[contact.B] = true;
        for (var i = 0; i < bodyCount; i++)
            _pushes[i] = _isPressed[i] ? _pushes[i] * Memory : default;
        Array.Clear(_isPressed);
    }

    private static void Part(in Contact contact, Vector2[] pushes)
    {
        ref var a = ref pushes[contact.A];
        ref var b = ref pushes[contact.B];
        Vector2 push;
        if (contact.IsRound)
        {
            var way = contact.Way + b - a;
            var reach = contact.Reach - Overlap;
            var distance = way.LengthSquared();
            if (distance >= reach * reach)
                return;
            distance = MathF.Sqrt(distance);
            push = distance > 1e-6f
                ? way * ((reach - distance) / distance)
                : new Vector2((contact.A * 7 + contact.B) % 2 == 0 ? -0.02f : 0.02f, 0); // one inside the other: any way out will do
        }
        else
        {
            var depth = contact.Reach - Overlap - Vector2.Dot(contact.Way, b - a);
            if (depth <= 0)
                return;
            push = contact.Way * depth;
        }

        a -= push * contact.ShareA;
        b += push * contact.ShareB;
    }

    private struct Contact
    {
        /// <summary>Two circles: from one centre to the other. Others: the normal.</summary>
        public Vector2 Way;

        /// <summary>Two circles: how far apart their centres must be. Others: how deep they are inside each other.</summary>
        public float Reach;

        public bool IsRound;
        public int A, B;
        public float ShareA, ShareB;
    }
}
