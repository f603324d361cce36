/*
 * Carries the table row of the hero that UINewHero welcomes.
 */
namespace Gloamfield.Client.Util;

public static partial class Utils
{
    public static partial class UIParameter
    {
        public class UINewHero
        {
            public required DRRole table;
        }
    }
}
