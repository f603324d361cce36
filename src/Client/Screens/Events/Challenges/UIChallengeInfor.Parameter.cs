/*
 * Hands UIChallengeInfor its level, which the opener must set.
 */
namespace Gloamfield.Client.Util;

public static partial class Utils
{
    public static partial class UIParameter
    {
        public class UIChallengeInfor
        {
            public DRLevel CurTable = null!;
        }
    }
}
