namespace Gloamfield.Client.Util;

public static partial class Utils
{
    public static partial class UIParameter
    {
        public class UINewFuncUnlock
        {
            public required DRFunctionCfg function;

            /// <summary>Called when the announcement is over.</summary>
            public Action? callBack;
        }

        public class UIPlayerLevelUp
        {
            /// <summary>Announces what has opened when it closes; the main screen does that itself.</summary>
            public bool checkOpenFunc;
        }
    }
}
