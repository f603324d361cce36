using Gloamfield.Engine.Graphics;
using Gloamfield.Engine.Templates;

namespace Gloamfield.Reserve.Services;

/// <summary>Loads what a row names in a column that is only known by its name.</summary>
public sealed class TableReferenceResourceLoaderComponent : IClientComponent
{
    private const string Effects = "Entity/WeaponEffect";

    /// <summary>Where the templates of a column lie. Pictures have names of their own.</summary>
    private static readonly Dictionary<(Type Row, string Field), string> Folders = new()
    {
        [(typeof(DREnemy), nameof(DREnemy.Model))] = "Entity/Enemy",
        [(typeof(DRRole), nameof(DRRole.Model))] = "Entity/Hero",
        [(typeof(DRPetGuise), nameof(DRPetGuise.ModelId))] = "Entity/Pet",
        [(typeof(DRBuff), nameof(DRBuff.EffectRes))] = "Entity/Buff",
        [(typeof(DRWeapon), nameof(DRWeapon.WeaponRes))] = Effects,
        [(typeof(DRWeapon), nameof(DRWeapon.WeaponResOther))] = Effects,
        [(typeof(DREquipmentEff), nameof(DREquipmentEff.EffectRes))] = Effects,
        [(typeof(DRWeapon), nameof(DRWeapon.EnemyWeaponData))] = "EnemyWeaponData",
        [(typeof(DRGuide), nameof(DRGuide.GuidePrefab))] = "Guide",
    };

    /// <summary>The cell's text; none, with a word in the log, when the row has no such column.</summary>
    public string? GetResourcePath(GameDataRowBase row, string fieldName)
    {
        if (row.GetType().GetProperty(fieldName) is { } column)
            return $"{column.GetValue(row)}";
        Stage.Log.Error($"读取表字段错误:{row.GetType().Name} {fieldName} (a table's field can't be read)");
        return null;
    }

    /// <summary>A picture that is missing gives the placeholder.</summary>
    public Picture LoadSpriteSync(GameDataRowBase row, string fieldName) => Stage.Pictures.Find(GetResourcePath(row, fieldName) ?? "");

    /// <summary>The placeholder itself.</summary>
    public Picture GetFailedSprite() => Stage.Pictures.Find("");

    /// <summary>The same for an owner; one who is gone gets nothing.</summary>
    public void LoadSprite(GameDataRowBase row, string fieldName, object owner, Action<Picture> callback)
    {
        if (CommonLib.ObjectIsValid(owner))
            callback(LoadSpriteSync(row, fieldName));
    }

    public void LoadPrefab(GameDataRowBase row, string fieldName, object owner, Action<Template?> callback) =>
        Load(row, fieldName, "", owner, callback);

    /// <summary>A new object from the template; an empty one when there is none.</summary>
    public SceneObject LoadPrefabSync(GameDataRowBase row, string fieldName)
    {
        SceneObject? made = null;
        LoadPrefab(row, fieldName, owner: this, template => made = template?.Create(Stage));
        return made ?? new SceneObject(Stage, fieldName);
    }

    /// <summary>The sprite of a new object from the template; none, with a word in the log, when it has no sprite.</summary>
    public Sprite? LoadSpriteRendererSync(GameDataRowBase row, string fieldName)
    {
        var made = LoadPrefabSync(row, fieldName);
        if (made.Get<Sprite>() is { } sprite)
            return sprite;
        made.DestroyNow();
        Stage.Log.Error($"LoadSpriteRendererSync load error {row.GetType().Name} {row.Id} {fieldName}");
        return null;
    }

    public void LoadText(GameDataRowBase row, string fieldName, object owner, Action<string?> callback) =>
        Load(row, fieldName, ".txt", owner, callback);

    public bool IsExist(GameDataRowBase row, string fieldName, string extension = "") =>
        ClientEntry.DataLoader.AssetIsExits(PathOf(row, fieldName, GetResourcePath(row, fieldName) + extension));

    private static string PathOf(GameDataRowBase row, string fieldName, string name) => Definition.DataIndexPath.RuntimeDirectory(
        Definition.DataIndexPath.eDataPath.TableReference, $"{Folders.GetValueOrDefault((row.GetType(), fieldName))}/{name}");

    private void Load<T>(GameDataRowBase row, string fieldName, string extension, object owner, Action<T?> callback) where T : class
    {
        if (GetResourcePath(row, fieldName) is { Length: > 0 } name)
            ClientEntry.DataLoader.LoadData(PathOf(row, fieldName, name + extension), asset => callback(asset as T), owner);
        else
            Stage.Log.Error($"name is invalid: table: {row.GetType().Name} {fieldName} id:{row.Id}");
    }
}
