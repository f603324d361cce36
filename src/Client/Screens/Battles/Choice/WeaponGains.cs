using System.Text.RegularExpressions;
using Gloamfield.Client.Battles;
using Gloamfield.Client.Battles.Weapons;
using Gloamfield.Engine.Text;

namespace Gloamfield.Client.Screens.Battles.Choice;

/// <summary>Says how much a level gives, from the numbers with which the weapon fights.</summary>
public static partial class WeaponGains
{
    private const string GainColour = "#197a42";
    private const string LossColour = "#c8283c";
    private const string Wait = "Gain_Cooldown"; // the only one that is better for being less
    private const int MostGains = 2; // a card has room for no more

    /// <summary>What players notice, the most telling first, and the names under which weapons' data keep it.</summary>
    private static readonly (string Text, bool IsCount, string[] Fields)[] Gains =
    [
        ("Gain_Amount", true, ["Amount", "LineCount"]),
        ("Gain_Damage", false, ["DmgParams"]),
        ("Gain_Pierce", true, ["PassThrough", "Passthrough"]),
        (Wait, false, ["CoolDown"]),
        ("Gain_Reach", false, ["Distance", "Length"]),
        ("Gain_Size", false, ["Range", "DmgRange", "Width"]),
        ("Gain_Duration", false, ["Duration"]),
        ("Gain_Speed", false, ["Speed"]),
    ];

    /// <summary>What the hero gains when one of his weapons or passives grows.</summary>
    /// <param name="from">Its level, from 0; -1 for one that is new.</param>
    /// <param name="withPurpose">For a choice: it first says what the weapon does, or the passive gives so far.</param>
    public static string Describe(DRWeapon row, int from, int to, bool withPurpose)
    {
        if (row.Desc.Count == 0)
            return "";
        to = Math.Min(to, Const.MaxWeaponLevel - 1);
        if (row.Type == (int)WeaponGroupType.Passive)
            return DescribePassive(row, withPurpose ? from : -1, to);
        if (from < 0)
            return TextOfLevel(row, 0);

        var data = Battle.Instance.controlHero?.weaponControl.equWeapons.Find(weapon => weapon.ID == row.Id)?.LevelData;
        var gains = data == null ? "" : string.Join(", ", Between(data, from, to).Take(MostGains));
        var gain = Coloured(gains.Length > 0 ? gains : TextOfLevel(row, to));
        return withPurpose ? $"{TextOfLevel(row, 0)} {gain}" : gain;
    }

    /// <summary>What it gives now, and what it would give then.</summary>
    private static string DescribePassive(DRWeapon row, int from, int to)
    {
        var then = Number().Match(TextOfLevel(row, to)).Value;
        return from < 0
            ? Number().Replace(TextOfLevel(row, to), Coloured(then))
            : Utils.Text.GetLanguageText("Gain_Then", TextOfLevel(row, from), Coloured(then));
    }

    private static IEnumerable<string> Between(BaseWeaponScriptableData data, int from, int to)
    {
        foreach (var (text, isCount, fields) in Gains)
        {
            var change = fields.Select(field => Change(data, field, from, to, isCount)).FirstOrDefault(static change => change != 0);
            if (change == 0)
                continue;
            var told = Markup.KeepTogether(Utils.Text.GetLanguageText(text, change.ToString("+0;-0")));
            yield return change > 0 == (text == Wait) ? Coloured(told, LossColour) : told;
        }
    }

    /// <summary>In pieces for a count, else in percent; 0 when the weapon has no such number.</summary>
    private static int Change(BaseWeaponScriptableData data, string field, int from, int to, bool isCount)
    {
        if (data.GetType().GetField(field)?.GetValue(data) is not Array levels)
            return 0;
        var (before, after) = (Convert.ToSingle(levels.GetValue(from)), Convert.ToSingle(levels.GetValue(to)));
        if (isCount)
            return (int)(after - before);
        return before > 0 ? (int)MathF.Round(100 * (after / before - 1)) : 0;
    }

    private static string TextOfLevel(DRWeapon row, int level) => Utils.Text.GetLanguageText(row.Desc[Math.Min(level, row.Desc.Count - 1)]);

    private static string Coloured(string change, string colour = GainColour) => $"<color={colour}>{change}</color>";

    [GeneratedRegex(@"[+-]?\d+ ?[%％]")]
    private static partial Regex Number();
}
