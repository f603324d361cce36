/*
 * Holds the weapon table against the XML content it points to. Check finds each row's template by
 * its WeaponType and the weapon's class by the template's first element, and gives a monster's
 * weapon on to CheckNumbers. That method finds by reflection which kind of numbers the class
 * reads, then opens the row's numbers file and looks up the templates, movements and enemy it
 * names. What is found wrong goes to the GameContent that is passed in.
 */
using System.Xml.Linq;
using Gloamfield.Client.Battles.Weapons;
using Gloamfield.Client.Battles.Weapons.Enemies;

namespace Gloamfield.Client.Tests.Content;

/// <summary>Every weapon has its template and class, and an enemy's weapon numbers that its class can read.</summary>
internal static class WeaponRules
{
    /// <summary>All that a puppet can do. Whoever lacks a movement only hurries, so nobody would see that it is misspelt.</summary>
    public static readonly HashSet<string> Movements =
    [
        .. from file in Directory.GetFiles(Path.Combine(Repository.Root, "content", "Skeletons"), "*.xml")
           from clip in XDocument.Load(file).Descendants("Clip")
           select clip.Attribute("name")!.Value,
    ];

    /// <summary>
    /// These paths are relative to the root and are put into the complaints as they stand. Whoever
    /// opens a file joins them to Repository.Root first.
    /// </summary>
    private const string Templates = "content/Index/TableReference/Weapon";
    private const string Numbers = "content/Index/TableReference/EnemyWeaponData";
    private const string Entities = "content/Index/TableReference/Entity";

    /// <summary>What these attacks throw, or show where they strike, stands in their row.</summary>
    private static readonly WeaponType[] NeedsRes =
    [
        WeaponType.EnemyBomb, WeaponType.EnemyBoomerange, WeaponType.EnemyAreaInstant, WeaponType.EnemySummon, WeaponType.EnemyFireCloak,
    ];

    /// <summary>What an attack's numbers name, and the folder of its templates. A shot's blast is only an effect.</summary>
    private static readonly (string Name, string Folder)[] Shown =
    [
        (nameof(EnemyBallisticData.BallisticRes), "WeaponEffect"), (nameof(EnemyBombData.ExplodeRes), "WeaponEffect"),
        (nameof(EnemyWeaponData.EffectRes), "WeaponEffect"),
        (nameof(EnemyImpactData.HoldEffect), "Effect"), (nameof(EnemyImpactData.ImpactEffect), "Effect"),
    ];

    public static void Check(GameContent content)
    {
        foreach (var row in content.All<DRWeapon>().Where(static row => row.Type != (int)WeaponGroupType.Passive))
        {
            // The name is asked for before the class, because ClassOf gives null in both cases:
            // without a template, and with one whose name fits no weapon.
            if (ClassNameOf(row) is not { } name)
                content.Expect(false, row, nameof(row.WeaponType), $"has no template: {Templates}/{row.WeaponType}_NAME.xml is missing");
            else if (ClassOf(row) is not { } weapon)
                content.Expect(false, row, nameof(row.WeaponType), $"has a template that names {name}, and no weapon's class is called so");
            else if (row.Type == (int)WeaponGroupType.Monster)
                CheckNumbers(content, row, weapon);
        }
    }

    /// <summary>The class that the weapon's template names, if there are both.</summary>
    public static Type? ClassOf(DRWeapon row) => ClassNameOf(row) is not { } name
        ? null
        : typeof(BaseWeapon).Assembly.GetTypes().FirstOrDefault(type => type.Name == name && type.IsAssignableTo(typeof(BaseWeapon)));

    /// <summary>
    /// The underscore in the pattern keeps types apart: type 1 finds 1_A.xml but not 12_A.xml. The
    /// class name is the name of the first element under the root, not a part of the file's name.
    /// </summary>
    private static string? ClassNameOf(DRWeapon row) =>
        Directory.GetFiles(Path.Combine(Repository.Root, Templates), $"{row.WeaponType}_*.xml") is [var template, ..]
            ? XDocument.Load(template).Root!.Elements().First().Name.LocalName
            : null;

    private static void CheckNumbers(GameContent content, DRWeapon row, Type weapon)
    {
        // The first public field whose type is EnemyWeaponData or derives from it tells what the
        // class reads. Without such a field the weapon cannot take an enemy's numbers.
        var numbers = weapon.GetFields().Select(static field => field.FieldType).FirstOrDefault(typeof(EnemyWeaponData).IsAssignableFrom);
        var file = $"{Numbers}/{row.EnemyWeaponData}.xml";
        if (numbers == null)
        {
            content.Expect(false, row, nameof(row.WeaponType), $"means {weapon.Name}, which no enemy can carry");
            return;
        }

        content.Expect(row.WeaponRes != "" || !NeedsRes.Contains((WeaponType)row.WeaponType),
            row, nameof(row.WeaponRes), "shows nothing, and so the attack does nothing");
        if (!File.Exists(Path.Combine(Repository.Root, file)))
            return; // told by FileRules

        var held = XDocument.Load(Path.Combine(Repository.Root, file)).Root!;
        // The names must be equal. An element named after a base or derived class of the field's
        // type is refused too.
        content.Expect(held.Name.LocalName == numbers.Name,
            row, nameof(row.EnemyWeaponData), $"holds {held.Name.LocalName}, but {weapon.Name} reads {numbers.Name}");
        foreach (var (name, folder) in Shown)
        {
            var shown = held.Attribute(name)?.Value ?? "";
            // ExplodeRes has the same name in ballistic and bomb numbers, so the name alone does
            // not tell the folder. For ballistic numbers it is Effect, for a bomb it stays
            // WeaponEffect as listed in Shown.
            var isEffect = name == nameof(EnemyBallisticData.ExplodeRes) && numbers == typeof(EnemyBallisticData);
            var template = $"{Entities}/{(isEffect ? "Effect" : folder)}/{shown}.xml";
            if (shown != "" && !File.Exists(Path.Combine(Repository.Root, template)))
                content.Complaints.Add($"{file} {name}: \"{shown}\" needs {template}, which is missing");
        }

        foreach (var name in new[] { nameof(EnemyWeaponData.AnimName), nameof(EnemyWeaponData.AnimNameEx) })
        {
            // A missing or empty attribute asks for no movement and is passed over; only a name
            // that is given must be a clip.
            if (held.Attribute(name)?.Value is { Length: > 0 } movement && !Movements.Contains(movement))
                content.Complaints.Add($"{file} {name}: \"{movement}\" is no Clip of any file in content/Skeletons");
        }

        if (held.Attribute(nameof(EnemySummonData.SummonID))?.Value is { } enemy && content.Find<DREnemy>(int.Parse(enemy)) == null)
            content.Complaints.Add($"{file} {nameof(EnemySummonData.SummonID)}: \"{enemy}\" is no row of Enemy.txt");
    }
}
