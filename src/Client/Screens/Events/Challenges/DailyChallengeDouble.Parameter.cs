namespace Gloamfield.Client.Util;

public static partial class Utils
{
    public static partial class UIParameter
    {
        public class DailyChallengeDouble
        {
            /// <summary>What is in the chest, id to count.</summary>
            public Dictionary<int, int> dic = [];

            /// <summary>Claims it: with 1 after a film, else with 0.</summary>
            public Action<int>? btnCallBack;
        }
    }
}
