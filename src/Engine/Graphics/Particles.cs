using System.Numerics;
using System.Runtime.InteropServices;
using Gloamfield.Engine.Scenes;

namespace Gloamfield.Engine.Graphics;

/// <summary>
/// Throws out many small pictures that fly, change and vanish. It begins whenever its object is switched on. Nothing in the game
/// depends on where they are.
/// </summary>
/// <example><![CDATA[
/// <Particles Pictures="effects/puff" Burst="5" Life="0.25" Speed="0.6,1" Size="0.3" SizeOverLife="0.5 1.2" Colors="#f3eaff #f3eaff00" />
/// ]]></example>
public sealed class Particles : Drawable, ITinted
{
    private readonly List<Particle> _particles = [];
    private float _time;
    private float _due;
    private bool _isThrowing;

    /// <summary>One of them is drawn by lot for each particle, or all are shown one after the other.</summary>
    public Picture[] Pictures { get; set; } = [];

    /// <summary>Shows the pictures as frames, from the first to the last within a life.</summary>
    public bool IsAnimated { get; set; }

    /// <summary>How many come at the beginning, all at once.</summary>
    public int Burst { get; set; }

    /// <summary>How many come in a second.</summary>
    public float Rate { get; set; }

    /// <summary>For how many seconds they come.</summary>
    public float Seconds { get; set; } = 1;

    /// <summary>Begins anew whenever its time is over.</summary>
    public bool Loop { get; set; }

    /// <summary>Seconds for which one is seen.</summary>
    public Between Life { get; set; } = 1;

    /// <summary>How far from the middle they begin.</summary>
    public Between Distance { get; set; } = 0;

    /// <summary>Units a second, outwards.</summary>
    public Between Speed { get; set; } = 1;

    /// <summary>The direction in which they fly, in degrees, seen from the object.</summary>
    public float Direction { get; set; } = 90;

    /// <summary>The opening around the direction; 360 is everywhere.</summary>
    public float Spread { get; set; } = 360;

    /// <summary>Units per second and second.</summary>
    public Vector2 Gravity { get; set; }

    /// <summary>The share of its speed that a particle loses in a second, and more than once if above 1.</summary>
    public float Drag { get; set; }

    /// <summary>Height in units.</summary>
    public Between Size { get; set; } = 0.2f;

    /// <summary>Factors spread evenly over a life.</summary>
    public float[] SizeOverLife { get; set; } = [1];

    /// <summary>Colours spread evenly over a life.</summary>
    public Color[] Colors { get; set; } = [Color.White];

    public Color Tint { get; set; } = Color.White;

    /// <summary>How far they add light instead of covering what lies below.</summary>
    public float Glow { get; set; }

    /// <summary>Degrees by which they are turned at the beginning.</summary>
    public Between Turn { get; set; } = 0;

    /// <summary>Degrees a second.</summary>
    public Between Spin { get; set; } = 0;

    /// <summary>Once thrown, they stay behind when the object moves on.</summary>
    public bool InWorld { get; set; }

    /// <summary>Goes on while game time stands still.</summary>
    public bool IgnoresPause { get; set; }

    /// <summary>Seconds from the first particle to the end of the last; endless ones count one round.</summary>
    public float Duration => (Rate > 0 ? Seconds : 0) + Life.Max;

    internal override bool Shines => _particles.Count > 0 && Pictures is [{ Shines: true }, ..];

    public int Count => _particles.Count;

    /// <summary>Begins anew. What flies still lives on.</summary>
    public void Play()
    {
        _time = 0;
        _due = Burst;
        _isThrowing = true;
    }

    /// <summary>Throws no more. What flies still lives on.</summary>
    public void Stop() => _isThrowing = false;

    public void Clear() => _particles.Clear();

    protected internal override void OnEnabled()
    {
        var rounds = Loop ? 1 + MathF.Ceiling(Life.Max / Seconds) : 1; // whose first particles may still be there
        _particles.EnsureCapacity((int)(Burst * rounds + Rate * Life.Max) + 1);
        Play();
    }

    protected internal override void OnDisabled() => Clear();

    protected internal override void OnUpdated(float seconds)
    {
        if (IgnoresPause)
            seconds = Stage.Clock.RealDelta;
        if (seconds == 0 || !_isThrowing && _particles.Count == 0)
            return;
        Move(seconds);
        if (_isThrowing)
            Throw(seconds);
    }

    public override void Draw(Batch batch)
    {
        if (Pictures.Length == 0)
            return;
        var world = InWorld ? Matrix3x2.Identity : Transform.World;
        foreach (ref readonly var particle in CollectionsMarshal.AsSpan(_particles))
        {
            var age = particle.Age / particle.Life;
            var picture = Pictures[IsAnimated ? (int)(age * Pictures.Length) : particle.Picture];
            var size = picture.Size * (particle.Size * Sample(SizeOverLife, age, static (a, b, t) => a + (b - a) * t) / picture.Size.Y);
            var place = Matrix3x2.CreateRotation(particle.Angle * (MathF.PI / 180)) * Matrix3x2.CreateTranslation(particle.Place);
            batch.Draw(picture, place * world, size, new Paint(Sample(Colors, age, Color.Lerp) * Tint) { Glow = Glow });
        }
    }

    /// <summary>The value at an age from 0 to 1 of those that are spread over a life.</summary>
    private static T Sample<T>(T[] values, float age, Func<T, T, float, T> mix)
    {
        if (values.Length == 1)
            return values[0];
        var place = age * (values.Length - 1);
        var before = Math.Min((int)place, values.Length - 2);
        return mix(values[before], values[before + 1], place - before);
    }

    private void Move(float seconds)
    {
        var kept = 0;
        var slowed = MathF.Exp(-Drag * seconds);
        var particles = CollectionsMarshal.AsSpan(_particles);
        foreach (ref var particle in particles)
        {
            particle.Age += seconds;
            if (particle.Age >= particle.Life)
                continue;
            particle.Velocity = (particle.Velocity + Gravity * seconds) * slowed;
            particle.Place += particle.Velocity * seconds;
            particle.Angle += particle.Spin * seconds;
            particles[kept++] = particle;
        }

        _particles.RemoveRange(kept, _particles.Count - kept);
    }

    private void Throw(float seconds)
    {
        _due += Rate * MathF.Min(seconds, Seconds - _time);
        for (; _due >= 1; _due--)
            _particles.Add(Make(Stage.Scenery.Chance));
        _time += seconds;
        if (_time < Seconds)
            return;
        if (Loop)
            Play();
        else
            Stop();
    }

    private Particle Make(Random chance)
    {
        var way = Transform.Direction(Direction + Spread * (chance.NextSingle() - 0.5f) + (InWorld ? Transform.Rotation : 0));
        var place = way * Distance.Draw(chance);
        return new Particle
        {
            Place = InWorld ? Transform.Position + place : place,
            Velocity = way * Speed.Draw(chance),
            Life = Life.Draw(chance),
            Size = Size.Draw(chance),
            Angle = Turn.Draw(chance),
            Spin = Spin.Draw(chance),
            Picture = chance.Next(Pictures.Length),
        };
    }

    private struct Particle
    {
        public Vector2 Place;
        public Vector2 Velocity;
        public float Age;
        public float Life;
        public float Size;
        public float Angle;
        public float Spin;
        public int Picture;
    }
}
