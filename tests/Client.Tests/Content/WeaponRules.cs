using System.Xml.Linq;
using Gloamfield.Client.Battles.Weapons;
using Gloamfield.Client.Battles.Weapons.Enemies;

namespace Gloamfield.Client.Tests.Content;

/// <summary>Every weapon has its template and class, and an enemy's weapon numbers that its class can read.</summary>
internal static class WeaponRules
{
    private const string Templates = "content/Index/TableReference/Weapon";
    private const string Numbers = "content/Index/TableReference/EnemyWeaponData";

    public static void Check(GameContent content)
    {
        foreach (var row in content.All<DRWeapon>().Where(static row => row.Type != (int)WeaponGroupType.Passive))
        {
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

    private static string? ClassNameOf(DRWeapon row) =>
        Directory.GetFiles(Path.Combine(Repository.Root, Templates), $"{row.WeaponType}_*.xml") is [var template, ..]
            ? XDocument.Load(template).Root!.Elements().First().Name.LocalName
            : null;

    private static void CheckNumbers(GameContent content, DRWeapon row, Type weapon)
    {
        var numbers = weapon.GetFields().Select(static field => field.FieldType).FirstOrDefault(typeof(EnemyWeaponData).IsAssignableFrom);
        var file = Path.Combine(Repository.Root, Numbers, row.EnemyWeaponData + ".xml");
        if (numbers == null)
            content.Expect(false, row, nameof(row.WeaponType), $"means {weapon.Name}, which no enemy can carry");
        else if (File.Exists(file) && XDocument.Load(file).Root!.Name.LocalName is var held && held != numbers.Name)
            content.Expect(false, row, nameof(row.EnemyWeaponData), $"holds {held}, but {weapon.Name} reads {numbers.Name}");
    }
}
