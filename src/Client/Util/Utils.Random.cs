namespace Gloamfield.Client.Util;

/// <summary>Small helpers that the whole client shares.</summary>
public static partial class Utils
{
    /// <summary>All chance comes from the stage, so a battle with a seed always runs alike.</summary>
    public static Random Chance => ClientEntry.Stage!.Random;

    /// <summary>A whole number from min to one below max; min when there is none between them.</summary>
    public static int RandomInt(int min, int max) => max > min ? Chance.Next(min, max) : min;

    public static float RandomFloat(float min, float max) => min + Chance.NextSingle() * (max - min);

    /// <summary>True in prob of rate cases.</summary>
    public static bool Probability(int prob, int rate) => RandomInt(0, rate) < prob;

    /// <summary>An index, each as likely as its weight says; the number of weights when all of them are 0.</summary>
    public static int RandomWeight(List<int> weights)
    {
        var sum = 0;
        foreach (var weight in weights)
            sum += weight;

        var left = RandomInt(0, sum);
        for (var i = 0; i < weights.Count; i++)
        {
            if (left < weights[i])
                return i;
            left -= weights[i];
        }

        return weights.Count;
    }

    /// <summary>Any element; the default value when the list is empty.</summary>
    public static T? RandomList<T>(IReadOnlyList<T> list) => list.Count > 0 ? list[RandomInt(0, list.Count)] : default;

    /// <summary>Up to so many elements in random order, each entry of the list at most once.</summary>
    public static List<T> NoRepeatRandom<T>(int count, List<T> list)
    {
        var left = new List<T>(list);
        var drawn = new List<T>();
        while (count-- > 0 && left.Count > 0)
        {
            var index = RandomInt(0, left.Count);
            if (left[index] is { } element)
                drawn.Add(element);
            left.RemoveAt(index);
        }

        return drawn;
    }

    /// <summary>A point on a circle around the origin; the angle is in radians.</summary>
    public static Vector2 GetCircularPosition(float theta, float radius)
    {
        var (sin, cos) = MathF.SinCos(theta);
        return new Vector2(cos, sin) * radius;
    }

    /// <summary>A point on a ring around the origin. Mind the order: the outer radius comes first.</summary>
    public static Vector2 RandomPosInRange(float maxRange, float minRange) =>
        GetCircularPosition(RandomFloat(0, MathF.Tau), RandomFloat(minRange, maxRange));

    /// <summary>Any point of a disc, all as likely.</summary>
    public static Vector2 RandomCirclePos(float range, Vector2 center) =>
        center + GetCircularPosition(RandomFloat(0, MathF.Tau), range * MathF.Sqrt(Chance.NextSingle()));

    /// <summary>A point of a rectangle, counted from one of its edges inward.</summary>
    public static Vector2 RandomRectPos(float radiusX, float radiusY, Vector2 center)
    {
        var side = Probability(1, 2) ? -1 : 1;
        var offset = Probability(1, 2)
            ? new Vector2(RandomFloat(-radiusX, radiusX), side * (radiusY - RandomFloat(0, radiusY)))
            : new Vector2(side * (radiusX - RandomFloat(0, radiusX)), RandomFloat(-radiusY, radiusY));
        return center + offset;
    }
}
