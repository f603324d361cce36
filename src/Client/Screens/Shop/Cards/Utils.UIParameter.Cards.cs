namespace Gloamfield.Client.Util;

public static partial class Utils
{
    public static partial class UIParameter
    {
        public class UIMonthCardTips
        {
            /// <summary>Called when the player goes on, with or without the card; not when he only closes the offer.</summary>
            public Action? _callBack;

            /// <summary>He has asked for the offer himself, so no film waits behind it.</summary>
            public bool IsMonthCard;
        }

        public class UIBank
        {
            /// <summary>Shows only how the last battle has filled it.</summary>
            public bool IsAni;
        }
    }
}
