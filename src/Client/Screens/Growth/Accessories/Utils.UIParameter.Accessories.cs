namespace Gloamfield.Client.Util;

public static partial class Utils
{
    public static partial class UIParameter
    {
        public class UIAccessoryInfor
        {
            public required AccessoryModel model;

            /// <summary>It can be looked at only; otherwise it is worn, and can be taken off or replaced.</summary>
            public bool OnlyShow;
        }

        public class UIAcceReplace
        {
            /// <summary>Of the slot, from 0.</summary>
            public int Index;

            /// <summary>Another charm lies in the slot now.</summary>
            public Action? Refresh;
        }
    }
}
