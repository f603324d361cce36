using System.Text.RegularExpressions;
using Gloamfield.Client.Battles.Weapons;
using Gloamfield.Client.Tests.Battles;

namespace Gloamfield.Client.Tests.Equipment;

/// <summary>What a text promises the player: a wording, such as "Experience +#%", and its numbers.</summary>
/// <param name="Table">Where it stands.</param>
internal sealed partial record Promise(string Table, int Id, string Text)
{
    /// <summary>Gives the player what it is about, before the battle.</summary>
    public Action Earn { get; private init; } = static () => { };

    /// <summary>Gives the hero what it is about, in the battle.</summary>
    public Action<TestBattle> Choose { get; private init; } = static _ => { };

    /// <summary>The weapons that a trick is for, in every form that its text doesn't leave out.</summary>
    public List<int> Weapons { get; private init; } = [];

    public string Wording => Number().Replace(Text, "#");

    public double[] Numbers => [.. Number().Matches(Text).Select(static number => Read(number.Value))];

    /// <summary>All that cards, talents, gear, charms and pets say of themselves, from the tables and the English texts.</summary>
    public static List<Promise> ReadAll()
    {
        using var test = new TestBattle(TestBattle.EmptyField);
        var texts = new LocalizationModule();
        var dictionary = test.Stage.Content.PathOf("Index/Localization/English/Dictionaries/Default", ".txt");
        CsvLocalizationHelper.ParseData(texts, File.ReadAllText(dictionary), test.Stage.Log);

        var cards =
            from row in Utils.Table.LoadAll<DRWeapon>()
            where row.Type == (int)WeaponGroupType.Passive
            from level in Enumerable.Range(1, row.Desc.Count)
            select new Promise("Weapon", row.Id, texts.GetString(row.Desc[level - 1])) { Choose = test => ChooseCard(test, row, level) };
        var talents =
            from row in Utils.Table.LoadAll<DRKeyEvolved>()
            where row.Attribute.Count > 0
            select new Promise("KeyEvolved", row.Id, texts.GetString(row.Effect)) { Earn = () => Learn(row.Id) };
        var effects =
            from row in Utils.Table.LoadAll<DREquipmentEff>()
            let text = texts.GetString(row.Desc)
            select new Promise("EquipmentEff", row.Id, text)
            {
                Earn = () => StandaloneGame.Instance!.TestEquipEffID.Add(row.Id),
                Weapons = FormsIn(text, row.WeaponList, texts),
            };
        return [.. cards, .. talents, .. effects];
    }

    public override string ToString() => $"{Table} {Id} \"{Text}\"";

    /// <summary>A text that names an evolved weapon speaks only of that.</summary>
    private static List<int> FormsIn(string text, List<int> weapons, LocalizationModule texts)
    {
        var evolved = weapons.FindAll(static id =>
            (WeaponGroupType)Utils.Table.Load<DRWeapon>(id)!.Type is WeaponGroupType.Super or WeaponGroupType.PetSuper);
        var named = evolved.FindAll(id => text.Contains(texts.GetString(Utils.Table.Load<DRWeapon>(id)!.Name)));
        return named.Count > 0 ? named
            : text.Contains("before it evolves") || text.Contains(" start ") ? [.. weapons.Except(evolved)]
            : weapons;
    }

    private static void ChooseCard(TestBattle test, DRWeapon card, int times)
    {
        for (; times > 0; times--)
            test.Battle.ChooseWeapon(card);
    }

    /// <summary>Key talents and what films earn.</summary>
    private static void Learn(int talent)
    {
        ClientEntry.Global.AdTotalInfo.Privilege.Add(talent);
        ClientEntry.Global.UpdateMonthCardPower();
        ClientEntry.Global.heroModel.InitEvolvedDta();
    }

    private static double Read(string number) => number.ToLowerInvariant() switch
    {
        "half" => 0.5,
        "one" => 1,
        "two" or "twice" => 2,
        _ => double.Parse(number),
    };

    [GeneratedRegex(@"\d+|\b(half|one|two|twice)\b", RegexOptions.IgnoreCase)]
    private static partial Regex Number();
}
