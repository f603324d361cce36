using System.Globalization;

namespace Gloamfield.Pictures;

/// <summary>Words with or without a value, such as "contour=3" and "crop".</summary>
public sealed class Options(IEnumerable<KeyValuePair<string, string>> values)
{
    private readonly Dictionary<string, string> _values = new(values);

    public IEnumerable<KeyValuePair<string, string>> All => _values;

    public bool Has(string key) => _values.ContainsKey(key);

    public string? Text(string key) => _values.GetValueOrDefault(key);

    public float Number(string key, float otherwise) => Numbers(key)?[0] ?? otherwise;

    public float[]? Numbers(string key) =>
        Text(key)?.Split(',').Select(number => float.Parse(number, CultureInfo.InvariantCulture)).ToArray();

    /// <summary>These values, and those of the fallback where these say nothing.</summary>
    public Options Over(Options fallback) => new(fallback.All.Concat(All).GroupBy(pair => pair.Key).Select(same => same.Last()));

    public override string ToString() => string.Join(' ', _values.Select(pair => $"{pair.Key}={pair.Value}"));
}
