namespace Gloamfield.Client.Util;

public static partial class Utils
{
    public static partial class UIParameter
    {
        public class UICheckContent
        {
            /// <summary>The ids in each group.</summary>
            public required Dictionary<int, List<int>> equiplist;

            /// <summary>The share of each group, of 1.</summary>
            public required List<float> probility;

            /// <summary>The key of the name of what holds them.</summary>
            public required string name;

            public required string picture;

            /// <summary>Translated.</summary>
            public string note = "";
        }
    }
}
