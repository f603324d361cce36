/*
 * Turns images grey or back, and dresses accessories by quality. QuickSetAccessoryQuality fills
 * frame, badge and number, which all take the sub-level from GetQualityLevel, so they agree for
 * the same pair of values. The pictures come from ClientEntry.MaterialCache by computed index, so
 * their order there must match the arithmetic here.
 */
using Gloamfield.Engine.Graphics;

namespace Gloamfield.Client.Util;

public static partial class Utils
{
    public static void SetUIMatGray(Image? img) => img?.Grey = 1;

    public static void SetUIMatNormal(Image? img) => img?.Grey = 0;

    public static partial class Game
    {
        private const int Purple = (int)Quality.Purple;

        /// <summary>How many merges above its plain colour a thing is: 2 for purple +2.</summary>
        public static int GetQualityLevel(int quality, int qualityLevel) => quality >= qualityLevel ? 0 : (QualityLevel)qualityLevel switch
        {
            QualityLevel.Purple_1 or QualityLevel.Purple_2 => qualityLevel - (int)QualityLevel.Purple,
            >= QualityLevel.Golden_1 and <= QualityLevel.Golden_3 => qualityLevel - (int)QualityLevel.Golden,
            >= QualityLevel.Red_1 and <= QualityLevel.Red_4 => qualityLevel - (int)QualityLevel.Red,
            _ => 0,
        };

        /// <summary>An accessory's frame. From purple on each quality has a second one for its sub-levels.</summary>
        public static Picture GetAccessQualityIcon(int quality, int qualityLevel)
        {
            // Sign folds all sub-levels into one step, so +1 and +2 share a frame. Purple with
            // Purple_2 gives Purple - 1 + 0 + 1 = Purple; one quality higher with a sub-level
            // gives Purple + 2.
            var index = quality >= qualityLevel ? quality - 1
                : quality >= Purple ? Purple - 1 + 2 * (quality - Purple) + System.Math.Sign(GetQualityLevel(quality, qualityLevel))
                : 0;
            return ClientEntry.MaterialCache.AccessoryQuality[index];
        }

        /// <summary>Shows the badge of an accessory's sub-level, or hides it.</summary>
        public static void GetAccessLevelQualityIcon(Image icon, int quality, int qualityLevel)
        {
            // The purple test also guards the lookup below, where a lower quality would give a
            // negative index.
            icon.Object.Active = quality >= Purple && GetQualityLevel(quality, qualityLevel) > 0;
            if (icon.Object.Active)
                icon.Picture = ClientEntry.MaterialCache.AccessoryLevQuality[quality - Purple];
        }

        public static void QuickSetAccessoryQuality(Image qualityIcon, Image qualityLevelIcon, Label label, int quality, int qualityLevel)
        {
            qualityIcon.Picture = GetAccessQualityIcon(quality, qualityLevel);
            GetAccessLevelQualityIcon(qualityLevelIcon, quality, qualityLevel);
            // Without a sub-level the text is emptied, so a reused label keeps no old number.
            label.Text = GetQualityLevel(quality, qualityLevel) is > 0 and var subLevel ? $"{subLevel}" : "";
        }
    }
}
