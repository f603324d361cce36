using System.Numerics;
using Gloamfield.Engine.Physics;
using Gloamfield.Engine.Scenes;

namespace Gloamfield.Engine.Motion;

/// <summary>Something that tweens can change, as up to four numbers.</summary>
internal sealed class TweenProperty(Func<object, Vector4> read, Action<object, Delegate?, Vector4> write)
{
    public static readonly TweenProperty Position = Of<Transform>(
        static transform => Pack(transform.Position), static (transform, value) => transform.Position = new Vector2(value.X, value.Y));

    /// <summary>Takes the body along in its own steps: walls hold it, and whatever it touches hears of it.</summary>
    public static readonly TweenProperty BodyPosition = Of<Body>(
        static body => Pack(body.Transform.Position), static (body, value) => body.MoveTo(new Vector2(value.X, value.Y)));

    public static readonly TweenProperty LocalPosition = Of<Transform>(
        static transform => Pack(transform.LocalPosition),
        static (transform, value) => transform.LocalPosition = new Vector2(value.X, value.Y));

    public static readonly TweenProperty Rotation = Of<Transform>(
        static transform => new Vector4(transform.LocalRotation), static (transform, value) => transform.LocalRotation = value.X);

    public static readonly TweenProperty Scale = Of<Transform>(
        static transform => Pack(transform.LocalScale), static (transform, value) => transform.LocalScale = new Vector2(value.X, value.Y));

    public static readonly TweenProperty Tint = Of<ITinted>(
        static thing => Pack(thing.Tint), static (thing, value) => thing.Tint = Unpack(value));

    /// <summary>The alpha of a tint that others may change meanwhile.</summary>
    public static readonly TweenProperty TintAlpha = Of<ITinted>(
        static thing => new Vector4(thing.Tint.A / 255f), static (thing, value) => thing.Tint = thing.Tint.WithAlpha(value.X));

    public static readonly TweenProperty Alpha = Of<IFaded>(
        static thing => new Vector4(thing.Alpha), static (thing, value) => thing.Alpha = value.X);

    public Vector4 Read(object target) => read(target);

    /// <param name="apply">The caller's own way to use the value, for properties that are one.</param>
    public void Write(object target, Delegate? apply, Vector4 value) => write(target, apply, value);

    public static Vector4 Pack(Vector2 value) => new(value, 0, 0);

    public static Vector4 Pack(Color value) => new(value.R, value.G, value.B, value.A);

    private static Color Unpack(Vector4 value)
    {
        value = Vector4.Clamp(value + new Vector4(0.5f), Vector4.Zero, new Vector4(255)); // eases may overshoot
        return new Color((byte)value.X, (byte)value.Y, (byte)value.Z, (byte)value.W);
    }

    private static TweenProperty Of<T>(Func<T, Vector4> read, Action<T, Vector4> write) =>
        new(target => read((T)target), (target, _, value) => write((T)target, value));

    /// <summary>A number that goes to a callback together with the thing it is about.</summary>
    internal static class Call<T> where T : class
    {
        public static readonly TweenProperty Instance = new(
            static _ => default, static (target, apply, value) => ((Action<T, float>)apply!)((T)target, value.X));
    }
}
