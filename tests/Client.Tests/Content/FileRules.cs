/*
 * Turns each cell that names a picture, sound or template into a path below content/ and complains
 * if nothing will be there. Files pairs a column with a pattern whose star is replaced by the
 * cell's text. A name counts as present if the file exists or if the sources in art/ or sound/
 * promise to make it, so the check also works before anything has been baked. ReadPictureNames and
 * ReadSoundNames collect those promises in the same form as the patterns yield.
 */
using Gloamfield.Client.Battles.Weapons;

namespace Gloamfield.Client.Tests.Content;

/// <summary>Every picture, sound and template that a cell names exists.</summary>
internal static class FileRules
{
    private const string Entity = "Index/TableReference/Entity/";

    // Column, and how its cell becomes a file's name below content/.
    private static readonly (string Column, string Name)[] Files =
    [
        ("Level.Icon", "Pictures/*"), ("LeveBuff.Icon", "Pictures/*"), ("Enemy.Icon", "Pictures/*"), ("Weapon.Icon", "Pictures/*"),
        ("Item.Icon", "Pictures/*"), ("Item.ResImg", "Pictures/*"), ("Role.Head", "Pictures/*"), ("Role.Icon", "Pictures/*"),
        ("FunctionCfg.Icon", "Pictures/*"), ("Equipment.Icon", "Pictures/*"), ("Accessory.Icon", "Pictures/*"), ("Pet.Icon", "Pictures/*"),
        ("PetGuise.Icon", "Pictures/*"), ("KeyEvolved.Icon", "Pictures/*"), ("Shop.Icon", "Pictures/*"), ("LimitGift.Icon", "Pictures/*"),
        ("LimitGift.Banner_Pic", "Pictures/*"), ("Bank.Icon", "Pictures/*"), ("Activity.Icon", "Pictures/*"),
        ("Audio.AudioRes", "Index/Sound/*"),
        ("Level.Res", "Index/CodeReferencePrefab/Scenes/ArtScenes/*.xml"), ("Waves.BattleWalls", Entity + "Fence/*.xml"),
        ("Enemy.Model", Entity + "Enemy/*.xml"), ("Role.Model", Entity + "Hero/*.xml"), ("PetGuise.ModelId", Entity + "Pet/*.xml"),
        ("Weapon.WeaponRes", Entity + "WeaponEffect/*.xml"), ("Weapon.WeaponResOther", Entity + "WeaponEffect/*.xml"),
        ("EquipmentEff.EffectRes", Entity + "WeaponEffect/*.xml"), ("Buff.EffectRes", Entity + "Buff/*.xml"),
        ("Weapon.EnemyWeaponData", "Index/TableReference/EnemyWeaponData/*.xml"), ("Guide.GuidePrefab", "Index/TableReference/Guide/*.xml"),
    ];

    public static void Check(GameContent content)
    {
        var made = ReadPictureNames();
        made.UnionWith(ReadSoundNames());
        foreach (var (path, pattern) in Files)
        {
            // The dot belongs to the comparison: without it, Equipment would also match the path
            // of EquipmentEff. A path whose table does not exist makes First throw.
            var table = content.Tables.First(table => path.StartsWith(table.Name + "."));
            var column = path[(table.Name.Length + 1)..];
            foreach (var row in table.Rows)
            {
                // A cell may name several files, separated by semicolons. An empty one names none
                // and passes.
                foreach (var cell in table.Cell(row, column).Split(';', StringSplitOptions.RemoveEmptyEntries))
                {
                    // The folder for WeaponRes depends on another cell of the same row, so the
                    // pattern in Files cannot settle it alone.
                    var isEffect = path == "Weapon.WeaponRes" && IsEnemyEffect(table.Cell(row, "WeaponType"));
                    var name = (isEffect ? Entity + "Effect/*.xml" : pattern).Replace("*", cell);
                    // The promised names are asked first, and the disk only for what is not among
                    // them, such as the templates.
                    if (!made.Contains(name) && !File.Exists(Path.Combine(Repository.Root, "content", name)))
                        content.Complain(table, row, column, $"needs {name}, {HowToMake(name)}");
                }
            }
        }
    }

    /// <summary>
    /// Chooses the advice by the folder: pictures and sounds are made from sources elsewhere, and
    /// other files have to be put into content/ themselves.
    /// </summary>
    private static string HowToMake(string name) => name.Split('/') switch
    {
        ["Pictures", ..] => "for which art/pictures.txt has no line",
        [_, "Sound", ..] => "for which sound/ has no recipe",
        _ => "and content/ has no such file",
    };

    /// <summary>Enemies' guns, blows, calls for help and leaps show an effect where other weapons have a shot.</summary>
    private static bool IsEnemyEffect(string weaponType) =>
        Enum.TryParse(weaponType, out WeaponType type)
        && type is WeaponType.EnemyBallistic or WeaponType.EnemyAreaInstant or WeaponType.EnemySummon or WeaponType.EnemyJump;

    /// <summary>The names that art/pictures.txt gives, by group: what is baked from it need not be there yet.</summary>
    private static HashSet<string> ReadPictureNames()
    {
        var names = new HashSet<string>();
        // Holds the group of the latest heading, to which the lines after it belong.
        var group = "";
        foreach (var line in File.ReadLines(Path.Combine(Repository.Root, "art", "pictures.txt")))
        {
            if (line.StartsWith('['))
            {
                var words = line.Trim('[', ']').Split(' ');
                group = words[0];
                // A group that is like another takes over the names read for it so far, so the
                // other must stand earlier in the file. They are copied into a list first, because
                // the set cannot grow while NamesIn is still walking through it.
                if (Array.Find(words, word => word.StartsWith("like=", StringComparison.Ordinal)) is { } like)
                    names.UnionWith([.. NamesIn(like["like=".Length..]).Select(name => $"Pictures/{group}/{name}")]);
            }
            else if (line.Contains(" = ") && line[0] is not ('#' or '$'))
            {
                // The name is what stands before the first space: under the heading [Item], a line
                // sword = x gives Pictures/Item/sword. Lines that begin with # or $ name no
                // picture.
                names.Add($"Pictures/{group}/{line.Split(' ')[0]}");
            }
        }

        return names;

        // Comparing the whole path, and not just its beginning, keeps out groups whose names
        // merely start the same.
        IEnumerable<string> NamesIn(string other) =>
            from name in names let last = name.Split('/')[^1] where name == $"Pictures/{other}/{last}" select last;
    }

    /// <summary>The names that sound/ gives: a recipe's heading, or a score's file.</summary>
    private static IEnumerable<string> ReadSoundNames()
    {
        var folder = Path.Combine(Repository.Root, "sound");
        // Cuts a heading at its first space or closing bracket and then drops the opening one, so
        // [click soft] gives click.
        var sounds = File.ReadLines(Path.Combine(folder, "sounds.txt")).Where(line => line.StartsWith('['))
            .Select(line => line.Split(' ', ']')[0][1..]);
        // Every file in music/ counts as a score, whatever its extension: theme.txt promises
        // Index/Sound/Music/theme.ogg.
        var music = Directory.EnumerateFiles(Path.Combine(folder, "music"))
            .Select(score => $"Music/{Path.GetFileNameWithoutExtension(score)}");
        return sounds.Concat(music).Select(name => $"Index/Sound/{name}.ogg");
    }
}
