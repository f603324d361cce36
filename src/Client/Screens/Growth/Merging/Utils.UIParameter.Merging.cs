namespace Gloamfield.Client.Util;

public static partial class Utils
{
    public static partial class UIParameter
    {
        public class UISynthesisInfor
        {
            /// <summary>The main piece and its materials, as they were.</summary>
            public required SynModel[] Merged;
        }

        /// <summary>The ids of what merging all has made: of gear, or of charms.</summary>
        public class UIAutoSyn
        {
            public List<int> EquipList = [];
            public List<int> AccessorieList = [];
        }
    }
}
