/*
 * Reads the analytics file as one JSON object per line and filters it by channel and event name.
 * The file is read anew on each call, and lines from before construction are skipped, so an
 * instance must be made before the events it is to see.
 */
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Gloamfield.Client.Tests.Platform;

/// <summary>What the running game writes into its analytics file from now on.</summary>
internal sealed class Reports
{
    /// <summary>
    /// The relaxed encoder leaves characters such as + unescaped, so tests can compare with plain
    /// text.
    /// </summary>
    private static readonly JsonSerializerOptions Plain = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    private readonly int _before = Lines.Length;

    /// <summary>
    /// A missing file counts as empty, which makes _before 0.
    /// </summary>
    private static string[] Lines =>
        Path.Combine(ClientEntry.DataFolder, AnalyticsFile.Name) is var path && File.Exists(path) ? File.ReadAllLines(path) : [];

    public string Text => string.Join('\n', Lines[_before..]);

    public List<string> Names(string channel) => [.. Of(channel).Select(static line => (string)line["name"]!)];

    /// <summary>The properties of each such event, as JSON.</summary>
    public List<string> Data(string name, string channel = "primary") =>
        [.. Of(channel).Where(line => (string)line["name"]! == name).Select(static line => line["data"]!.ToJsonString(Plain))];

    private IEnumerable<JsonNode> Of(string channel) =>
        Lines[_before..].Select(static line => JsonNode.Parse(line)!).Where(line => (string)line["channel"]! == channel);
}
