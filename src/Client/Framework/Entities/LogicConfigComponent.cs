using System.Text.Json;

namespace Gloamfield.Client.Framework;

/// <summary>Constants that only the client needs, from "Index/Config/ConfigClientConst.json" if there is such a file.</summary>
public sealed class LogicConfigComponent : IClientComponent
{
    private const string FileName = "Index/Config/ConfigClientConst";

    public Dictionary<string, string> ClientConst { get; } = [];

    public override void OnInitComponent()
    {
        if (Stage.Content.Exists(FileName, ".json"))
            ParseClientCount(File.ReadAllText(Stage.Content.PathOf(FileName, ".json")));
    }

    public void ParseClientCount(string json)
    {
        foreach (var (key, value) in JsonSerializer.Deserialize<ConfigConstClient>(json)?.clientList ?? [])
            ClientConst[key] = value;
    }

    public string GetClientConstString(string key)
    {
        if (!ClientConst.ContainsKey(key))
            Stage.Log.Error(key + " no find in ConfigClientConst.json");
        return ClientConst.GetValueOrDefault(key, "000");
    }

    public double GetClientConstNumber(string key) => double.Parse(GetClientConstString(key));

    /// <summary>A whole number that need not be given. One that can't be read is logged once.</summary>
    public int GetInt(string key, int otherwise)
    {
        if (int.TryParse(ClientConst.GetValueOrDefault(key), out var value))
            return value;
        if (ClientConst.Remove(key, out var text))
            Stage.Log.Error($"{key}: \"{text}\" is not a whole number");
        return otherwise;
    }

    private sealed record ConfigConstClient(List<KeyValuePair<string, string>>? clientList);
}
