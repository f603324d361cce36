namespace Gloamfield.Client.Util;

public static partial class Utils
{
    public static partial class UIParameter
    {
        public class UIActivityReward
        {
            /// <summary>A row of the ActivityReward table.</summary>
            public int tableID;
        }
    }
}
