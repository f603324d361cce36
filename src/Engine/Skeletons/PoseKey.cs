/*
 * Turns the short texts of animation keys into values, times and eases. PoseKey.Parse takes off
 * the ease first, then KeyTime.Split parts the time from the value; ShowKey.Parse needs only the
 * latter step. Malformed numbers throw.
 */
using System.Globalization;
using System.Numerics;
using Gloamfield.Engine.Motion;

namespace Gloamfield.Engine.Skeletons;

/// <summary>A value to be reached at a time: "38", "0,-12", "38@0.2" or "38@0.2:outBack".</summary>
public readonly record struct PoseKey(Vector2 Value, float? Time, Ease? Ease)
{
    internal static PoseKey Parse(string text)
    {
        Ease? ease = null;
        if (text.Split(':') is [var before, var name])
        {
            text = before;
            ease = Enum.TryParse<Ease>(name, ignoreCase: true, out var known)
                ? known
                : throw new FormatException($"nobody knows the ease \"{name}\"");
        }

        // The time stays null when none is given, and Curve then spreads such keys evenly between
        // their timed neighbours.
        var (value, time) = KeyTime.Split(text);
        var numbers = value.Split(',');
        // A single number fills both axes: "38" gives (38, 38), which scales evenly and lets a
        // turn read X alone.
        return numbers.Length switch
        {
            1 => new PoseKey(new Vector2(Number(numbers[0])), time, ease),
            2 => new PoseKey(new Vector2(Number(numbers[0]), Number(numbers[1])), time, ease),
            _ => throw new FormatException($"\"{value}\" is neither a number nor two"),
        };
    }

    private static float Number(string text) => float.Parse(text, CultureInfo.InvariantCulture);
}

/// <summary>A picture or attachment to be shown from a time on: "eyes-closed@1.9".</summary>
public readonly record struct ShowKey(string Name, float Time)
{
    internal static ShowKey Parse(string text)
    {
        var (name, time) = KeyTime.Split(text);
        // Unlike a pose key, one without a time counts from 0.
        return new ShowKey(name, time ?? 0);
    }
}

internal static class KeyTime
{
    public static (string Value, float? Time) Split(string text)
    {
        var at = text.IndexOf('@');
        return at < 0 ? (text, null) : (text[..at], float.Parse(text.AsSpan(at + 1), CultureInfo.InvariantCulture));
    }
}
