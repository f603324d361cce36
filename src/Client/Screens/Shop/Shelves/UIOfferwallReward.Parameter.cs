/*
 * Carries the offerwall's earnings from GlobalComponent.OfferwallReward to the screen that shows
 * them.
 */
namespace Gloamfield.Client.Util;

public static partial class Utils
{
    public static partial class UIParameter
    {
        public class UIOfferwallReward
        {
            /// <summary>Item id to count.</summary>
            public Dictionary<int, int> reward = [];
        }
    }
}
