using Gloamfield.Engine.Templates;

namespace Gloamfield.Client.Battles.Weapons;

/// <summary>
/// Finds weapons' templates. Each lies in the weapon folder, its name beginning with the number of its kind, as in
/// "8_Boomerang": a new one is found without being listed anywhere.
/// </summary>
public static class WeaponTemplates
{
    private const string Folder = "Index/TableReference/Weapon";

    private static readonly Dictionary<int, Template> Known = [];
    private static ContentLoader? _content;

    /// <summary>Makes the weapon of a row under its owner; none, with a word in the log, when it has no template.</summary>
    public static BaseWeapon? Create(DRWeapon row, SceneObject owner)
    {
        if (Find(row.WeaponType) is { } template)
            return template.Create<BaseWeapon>(owner);
        Utils.Debugger.LogWarning($"{row.Id} 没有对应的预制 (no template begins with {row.WeaponType}_)");
        return null;
    }

    private static Template? Find(int weaponType)
    {
        var content = ClientEntry.Stage!.Content;
        if (_content != content)
            Read(content);
        return Known.GetValueOrDefault(weaponType);
    }

    private static void Read(ContentLoader content)
    {
        _content = content;
        Known.Clear();
        foreach (var name in content.NamesBelow(Folder))
        {
            var file = Path.GetFileName(name);
            if (int.TryParse(file.Split('_')[0], out var type))
                Known[type] = content.Template(name);
            else
                Utils.Debugger.LogError($"{file} 格式错误! (its name does not begin with NUMBER_)");
        }
    }
}
