namespace Gloamfield.Client.Util;

public static partial class Utils
{
    // By quality from white to red: key of the name, colour on dark ground, colour on light ground.
    private static readonly (string Key, string Light, string Dark)[] QualityNames =
    [
        ("Equip_Quality_1", "#686868", "#ffffff"),
        ("Equip_Quality_2", "#abff32", "#055a00"),
        ("Equip_Quality_3", "#09bcff", "#014667"),
        ("Equip_Quality_4", "#ff00ea", "#4c0850"),
        ("Equip_Quality_7", "#ffba00", "#795500"),
        ("Equip_Quality_11", "#ff325d", "#5c0026"),
    ];

    /// <summary>
    /// The name of a quality in its colour, such as a purple "Purple+2". Type 0 colours the given text instead, type 2 is for
    /// light grounds.
    /// </summary>
    public static string GetQualityName(int quality, int qualityLevel, int type, string dec)
    {
        var (_, light, dark) = NamesOf(quality);
        var name = type == 0 ? dec : GetPlainQualityName(quality, qualityLevel);
        return type switch
        {
            0 or 1 or 3 => $"<color={light}>{name}</color>",
            2 => $"<color={dark}>{name}</color>",
            _ => "",
        };
    }

    /// <summary>A thing's name in the colour of its quality, for a night panel: the grey of white is too dark there.</summary>
    public static string GetNameOnNight(int quality, string name) =>
        quality > (int)Quality.White ? GetQualityName(quality, 0, 0, name) : name;

    /// <summary>The name of a quality without a colour, for a ground that has it already.</summary>
    public static string GetPlainQualityName(int quality, int qualityLevel)
    {
        var step = quality >= (int)Quality.Purple ? Game.GetQualityLevel(quality, qualityLevel) : 0;
        return Text.GetLanguageText(NamesOf(quality).Key) + (step > 0 ? $"+{step}" : "");
    }

    private static (string Key, string Light, string Dark) NamesOf(int quality) => QualityNames[quality is >= 1 and <= 6 ? quality - 1 : 0];
}
