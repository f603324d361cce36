namespace Gloamfield.Shared.Schema.Records;

/// <summary>
/// What the client counts about watched videos and offers, most of it per day. The order of the fields is the order
/// of the stored members. Times are Unix seconds on the server's clock.
/// </summary>
public sealed class ServerStorageData
{
    public long LastClearTime; // the last daily reset
    public int levelDoubleRewardCount;
    public int levelPassDoubleIntervalCount;
    public int TrySWeaponIntervalCount;
    public int TrySWeaponCount;
    public int TryOtherWeaponIntervalCount;
    public int TryOtherWeaponCount;
    public int turntableADCount;
    public int turnTableAccAdCount; // over all days
    public int levelDiamondBoxCount;
    public int levelBoxTripleCount;
    public int AdEquipLimitTimes;
    public int SuppressingFireCount;
    public int FollowUsAwardTimes; // over all days
    public int TodayADCount;
    public List<long> WatchADTimestampList = [];
    public int TalentAdTotalTimes;
    public int TalentAdCdTimes;
    public long LastTalentAdTime;
    public int AchLevelAdTotalTimes;
    public int AchLevelAdCdTimes;
    public long LastAchLevelTime;
    public int ChapterBoxAdTotalTimes;
    public int ChapterBoxAdCdTimes;
    public long LastChapterBoxAdTime;
    public long DailyShopDiamondAd;
    public long DailyShopPetAd;
    public long FreeGoldAd;
    public long LimitGiftAd;
    public bool vpnUser;
    public string? gaid;

    /// <summary>Sets the day's counters back.</summary>
    public void BeginDay(long now)
    {
        LastClearTime = now;
        levelDoubleRewardCount = levelPassDoubleIntervalCount = 0;
        TrySWeaponIntervalCount = TrySWeaponCount = TryOtherWeaponCount = TryOtherWeaponIntervalCount = 0;
        turntableADCount = levelDiamondBoxCount = levelBoxTripleCount = AdEquipLimitTimes = SuppressingFireCount = TodayADCount = 0;
        TalentAdTotalTimes = AchLevelAdCdTimes = AchLevelAdTotalTimes = ChapterBoxAdCdTimes = ChapterBoxAdTotalTimes = 0;
        LastTalentAdTime = 0;
    }
}
