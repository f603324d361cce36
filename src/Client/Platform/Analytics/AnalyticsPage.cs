/*
 * Lists the pages as fixed pairs of an ID and a Chinese or English name, which callers hand to
 * ChannelLogic.SendAnalyticsPageEvent. The part of the ID before the dash is the group and the
 * part after it the place in the group. IDs are distinct here and have to stay so, since reports
 * tell pages apart by them. The field names are for the code only; the two texts are what is
 * reported.
 */
namespace Gloamfield.Client.Platform;

/// <summary>A page as reports know it.</summary>
public sealed record AnalyticsPageAtt(string ID, string Name);

/// <summary>The pages whose opening is reported, with <see cref="ChannelLogic.SendAnalyticsPageEvent"/>.</summary>
public static class AnalyticsPage
{
    /// <summary>
    /// Group 0 covers what comes before the main page: title, choice of login and story.
    /// </summary>
    public static readonly AnalyticsPageAtt Title = new("0-1", "登录页面");
    public static readonly AnalyticsPageAtt LoginChoice = new("0-2", "选择登录页面");
    /// <summary>
    /// The name says "page playing the opening animation".
    /// </summary>
    public static readonly AnalyticsPageAtt Story = new("0-3", "开始动画播放页面");
    /// <summary>
    /// Group 1 starts here: the main battle page and what opens from it.
    /// </summary>
    public static readonly AnalyticsPageAtt Main = new("1-0", "战斗主页面");
    public static readonly AnalyticsPageAtt Battle = new("1-1", "游戏内");
    /// <summary>
    /// The field speaks of weapons, but the reported name says "skill choice page".
    /// </summary>
    public static readonly AnalyticsPageAtt WeaponChoice = new("1-2", "技能选择页面");
    /// <summary>
    /// Reported as "battlefield supplies", not as a turntable.
    /// </summary>
    public static readonly AnalyticsPageAtt Turntable = new("1-3", "战地补给");
    public static readonly AnalyticsPageAtt Chapters = new("1-4", "关卡选择页面");
    public static readonly AnalyticsPageAtt Revive = new("1-5", "复活页面");
    public static readonly AnalyticsPageAtt ChapterBoxes = new("1-6", "章节宝箱页面");
    public static readonly AnalyticsPageAtt Patrol = new("1-7", "巡逻页面");
    public static readonly AnalyticsPageAtt DailyActivities = new("1-8", "每日活动页面");
    public static readonly AnalyticsPageAtt DailyChallenge = new("1-9", "每日挑战页面");
    /// <summary>
    /// IDs are texts, not numbers: "1-10" follows "1-9" here, but sorts before "1-2" as text.
    /// </summary>
    public static readonly AnalyticsPageAtt EnergyPurchase = new("1-10", "体力购买页面");
    public static readonly AnalyticsPageAtt Mail = new("1-11", "邮箱页面");
    public static readonly AnalyticsPageAtt Settings = new("1-12", "设置页面");
    /// <summary>
    /// The numbering goes from "1-12" to "1-14"; no page here has "1-13".
    /// </summary>
    public static readonly AnalyticsPageAtt DailyTasks = new("1-14", "日常页面");
    public static readonly AnalyticsPageAtt WeeklyTasks = new("1-15", "周常页面");
    public static readonly AnalyticsPageAtt Achievements = new("1-16", "成就页面");
    public static readonly AnalyticsPageAtt SignIn = new("1-17", "每日签到页面");
    public static readonly AnalyticsPageAtt MonthCard = new("1-18", "月卡页面");
    public static readonly AnalyticsPageAtt Fund = new("1-19", "基金页面");
    public static readonly AnalyticsPageAtt GiftBags = new("1-20", "礼包页面");
    /// <summary>
    /// The name says "golden pig page".
    /// </summary>
    public static readonly AnalyticsPageAtt Bank = new("1-21", "金猪页面");
    public static readonly AnalyticsPageAtt NewbieSignIn = new("1-22", "新手签到页面");
    public static readonly AnalyticsPageAtt SevenDays = new("1-23", "开服七日挑战页面");
    public static readonly AnalyticsPageAtt FirstRecharge = new("1-24", "首充页面");
    public static readonly AnalyticsPageAtt LimitedGifts = new("1-25", "限时礼包页面");
    /// <summary>
    /// The name says "prompt to buy the super month card", so it is an offer and not the month card
    /// page "1-18".
    /// </summary>
    public static readonly AnalyticsPageAtt MonthCardOffer = new("1-26", "提示买超级月卡");
    public static readonly AnalyticsPageAtt DailyChallengePurchase = new("1-27", "购买每日挑战次数");
    /// <summary>
    /// The name reads "Hero's Trial sign-in"; the next two pages and "1-34" belong to the same
    /// activity.
    /// </summary>
    public static readonly AnalyticsPageAtt ActivitySignIn = new("1-28", "英雄的试炼签到");
    public static readonly AnalyticsPageAtt ActivityTasks = new("1-29", "英雄的试炼任务");
    public static readonly AnalyticsPageAtt ActivityRecharge = new("1-30", "英雄的试炼充值");
    public static readonly AnalyticsPageAtt FollowUs = new("1-31", "Follow Us页面");
    public static readonly AnalyticsPageAtt FirstRechargeAdvanced = new("1-32", "首充进阶礼包页面");
    public static readonly AnalyticsPageAtt ThreeDayRecharge = new("1-33", "3日累计充值");
    /// <summary>
    /// The name speaks of diamonds spent in total during the Hero's Trial.
    /// </summary>
    public static readonly AnalyticsPageAtt ActivityDiamonds = new("1-34", "英雄试炼_钻石累计消费");
    /// <summary>
    /// Groups 2 and 3 have a single page each.
    /// </summary>
    public static readonly AnalyticsPageAtt Challenges = new("2-0", "挑战页面");
    public static readonly AnalyticsPageAtt Talents = new("3-0", "天赋页面");
    /// <summary>
    /// Group 4 holds gear and charms, with their merging pages.
    /// </summary>
    public static readonly AnalyticsPageAtt Equipment = new("4-0", "装备页面");
    public static readonly AnalyticsPageAtt EquipmentDetails = new("4-1", "装备详细页面");
    public static readonly AnalyticsPageAtt Synthesis = new("4-2", "合成页面");
    /// <summary>
    /// Reported as "holy relics", the same term as in the holyRelic event.
    /// </summary>
    public static readonly AnalyticsPageAtt Accessories = new("4-3", "圣遗物页面");
    public static readonly AnalyticsPageAtt AccessorySynthesis = new("4-4", "圣遗物合成页面");
    public static readonly AnalyticsPageAtt Shop = new("5-0", "商店页面");
    /// <summary>
    /// Group 6 holds the pets.
    /// </summary>
    public static readonly AnalyticsPageAtt Pets = new("6-0", "宠物界面");
    public static readonly AnalyticsPageAtt PetTraining = new("6-1", "宠物养成界面");
    public static readonly AnalyticsPageAtt PetSkinGifts = new("6-2", "宠物幻化礼包");
    /// <summary>
    /// Group 7 mixes battle results with later pages such as passes, heroes and the offerwall.
    /// </summary>
    public static readonly AnalyticsPageAtt Victory = new("7-0", "成功结算界面");
    public static readonly AnalyticsPageAtt Defeat = new("7-1", "失败结算界面");
    /// <summary>
    /// The name says "ad privileges".
    /// </summary>
    public static readonly AnalyticsPageAtt FilmTrack = new("7-2", "广告特权界面");
    /// <summary>
    /// The name says "chapter pass".
    /// </summary>
    public static readonly AnalyticsPageAtt LevelPass = new("7-3", "章节通行证");
    public static readonly AnalyticsPageAtt Heroes = new("7-4", "角色界面");
    public static readonly AnalyticsPageAtt Offerwall = new("7-5", "Offerwall");
}
