using Google.Protobuf;

namespace Gloamfield.Server.Players;

/// <summary>What one call has to tell its player: one push for each code, in the order of the codes.</summary>
public sealed class News
{
    private readonly SortedDictionary<GameNoticeCode, Func<string>> _contents = [];
    private readonly Dictionary<GameNoticeCode, Dictionary<string, IMessage>> _messages = [];

    public void Add(GameNoticeCode code, string key, IMessage message)
    {
        if (!_messages.TryGetValue(code, out var named))
        {
            _messages[code] = named = [];
            _contents[code] = () => WireJson.WriteText(named.ToDictionary(entry => entry.Key, entry => entry.Value.ToString()!));
        }

        named[key] = message;
    }

    public void Add(GameNoticeCode code, Dictionary<string, long> amounts)
    {
        if (amounts.Count > 0)
            _contents[code] = () => WireJson.WriteText(amounts);
    }

    public List<Push> ToPushes() => [.. _contents.Select(content => new Push((int)content.Key, content.Value()))];
}
