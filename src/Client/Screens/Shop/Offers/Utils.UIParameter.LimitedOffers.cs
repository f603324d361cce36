using Gloamfield.Shared.Schema;

namespace Gloamfield.Client.Util;

public static partial class Utils
{
    public static partial class UIParameter
    {
        public class UILimitedGiftBag
        {
            /// <summary>Shown one after another.</summary>
            public List<LimitGift> giftlist = [];

            /// <summary>Called when one is bought or runs out.</summary>
            public Action? UpdataPage;
        }

        public class UILimitedPacksList
        {
            /// <summary>The entry that it points at.</summary>
            public Transform root = null!;

            /// <summary>Called when one of its offers is bought or runs out.</summary>
            public Action? UpdatePage;
        }

        public class UIOptionalPacks
        {
            /// <summary>Three of each group.</summary>
            public List<LimitGift> giftlist = [];

            /// <summary>Called when the screen ends, in whatever way.</summary>
            public Action? _callBack;
        }

        public class UIPetGiftBags
        {
            public List<LimitGift> giftlist = [];

            /// <summary>Called when one is bought or runs out.</summary>
            public Action? UpdatePage;
        }

        public class UIRefillSkip
        {
            /// <summary>Goes to a page of the main screen, and a section there.</summary>
            public Action<int, int>? Skip;
        }

        public class UIFirstPurchase : UIRefillSkip;
    }
}
