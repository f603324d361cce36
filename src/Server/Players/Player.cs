using Gloamfield.Shared.Schema;
using Gloamfield.Shared.Schema.Protocol;
using Google.Protobuf;

namespace Gloamfield.Server.Players;

/// <summary>
/// The player who makes a call. A call reads and changes what it finds here; all of it is saved when the call is done,
/// and nothing when it is refused.
/// </summary>
public sealed class Player(string id, DateTimeOffset now, StoredObjects objects)
{
    /// <summary>The collection that the client reads when it logs in.</summary>
    public const string UserCollection = "user";

    private const string HiddenCollection = "server";

    private static readonly HashSet<string> ReadAtLogin =
    [
        nameof(GiftBags), nameof(LevelInfo), nameof(ShopInfo), nameof(RspPetAction), nameof(MonthCards), nameof(UserEnergeInfo),
        nameof(SuperGachaActivityList), nameof(UserInfo), nameof(LimitGifts), nameof(ChallengeInfo), nameof(NoviceSign),
        nameof(UserFrunds), nameof(LevelRevive), nameof(UserBank), nameof(EvolveData), nameof(SignInAward),
    ];

    private readonly List<Push> _pushes = [];
    private Wallet? _wallet;

    public string Id => id;

    public StoredObjects Objects => objects;

    /// <summary>The server's clock in Unix seconds, the same throughout a call.</summary>
    public long Now { get; } = now.ToUnixTimeSeconds();

    /// <summary>Days change at midnight UTC, on the client as well.</summary>
    public DateOnly Today { get; } = DateOnly.FromDateTime(now.UtcDateTime);

    public Wallet Wallet => _wallet ??= objects.Keep(HiddenCollection, "wallet", text => new Wallet(text));

    /// <summary>A part of the player's state, by its message. A player who has none yet gets the first state.</summary>
    public T Get<T>(Func<T>? first = null)
        where T : class, IMessage<T>, new() =>
        objects.Message(Collection<T>(), first);

    /// <summary>Puts a new state in the place of the old one.</summary>
    public void Set<T>(T state)
        where T : class, IMessage<T>, new() =>
        objects.Write(Collection<T>(), state.Descriptor.Name, state);

    public bool IsToday(long time) => DateOnly.FromDateTime(DateTimeOffset.FromUnixTimeSeconds(time).UtcDateTime) == Today;

    /// <summary>Tells the player of a change that the call's reply does not show.</summary>
    public void Push(GameNoticeCode code, IMessage content)
    {
        var named = new Dictionary<string, string> { [content.Descriptor.Name] = content.ToString()! };
        _pushes.Add(new Push((int)code, WireJson.WriteText(named)));
    }

    /// <summary>Everything to tell, the wallet first: other news may speak of what is in it.</summary>
    public List<Push> AllPushes() => [.. _wallet?.Pushes() ?? [], .. _pushes];

    private static string Collection<T>() => ReadAtLogin.Contains(typeof(T).Name) ? UserCollection : HiddenCollection;
}
