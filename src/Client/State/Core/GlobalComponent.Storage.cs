using System.Text.Json;
using Gloamfield.Shared.Schema;
using Gloamfield.Shared.Schema.Protocol;
using Gloamfield.Shared.Schema.Records;
using Google.Protobuf;

namespace Gloamfield.Client.State;

// The objects that the server keeps for the player: its own messages, and four records that only the client understands.
public sealed partial class GlobalComponent
{
    private const string UserCollection = "user";
    private const string ServerStorageDataKey = nameof(ServerStorageDataKey);
    private const string FunctionKey = "ClientFunction";
    private const string GuideKey = "ClientGuide";
    private const string MaiDianKey = "MaiDianFunction";
    private const int PageSize = 100;

    /// <summary>What the client counts about films and offers, most of it by the day.</summary>
    public ServerStorageData storageData { get; private set; } = new();

    public void SaveServerSotrageData() => WriteRecord(ServerStorageDataKey, storageData);

    /// <summary>Whether the day's counters are those of another day.</summary>
    public bool CheckStorageDataClear() => storageData.LastClearTime == 0 || Utils.TimeHelp.AnotherDay(storageData.LastClearTime);

    public void ClearAnotherDayStorageData(bool force)
    {
        if (!force && !CheckStorageDataClear())
            return;
        storageData.BeginDay(Utils.TimeHelp.CurTime);
        SaveServerSotrageData();
    }

    /// <param name="withRecords">Only a login reads the client's own records: later those in memory are the newer ones.</param>
    private async Task<bool> GetAllData(bool withRecords)
    {
        var isWhole = await ReadCollection(UserCollection, (key, value) =>
        {
            if (!TakeMessage(key, value) && withRecords && !TakeRecord(key, value))
                Utils.Debugger.Log("GetAllData:" + key);
        });
        if (isWhole && IsInitGame)
            AnnounceAll();
        return isWhole;
    }

    /// <summary>What the server has changed unheard is shown now.</summary>
    private void AnnounceAll()
    {
        _ChallengeInfoUpdate?.Invoke(_ChallengeInfo);
        RedDotManage.Instance.UpdateAll();
        RefreshMainScreen();
    }

    private bool TakeMessage(string key, string json) => key switch
    {
        nameof(GiftBags) => Take<GiftBags>(json, bags => GiftBagsInfo = bags),
        nameof(LevelInfo) => Take<LevelInfo>(json, levels => _LevelInfo = levels),
        nameof(ShopInfo) => Take<ShopInfo>(json, shop => ShopInfo = shop),
        nameof(RspPetAction) => Take<RspPetAction>(json, pets => PetInfo = pets),
        nameof(MonthCards) => Take<MonthCards>(json, cards => MonthCardsInfo = cards),
        nameof(UserEnergeInfo) => Take<UserEnergeInfo>(json, energy => _EnergeInfo = energy),
        nameof(SuperGachaActivityList) => Take<SuperGachaActivityList>(json, festivals => SuperGachaInfo = festivals),
        nameof(UserInfo) => Take<UserInfo>(json, user => UserInfo = user),
        nameof(LimitGifts) => Take<LimitGifts>(json, gifts => LimitGiftInfo = gifts),
        nameof(ChallengeInfo) => Take<ChallengeInfo>(json, challenges => _ChallengeInfo = challenges),
        nameof(NoviceSign) => Take<NoviceSign>(json, gifts => NewbieInfo = gifts),
        nameof(UserFrunds) => Take<UserFrunds>(json, funds => UserFrundsInfo = funds),
        nameof(BattlePassList) => Take<BattlePassList>(json, passes => BattlePassInfo = passes),
        nameof(LevelRevive) => Take<LevelRevive>(json, run => _LevelRevive = run),
        nameof(UserBank) => Take<UserBank>(json, bank => UserBankInfo = bank),
        nameof(EvolveData) => Take<EvolveData>(json, talents => _EvolveInfo = talents),
        nameof(SignInAward) => Take<SignInAward>(json, signIn => _SignInAward = signIn),
        _ => false,
    };

    private bool TakeRecord(string key, string json)
    {
        switch (key)
        {
            case ServerStorageDataKey:
                storageData = RecordJson.Read<ServerStorageData>(json);
                return true;
            case FunctionKey:
                functionData = RecordJson.Read<FunctionDataObject>(json);
                return true;
            case GuideKey:
                guideData = RecordJson.Read<GuideDataObject>(json);
                return true;
            case MaiDianKey:
                MaiDianStorageData = RecordJson.Read<MaiDianStorage>(json);
                return true;
            default:
                return false;
        }
    }

    private static bool Take<T>(string json, Action<T> keep) where T : IMessage<T>, new()
    {
        keep(JsonParser.Default.Parse<T>(json));
        return true;
    }

    /// <summary>Hands over key and value of every object, page by page. One that can't be read is logged and the rest goes on.</summary>
    /// <returns>False when the server did not answer; the player has been told.</returns>
    private async Task<bool> ReadCollection(string collection, Action<string, string> take)
    {
        string? cursor = null;
        do
        {
            var page = await Reach(
                collection, (client, session) => client.ListObjectsAsync(session, collection, User!.Id, PageSize, cursor));
            if (page == null)
                return false;
            foreach (var (_, key, value) in page.Objects)
            {
                try
                {
                    take(key, value);
                }
                catch (Exception fault) when (fault is IOException or JsonException)
                {
                    Utils.Debugger.LogError($"The stored object {collection}/{key} can't be read", fault);
                }
            }

            cursor = page.Cursor;
        }
        while (cursor != null);
        return true;
    }

    /// <summary>What the client counted while nobody heard it is still to be kept.</summary>
    private void SaveRecords()
    {
        SaveServerSotrageData();
        SaveFuncIds();
        SaveGuideIds();
        SaveMaidian();
    }

    /// <summary>Nobody waits for it. Writes reach the server in the order in which they were made.</summary>
    private void WriteRecord<T>(string key, T record) where T : class
    {
        if (IsOffline)
            return;
        List<StorageObject> objects = [new(UserCollection, key, RecordJson.Write(record))];
        Stage.Begin(() => Tell(ServerProtocol.StorageWrite, objects, locks: false));
    }
}
