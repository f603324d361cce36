using Gloamfield.Engine.Graphics;
using Gloamfield.Engine.Templates;

namespace Gloamfield.Reserve.Services;

/// <summary>Loads what a row names in a column that is only known by its name.</summary>
public sealed class TableReferenceResourceLoaderComponent : IClientComponent
{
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

    public void LoadPrefab(GameDataRowBase row, string fieldName, object owner, Action<Template?> callback) =>
        Load(row, fieldName, "", owner, callback);

    public void LoadText(GameDataRowBase row, string fieldName, object owner, Action<string?> callback) =>
        Load(row, fieldName, ".txt", owner, callback);

    public bool IsExist(GameDataRowBase row, string fieldName, string extension = "") =>
        ClientEntry.DataLoader.AssetIsExits(PathOf(GetResourcePath(row, fieldName) + extension));

    private static string PathOf(string name) =>
        Definition.DataIndexPath.RuntimeDirectory(Definition.DataIndexPath.eDataPath.TableReference, name);

    private void Load<T>(GameDataRowBase row, string fieldName, string extension, object owner, Action<T?> callback) where T : class
    {
        if (GetResourcePath(row, fieldName) is { Length: > 0 } name)
            ClientEntry.DataLoader.LoadData(PathOf(name + extension), asset => callback(asset as T), owner);
        else
            Stage.Log.Error($"name is invalid: table: {row.GetType().Name} {fieldName} id:{row.Id}");
    }
}
