using Gloamfield.Server.Storage;
using Google.Protobuf;
using static Gloamfield.Shared.Tables.TableDefine;

namespace Gloamfield.Server.Players;

/// <summary>
/// The player who makes a call. A call reads and changes what it finds here; all of it is saved when the call is done,
/// and nothing when it is refused.
/// </summary>
public sealed class Player(string id, long now, StoredObjects objects, PlayerBook book)
{
    /// <summary>The collection that the client reads when it logs in.</summary>
    public const string UserCollection = "user";

    private const string HiddenCollection = "server";

    private static readonly HashSet<Type> ReadAtLogin =
    [
        typeof(GiftBags), typeof(LevelInfo), typeof(ShopInfo), typeof(RspPetAction), typeof(MonthCards), typeof(UserEnergeInfo),
        typeof(SuperGachaActivityList), typeof(UserInfo), typeof(LimitGifts), typeof(ChallengeInfo), typeof(NoviceSign),
        typeof(UserFrunds), typeof(LevelRevive), typeof(UserBank), typeof(EvolveData), typeof(SignInAward),
    ];

    private readonly News _news = new();
    private Wallet? _wallet;
    private Goods? _goods;
    private Inventory? _inventory;

    public string Id => id;

    /// <summary>The game's clock in Unix seconds, the same throughout a call.</summary>
    public long Now => now;

    public GameTables Tables => book.Tables;

    public Features Features => book.Features;

    /// <summary>All chance comes from here, so a server with a seed always rolls alike.</summary>
    public Random Dice => book.Dice;

    public Drops Drops => book.Drops;

    public StoredObjects Objects => objects;

    /// <summary>What he has. It changes through <see cref="Goods"/>.</summary>
    public Wallet Wallet => _wallet ??= new Wallet(objects.Get(HiddenCollection, "wallet", Wallet.Empty));

    public Goods Goods => _goods ??= new Goods(this);

    public Inventory Inventory => _inventory ??= new Inventory(this);

    public Progress Progress => field ??= new Progress(this);

    public Calendar Calendar => field ??= new Calendar(this);

    /// <summary>The videos watched today, by place. The server cannot see a video; it only counts what is claimed for one.</summary>
    public DailyCounts Videos => Get<Videos>();

    public Perks Perks => new(Get<MonthCards>(), Get<AdvertisementTotal>(), Now, Tables.Find<DRMonth>, Tables.Find<DRKeyEvolved>);

    public Keepsakes Keepsakes => field ??= new Keepsakes(
        Get<RspPetAction>, Get<RoleList>, Tables.All<DRPetGuise>(), Tables.All<DRRole>(), item => Wallet[item], Tables.Find<DRItem>);

    /// <summary>How many main levels he has won.</summary>
    public int Passed => Get<LevelInfo>().LevelNow - 1;

    /// <summary>The first main level not yet passed, or the last there is.</summary>
    public int HighestLevel => Math.Min(Passed + 1, Tables.MainLevels.Count);

    /// <summary>What the patrol brings in as far as he has come.</summary>
    public DRPatrol PatrolRow => Tables.Find<DRPatrol>(Patrol.RowId(HighestLevel))!;

    /// <summary>
    /// A part of his state, to read or to change: a message, or a class of the server's own with public properties. It is
    /// stored under the name of its type. Its <see cref="State{T}"/> says how it begins; without one it begins empty.
    /// </summary>
    public T Get<T>()
        where T : class, new() => (T)Get(typeof(T));

    /// <summary>Puts a new state in the place of the old one.</summary>
    public void Set<T>(T state)
        where T : class, new() => objects.Write(CollectionOf(typeof(T)), book.KeyOf(typeof(T)), state);

    public void GetAllReadAtLogin()
    {
        foreach (var type in ReadAtLogin)
            Get(type);
    }

    public bool IsToday(long time) => Days.Same(time, Now);

    /// <summary>Whether a function of the game has opened. What only his device can know counts as open.</summary>
    public bool IsOpen(Function function)
    {
        if (Tables.Find<DRFunctionCfg>((int)function) is not { } row)
            return false;
        if ((OpenFuncCondition)row.ConditionsType is OpenFuncCondition.Challenge or OpenFuncCondition.WavesTime)
            return row.State;

        return Unlocks.IsOpen(row, new Standing(Get<LevelInfo>(), HighestLevel, Wallet.Level,
            HasEquipment: Progress.Count(TaskMainType.GetEquipMaxQuality, Period.Lifetime) > 0,
            HasAccessory: Progress.Count(TaskMainType.GetRelicsQuality, Period.Lifetime) > 0));
    }

    /// <summary>Rolls a row of the drop table. Nothing is granted yet.</summary>
    public List<DropInfo> Roll(int dropId)
    {
        var fallen = new List<DropInfo>();
        Drops.Roll(dropId, Dice, fallen);
        return fallen;
    }

    /// <summary>
    /// Tells him of a change that the call's reply does not show. The message goes out as it is when the call ends.
    /// Wallet, pieces and rewards are told by themselves.
    /// </summary>
    /// <param name="key">Tells several messages under one code apart; without it the later one takes the place of the earlier.</param>
    public void Push(GameNoticeCode code, IMessage content, string? key = null) => _news.Add(code, key ?? content.Descriptor.Name, content);

    /// <summary>Ends a call: lets the tasks hear what was done, stores what has changed, and gives what he has to be told.</summary>
    public List<Push> Save()
    {
        var pieces = _inventory?.Changed() ?? [];
        Progress.Announce(piecesChanged: pieces.Count > 0);
        objects.Save();

        foreach (var piece in pieces)
            Push(GameNoticeCode.EquipUpdate, piece, piece.Uid);
        _news.Add(GameNoticeCode.WalletUpdate, _wallet?.Changed ?? []);
        _news.Add(GameNoticeCode.RewardNotice, _goods?.Shown ?? []);
        return _news.ToPushes();
    }

    private static string CollectionOf(Type state) => ReadAtLogin.Contains(state) ? UserCollection : HiddenCollection;

    private object Get(Type state) => objects.Get(CollectionOf(state), book.KeyOf(state), state, () => book.First(state, this));
}
