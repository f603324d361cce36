namespace Gloamfield.Client.State;

// How many films a player may watch, and how fast.
public sealed partial class GlobalComponent
{
    private const int KeptFilmTimes = 10;

    /// <summary>Seconds between two films for the same gift of the shop.</summary>
    public int assetCd => Const.GetTableConst(ConstType.AssetAdCd) * 60;

    /// <summary>The player has seen all films of the day.</summary>
    public bool IsFilmDayOver => storageData.TodayADCount >= Pace.PerDay;

    private static FilmPace Pace => StandaloneGame.highValueADUser
        ? new FilmPace(FilmTrack.FilmsPerDay, 10, 600, 60)
        : new FilmPace(41, 5, 300, 90);

    // All films together

    /// <summary>A player whose films earn well may watch more of them.</summary>
    public void CheckADUserValue()
    {
        var films = (int)MaiDianStorageData.AccAD;
        var enough = StandaloneGame.highValueCountry ? 0.01f : 0.001f;
        var price = films > 0 ? MaiDianStorageData.AccAdRevenue / films : 0;
        StandaloneGame.highValueADUser = price >= enough;
        Utils.Debugger.LogFormat("price : {0}, highValueADUser: {1}", price, StandaloneGame.highValueADUser);
    }

    /// <summary>After a run of films in a short time, the next has to wait. A time in the future holds nobody up.</summary>
    public bool CanWatchAD()
    {
        var (times, pace) = (storageData.WatchADTimestampList, Pace);
        return times.Count < pace.Run || !IsWithin(times[^pace.Run], pace.RunSeconds) || !IsWithin(times[^1], pace.PauseSeconds);

        static bool IsWithin(long time, int seconds) => time > 0 && Utils.TimeHelp.CurTime - time is > 0 and var age && age < seconds;
    }

    /// <summary>A film was watched to its end.</summary>
    public void AddViewADCount()
    {
        saveData.AdCount++;
        WatchADComplete();
        ChannelLogic.GoogleEvent(SDKDefine.GoogleRecordPoint.acc_rewardvideo, ("default", $"{saveData.AdCount}"));
        Milestone_NewUserAdCount();
        Save();
    }

    // Features whose films come in rounds. The callback hears whether one may be watched, and if not, until when; 0 means tomorrow.

    public bool HasAddTalentAd(Action<bool, long>? _callBack = null) => FilmRounds(FilmFeature.Talent).Check(_callBack);

    public bool HasAddAchLevelAd(Action<bool, long>? _callBack = null) => FilmRounds(FilmFeature.AchievementLevel).Check(_callBack);

    public bool HasAddChapterBoxAd(Action<bool, long>? _callBack = null) => FilmRounds(FilmFeature.ChapterBox).Check(_callBack);

    public void AddTalentAdTimes() => BookFilm(FilmFeature.Talent);

    public void AddAchLevelAdTimes() => BookFilm(FilmFeature.AchievementLevel);

    public void AddAchChapterBoxAdTimes() => BookFilm(FilmFeature.ChapterBox);

    public FilmRounds FilmRounds(FilmFeature feature) => new(storageData, feature, skipsPauses: HasPurchaseHighMonthCard());

    // Gifts of the shop

    /// <summary>Whether a film can be watched now for what a slot of the daily shop gives away.</summary>
    public bool CanWatchForDeal(DRDailyShop slot) => HasPurchaseHighMonthCard() || slot.Position switch
    {
        Shelves.DiamondSlot => HasDailyShopDiamondAd(),
        Shelves.PetSlot => HasDailyShopPetAd(),
        _ => true,
    };

    /// <summary>Likewise for a pack of gold.</summary>
    public bool CanWatchForGold() => HasPurchaseHighMonthCard() || HasFreeGoldAd();

    public bool HasDailyShopDiamondAd() => IsGiftFilmDue(storageData.DailyShopDiamondAd);

    public bool HasDailyShopPetAd() => IsGiftFilmDue(storageData.DailyShopPetAd);

    public bool HasFreeGoldAd() => IsGiftFilmDue(storageData.FreeGoldAd);

    public bool HasLimitGiftAd() => IsGiftFilmDue(storageData.LimitGiftAd);

    public void UpdateDailyShopDiamondAd() => BookGiftFilm(ref storageData.DailyShopDiamondAd);

    public void UpdateDailyShopPetAd() => BookGiftFilm(ref storageData.DailyShopPetAd);

    public void UpdateFreeGoldAd() => BookGiftFilm(ref storageData.FreeGoldAd);

    public void UpdateLimitGiftAd() => BookGiftFilm(ref storageData.LimitGiftAd);

    private void WatchADComplete()
    {
        var times = storageData.WatchADTimestampList;
        storageData.TodayADCount++;
        times.Add(Utils.TimeHelp.CurTime);
        times.RemoveRange(0, Math.Max(0, times.Count - KeptFilmTimes));
        SaveServerSotrageData();
    }

    private void BookFilm(FilmFeature feature)
    {
        if (FilmRounds(feature).Book())
            SaveServerSotrageData();
    }

    /// <summary>The pause after the last one is over, or that time is far ahead: the clock was wrong then.</summary>
    private bool IsGiftFilmDue(long last) => last == 0 || Math.Abs(Utils.TimeHelp.CurTime - last) >= assetCd;

    private void BookGiftFilm(ref long last)
    {
        if (!IsGiftFilmDue(last))
            return;
        last = Utils.TimeHelp.CurTime;
        SaveServerSotrageData();
    }

    /// <param name="Run">So many films within <paramref name="RunSeconds"/> call for a pause.</param>
    private readonly record struct FilmPace(int PerDay, int Run, int RunSeconds, int PauseSeconds);
}
