/*
 * Offers number conversions and small collection helpers as extension methods. The list and
 * dictionary filters build new collections and leave their source as it was.
 */
namespace Gloamfield.Reserve.Helpers;

/// <summary>Conversions and filters that read from left to right.</summary>
public static class TypeExpand
{
    /// <summary>
    /// Fractions are cut off: 2.7 becomes 2. A decimal outside the range of int throws an
    /// OverflowException, while a long that is too large keeps only its low bits, so 4294967297
    /// becomes 1.
    /// </summary>
    public static int IntValue<T>(this T num) where T : INumber<T> => num is decimal ? int.CreateChecked(num) : int.CreateTruncating(num);

    public static long LongValue<T>(this T num) where T : INumber<T> => long.CreateTruncating(num);

    public static float FloatValue<T>(this T num) where T : INumber<T> => float.CreateTruncating(num);

    public static double DoubleValue<T>(this T num) where T : INumber<T> => double.CreateTruncating(num);

    /// <summary>
    /// Values beyond the range of decimal, and NaN, throw instead of being bent to fit.
    /// </summary>
    public static decimal DecimalValue<T>(this T num) where T : INumber<T> => decimal.CreateChecked(num);

    /// <summary>
    /// The default stands in only for a missing key; a stored null comes back as null.
    /// </summary>
    public static TValue GetOrDefault<TKey, TValue>(this Dictionary<TKey, TValue> dic, TKey key, TValue defaultValue)
        where TKey : notnull =>
        dic.GetValueOrDefault(key, defaultValue);

    /// <summary>A filter that is not given lets all pass.</summary>
    public static Dictionary<TKey, TValue> Filter<TKey, TValue>(
        this Dictionary<TKey, TValue> dic, Predicate<TValue>? valueFilter, Predicate<TKey>? keyFilter = null) where TKey : notnull =>
        dic.Where(pair => keyFilter?.Invoke(pair.Key) != false && valueFilter?.Invoke(pair.Value) != false).ToDictionary();

    public static List<T> Filter<T>(this List<T> list, Predicate<T> filter) => list.FindAll(filter);

    public static List<T2> Transform<T1, T2>(this List<T1> list, Converter<T1, T2> transformer) => list.ConvertAll(transformer);

    public static bool FindFirst<TK, TV>(this Dictionary<TK, TV> dict, Func<KeyValuePair<TK, TV>, bool> fits, out TK key, out TV value)
        where TK : notnull
    {
        // The list of at most one pair tells "nothing found" from a found pair that holds default
        // values. Without a match, key and value are defaults.
        var found = dict.Where(fits).Take(1).ToList();
        (key, value) = found.FirstOrDefault();
        return found.Count > 0;
    }
}
