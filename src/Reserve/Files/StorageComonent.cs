/*
 * Keeps a small data object in memory and writes it to a JSON file in the data folder when
 * SaveGame is called. LoadGame prefers that file, then the older setting, and otherwise saves the
 * present data as a new file.
 */
using System.Text.Json;

namespace Gloamfield.Reserve.Files;

public sealed class localStorageData
{
    public string PlayerName { get; set; } = "Test";
}

/// <summary>A small save in plain JSON, apart from the player's real one.</summary>
public sealed class StorageComonent : IClientComponent
{
    private const string OldKey = "SaveData"; // where it was kept before it had a file

    public localStorageData Data { get; private set; } = new();

    public static string SaveFileName => Path.Combine(ClientEntry.DataFolder, "SaveData.dat");

    public void SaveGame()
    {
        File.WriteAllText(SaveFileName, JsonSerializer.Serialize(Data));
        Stage.Log.Info("保存成功 (saved)");
    }

    public void LoadGame()
    {
        Stage.Log.Info("SaveURL: " + SaveFileName);
        var hasFile = File.Exists(SaveFileName);
        if (!hasFile)
            Stage.Log.Info("没有存档文件 (there is no saved file)");
        var text = hasFile ? File.ReadAllText(SaveFileName) : ClientEntry.Setting.GetString(OldKey, "");
        if (text == "")
        {
            Stage.Log.Info("创建新存档 (a new save is made)");
            SaveGame();
            return;
        }

        // Data from the old setting gets its file only at the next SaveGame. The JSON text "null"
        // gives fresh data, while malformed JSON throws and leaves Data as it was.
        Data = JsonSerializer.Deserialize<localStorageData>(text) ?? new localStorageData();
        Stage.Log.Info(hasFile ? "读取成功 (read)" : "读取旧档成功 (an old save was read)");
    }
}
