/*
 * Sends milestone events to the secondary channel, based on totals and flags in one stored record,
 * MaiDianStorage. First-day milestones pass through OnFirstDay, or through OnceOnFirstDay when a
 * flag must prevent a repeat. Revenue is added to running totals, and ReportSteps sends each
 * threshold once by marking its bit, on any day. Methods that change the record save it through
 * SaveMaidian, which does nothing until the game is initialised.
 */
using static Gloamfield.Client.Platform.SDKDefine.GoogleRecordPoint;

namespace Gloamfield.Client.State;

// What is reported once in the life of an account: the steps of its first day, and how much it has brought in.
public sealed partial class GlobalComponent
{
    /// <summary>
    /// The bits are kept in the stored record, so a step's bit must not change or be given to
    /// another step. 8 is not used here.
    /// </summary>
    private static readonly (double Dollars, int Bit, string Name)[] FilmRevenueSteps =
    [
        (0.01f, 1, acc_ADrevenue001), (0.02f, 2, acc_ADrevenue002), (0.03f, 4, acc_ADrevenue003), (0.07f, 16, acc_ADrevenue007),
        (0.15f, 32, acc_ADrevenue015), (0.2f, 64, acc_ADrevenue02), (0.3f, 128, acc_ADrevenue03), (0.5, 256, acc_ADrevenue05),
        (0.7f, 512, acc_ADrevenue07), (1, 1024, acc_ADrevenue1),
    ];

    /// <summary>
    /// Has its own mask, so its bits may repeat those of the film steps.
    /// </summary>
    private static readonly (double Dollars, int Bit, string Name)[] PurchaseSteps =
        [(0.99, 1, acc_purchases_0_99), (9.99, 2, acc_purchases_9_99), (19.99, 4, acc_purchases_19_99), (29.99, 8, acc_purchases_29_99)];

    /// <summary>
    /// Starts as an empty record, so it can be read before the stored one is there.
    /// </summary>
    public MaiDianStorage MaiDianStorageData { get; private set; } = new();

    /// <summary>0 before a login.</summary>
    public long AccountCreateTime { get; private set; }

    /// <summary>The account is at most a day old.</summary>
    public bool InOneDay => AccountCreateTime != 0 && Utils.TimeHelp.CurTime - AccountCreateTime <= Utils.TimeHelp.Day;

    /// <summary>Not before the stored record has been read: an empty one would take its place.</summary>
    public void SaveMaidian()
    {
        // Until then changes stay in memory only.
        if (IsInitGame)
            WriteRecord(MaiDianKey, MaiDianStorageData);
    }

    // The first day

    public void Milestone_NewUserAdCount()
    {
        // Counts and saves films after the first day as well, though the events below no longer go
        // out then.
        MaiDianStorageData.AccAD++;
        SaveMaidian();
        // Equality makes each event fit a single count, so no flag is needed. If the second film
        // comes after the first day, this event is not made up for later.
        OnFirstDay(MaiDianStorageData.AccAD == 2, acc_newuser24_adcount2);
        OnFirstDay(MaiDianStorageData.AccAD == 3, acc_newuser24_adcount3);
        OnFirstDay(MaiDianStorageData.AccAD == 5, acc_newuser24_adcount5);
    }

    /// <summary>
    /// No flag is kept, so the caller has to call it only when the level is reached.
    /// </summary>
    public void Milestone_NewUserLevel(int playerLevel) => OnFirstDay(playerLevel == 6, newuser24_level6);

    /// <summary>
    /// Without a flag as well: it depends on being called for the pass itself.
    /// </summary>
    public void Milestone_NewUserPassLevel(int levelId) => OnFirstDay(levelId == 2, newuserToday_level2_success);

    /// <summary>
    /// Time is in seconds: 480 are the eight minutes of the event's name.
    /// </summary>
    public void Milestone_NewUserLivingTime(int fightTime) =>
        OnceOnFirstDay(fightTime >= 480, ref MaiDianStorageData.Send_newuser24_level1_livingTime8min, newuser24_level1_livingTime8min);

    /// <summary>
    /// A null piece fails the pattern, and the worn gear is searched only when the quality is above
    /// 3. The piece has to be worn already.
    /// </summary>
    public void Milestone_NewUserEquipment(EquipModel? piece) => OnceOnFirstDay(
        piece is { Table.Quality: > 3 } && GetWearAllEquipData().Contains(piece),
        ref MaiDianStorageData.Send_newuser24_equipPurple_first, newuser24_equipPurple_first);

    /// <summary>
    /// Only the challenge with id 1001 counts; others leave the flag alone.
    /// </summary>
    public void Milestone_NewUserPassChallenge(int challengeId) =>
        OnceOnFirstDay(challengeId == 1001, ref MaiDianStorageData.Send_newuserToday_challenge1_success, newuserToday_challenge1_success);

    /// <summary>
    /// Has no condition of its own: the call itself is the milestone.
    /// </summary>
    public void Milestone_NewUserSpecialTalent() =>
        OnceOnFirstDay(true, ref MaiDianStorageData.Send_newuserToday_SpecialTalent_unlock1, newuserToday_SpecialTalent_unlock1);

    public void Milestone_NewUserFirstBuyBox() =>
        OnceOnFirstDay(true, ref MaiDianStorageData.Send_newuser24_SlevelBox_firstBuy, newuser24_SlevelBox_firstBuy);

    // Revenue

    /// <param name="amount">Dollars of one purchase.</param>
    public void Milestone_NewUserInappurchases(float amount)
    {
        var stored = MaiDianStorageData;
        var total = Math.Round((double)stored.AccPurchases + amount, 2); // in whole cents, or 9.99 would lie just below its step
        // Stored as a float, so the next purchase rounds again after adding.
        stored.AccPurchases = (float)total;
        // Not bound to the first day. A first purchase of 9.99 sends two steps and leaves the mask
        // at 3.
        ReportSteps(PurchaseSteps, total, ref stored.AccPurchasesStep);
        // Any first purchase counts here, whatever its amount; the next line asks for a total of
        // 0.99.
        OnceOnFirstDay(true, ref stored.newuser24_Inapppurchases_success, newuser24_Inapppurchases_success);
        OnceOnFirstDay(total >= 0.99, ref stored.Send_newuser24_Inapppurchases_0_99, newuser24_Inapppurchases_0_99);
        // Needed even if the calls above have saved, since they do so only when they send
        // something, and the total has changed anyway.
        SaveMaidian();
    }

    /// <param name="revenue">Dollars of one film.</param>
    public void Milestone_AccAdRevenue(double revenue)
    {
        // Nothing would change, so the record is not written.
        if (revenue == 0)
            return;
        var stored = MaiDianStorageData;
        stored.AccAdRevenue += revenue;
        // Each step size has its own remainder, because the same revenue is counted in both. 0.01f
        // becomes a double just below 0.01, so a film of 0.01 makes a full step.
        CheckADRevenueEveryOnce(ref stored.AccAdRevenueNew001Value, revenue, 0.01f, acc_ADrevenueNew001);
        CheckADRevenueEveryOnce(ref stored.AccAdRevenueNew005Value, revenue, 0.05f, acc_ADrevenueNew005);
        ReportSteps(FilmRevenueSteps, stored.AccAdRevenue, ref stored.AccAdRevenueStep);
        SaveMaidian();
    }

    /// <summary>One event for every whole step that has come together.</summary>
    private static void CheckADRevenueEveryOnce(ref double unreported, double revenue, double step, string name)
    {
        // The rest stays for the next film: 0.004 left over plus 0.02 sends two events of step
        // 0.01 and keeps about 0.004. The step must be above 0, or the loop would not end.
        for (unreported += revenue; unreported >= step; unreported -= step)
            ChannelLogic.SecondaryMaidian(name);
    }

    /// <summary>
    /// Changes the mask but does not save it; the caller does that.
    /// </summary>
    private static void ReportSteps((double Dollars, int Bit, string Name)[] steps, double total, ref int reported)
    {
        foreach (var (dollars, bit, name) in steps)
        {
            // Goes on instead of stopping, so one large amount can send several steps. A film
            // total of 0.08 from nothing sends four and leaves 1 + 2 + 4 + 16 = 23; at 0.16 only
            // the next one follows, giving 55.
            if (total < dollars || (reported & bit) != 0)
                continue;
            reported |= bit;
            ChannelLogic.SecondaryMaidian(name);
        }
    }

    /// <summary>
    /// Keeps no memory of what was sent; the condition has to be true just once.
    /// </summary>
    private void OnFirstDay(bool isReached, string name)
    {
        if (isReached && InOneDay)
            ChannelLogic.SecondaryMaidian(name);
    }

    /// <summary>
    /// The flag is passed by reference so that it is set in the stored record itself, which is why
    /// the record has fields and not properties.
    /// </summary>
    private void OnceOnFirstDay(bool isReached, ref bool wasSent, string name)
    {
        // After the first day the flag stays false, as nothing was sent.
        if (!isReached || wasSent || !InOneDay)
            return;
        // Set and saved before sending, so that a failure while sending cannot lead to a second
        // report.
        wasSent = true;
        SaveMaidian();
        ChannelLogic.SecondaryMaidian(name);
    }

    /// <summary>The totals, and what has been reported. The fields' names and order are those of the stored record.</summary>
    public sealed class MaiDianStorage
    {
        /// <summary>
        /// Holds whole numbers, so the comparisons with 2, 3 and 5 are exact.
        /// </summary>
        public float AccAD; // films
        public double AccAdRevenue;
        /// <summary>
        /// Stays below one step between calls.
        /// </summary>
        public double AccAdRevenueNew001Value; // not yet reported in steps of 0.01
        public double AccAdRevenueNew005Value;
        public float AccPurchases;
        public bool Send_newuser24_level1_livingTime8min;
        public bool Send_newuser24_equipPurple_first;
        public bool Send_newuserToday_challenge1_success;
        public bool Send_newuserToday_SpecialTalent_unlock1;
        public bool Send_newuser24_SlevelBox_firstBuy;
        public bool Send_newuser24_Inapppurchases_0_99;
        public bool newuser24_Inapppurchases_success;
        /// <summary>
        /// Combines the bits of PurchaseSteps: 5 would mean that 0.99 and 19.99 were sent.
        /// </summary>
        public int AccPurchasesStep; // a bit for each step
        /// <summary>
        /// The same for FilmRevenueSteps.
        /// </summary>
        public int AccAdRevenueStep;
        public bool sendNewUser;
        public bool hasPay;
    }
}
