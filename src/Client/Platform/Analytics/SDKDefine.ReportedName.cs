namespace Gloamfield.Client.Platform;

public static partial class SDKDefine
{
    /// <summary>What those who read the reports call an offer or an event.</summary>
    public static class ReportedName
    {
        public const string Card = "月卡";
        public const string SuperCard = "超级月卡";
        public const string Fund = "基金";
        public const string Baskets = "每日特惠";
        public const string Bank = "金猪";
        public const string FirstWeek = "七日";
        public const string Tasks = "日常";
        public const string SignIn = "每日签到";

        /// <param name="productName">A kind of product; anything else is a shop row's name, and stays.</param>
        public static string OfProduct(string productName) => productName switch
        {
            MonthCard => Card,
            DailyGift => Baskets,
            GoldPig => Bank,
            LimitGift => "限时礼包",
            CustomGift => "自选礼包",
            PetSkinGift => "宠物皮肤礼包",
            UnLockPet => "解锁宠物",
            _ => productName,
        };
    }
}
