/*
 * Maps a quality number to a colour for roles, items and their outlines, and looks up currency
 * codes for shop rows. Each palette lists five colours in order of quality, and Pick chooses among
 * them.
 */
using Gloamfield.Engine;

namespace Gloamfield.Reserve.Helpers;

/// <summary>Colours by quality, from white to gold. Any other quality counts as white.</summary>
public static class QualityColors
{
    extension(Utils.Game)
    {
        public static string GetQualityHexColor(int quality) => Pick(quality, "#C9C5BE", "#3EC626", "#3799ED", "#ED46EF", "#FF9000");

        public static string GetRoleColor(int quality) => Pick(quality, "#EADCCA", "#9BDC54", "#4C90D5", "#BD5AF6", "#FFAC11");

        public static string GetItmesColor(int quality) => Pick(quality, "#E1EAF1", "#9BDC54", "#62DCFF", "#FF90EE", "#FFEF83");

        public static string GetItmesOutColor(int quality) => Pick(quality, "#1E1F21", "#10360C", "#003663", "#42095F", "#6D1212");

        public static Color GetQualityColor(int quality) => Color.Parse(Utils.Game.GetQualityHexColor(quality));

        // Without a row the code is empty, so callers need no check of their own.
        public static string GetCurrencyCode(DRShop? row) => row == null ? "" : ClientEntry.Global.googleCurrencyCode(row.GoogleId);

        public static string GetCurrencyCode(DRMonth row) => ClientEntry.Global.googleCurrencyCode(row.GoolePayID);
    }

    /// <summary>
    /// Quality 3 takes index 2, while 0 or 9 falls back to index 0. Each palette must therefore
    /// have five entries, or a valid quality would run past its end.
    /// </summary>
    private static string Pick(int quality, params ReadOnlySpan<string> colors) => colors[quality is >= 1 and <= 5 ? quality - 1 : 0];
}
