using Gloamfield.Shared.Schema;

namespace Gloamfield.Client.Util;

public static partial class Utils
{
    /// <summary>What screens are opened with, each under the name of its screen.</summary>
    public static partial class UIParameter
    {
        public class UIMessageBox
        {
            public Action? OnOkEvent;
            public Action? OnCancelEvent;

            /// <summary>The box was closed without either button.</summary>
            public Action? OnDismissed;

            public string title = "";
            public string content = "";

            /// <summary>"OK" unless given, as "Cancel" for the other button.</summary>
            public string? okLabel;

            public string? cancelLabel;

            /// <summary>The texts are keys.</summary>
            public bool language;

            public bool onlyOK;

            /// <summary>Only a button closes it: the game waits for the answer.</summary>
            public bool needsAnswer;

            /// <summary>The first button shows that a film comes instead of its text.</summary>
            public bool isAds;
        }

        public class UITips
        {
            public string content = "";

            /// <summary>The content is a key.</summary>
            public bool language;
        }

        public class UIAward
        {
            public List<DropInfo> itemlist = [];

            /// <summary>The picture of the open chest from which they came, if it is not just any.</summary>
            public string? chest;

            /// <summary>Medals fly as well.</summary>
            public bool IsMedal;

            /// <summary>Called when the player has collected.</summary>
            public Action? callBackEvent;
        }

        public class UIAwardAnimation
        {
            /// <summary>What the player has received; only currencies fly.</summary>
            public List<DRItem> itemlist = [];

            public bool IsMedal;
        }

        public class UIDoubleAward
        {
            /// <summary>The player takes what there is.</summary>
            public Action? CancelAction;

            /// <summary>He wants to see a film for more.</summary>
            public Action? OkAction;

            /// <summary>The achievement level.</summary>
            public required DRActivity table;
        }

        /// <summary>A row of the shop, an offer of the daily shop, or neither: then energy is sold.</summary>
        public class UICostCommon
        {
            public DRItem? itemtable;
            public DailyShopItem? daily;
            public DRShop? table;

            /// <summary>Buys the daily offer; called after gold was bought, too.</summary>
            public Action? UpdatePage;
        }

        public class UIMaterialDeficiency
        {
            /// <summary>What the player is short of.</summary>
            public required DRItem table;

            /// <summary>How many are missing.</summary>
            public int require;

            /// <summary>Called when he goes to get more.</summary>
            public Action? CallBack;
        }

        public class UICommonInfo
        {
            /// <summary>The icon that the explanation points at.</summary>
            public Transform? item;

            public TableDefine.InfoType type;
            public DRItem? itemtable;

            /// <summary>Explained when there is no item.</summary>
            public DRLeveBuff? bufftable;

            /// <summary>What lies in a box.</summary>
            public List<DropInfo> infolist = [];
        }
    }
}
