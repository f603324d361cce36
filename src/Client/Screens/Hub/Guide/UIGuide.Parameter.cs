/*
 * Hands UIGuide the tutorial step, whose target it follows every frame, and a callback run after
 * each refresh.
 */
using Gloamfield.Client.Screens.Hub;

namespace Gloamfield.Client.Util;

public static partial class Utils
{
    public static partial class UIParameter
    {
        public class UIGuide
        {
            public required GuideInfo step;

            /// <summary>Called when it is shown.</summary>
            public Action? OpenCompleteEvent;
        }
    }
}
