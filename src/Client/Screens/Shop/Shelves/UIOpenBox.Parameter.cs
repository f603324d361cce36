namespace Gloamfield.Client.Util;

public static partial class Utils
{
    public static partial class UIParameter
    {
        public class UIOpenBox
        {
            /// <summary>The chest.</summary>
            public required DRShop table;

            /// <summary>The ids of what was drawn.</summary>
            public List<int> rewards = [];

            /// <summary>The item with which they were paid; 0 for a film.</summary>
            public int PaidWith;

            /// <summary>One draw or ten.</summary>
            public int Multip = 1;

            /// <summary>Called when the player leaves.</summary>
            public Action? _CallBack;

            /// <summary>Draws so many times more, and opens this screen with what comes of it.</summary>
            public Action<int>? PuchaseShop;
        }
    }
}
