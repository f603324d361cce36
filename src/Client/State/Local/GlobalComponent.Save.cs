/*
 * Keeps one SaveData in memory for the whole class and writes it to disk as a unit. Single values
 * go through Keep, which saves only on a change; code that sets several fields at once assigns
 * them directly and calls Save afterwards. OpenSaveOf may replace the whole object, so a reference
 * to saveData must not be held across it.
 */
using System.Security.Cryptography;
using System.Text;
using Gloamfield.Client.Net;

namespace Gloamfield.Client.State;

// What this machine keeps between two runs.
public sealed partial class GlobalComponent
{
    private const string fileName = "gameData";

    public SaveData saveData { get; private set; } = new();

    public long OfflineTime => saveData.offlineTime;

    public long LastLoginTime => saveData.lastLoginTime;

    /// <summary>The opening story is behind the player, on this machine or on another.</summary>
    public bool beginPlot
    {
        // Server progress also counts: LevelNow 2 or LevelLast 1 gives true even while the saved
        // flag is false.
        get => !StandaloneGame.Instance!.Plot && (saveData.beginPlot || _LevelInfo is { LevelNow: >= 2 } or { LevelLast: >= 1 });
        set => Keep(ref saveData.beginPlot, value);
    }

    public long BuffInfoWindow
    {
        get => saveData.BuffInfoWindow;
        set => Keep(ref saveData.BuffInfoWindow, value);
    }

    public long SuppressingFireTime
    {
        get => saveData.SuppressingFireTime;
        set => Keep(ref saveData.SuppressingFireTime, value);
    }

    public bool SuppressingFireNoPopOneDay
    {
        get => saveData.SuppressingFireNoPopOneDay;
        set => Keep(ref saveData.SuppressingFireNoPopOneDay, value);
    }

    public long FollowUpTime
    {
        get => saveData.FollowUpTime;
        set => Keep(ref saveData.FollowUpTime, value);
    }

    public bool FollowUpNoPopSevenDay
    {
        get => saveData.FollowUpNoPopSevenDay;
        set => Keep(ref saveData.FollowUpNoPopSevenDay, value);
    }

    public long AdEquipLimitGift
    {
        get => saveData.AdEquipLimitGift;
        set => Keep(ref saveData.AdEquipLimitGift, value);
    }

    public void Save()
    {
        // Stamped at each Save, so OfflineTime is a moment, not a duration.
        saveData.offlineTime = Utils.TimeHelp.CurTime;
        ClientEntry.Saver.Save(saveData, fileName);
    }

    private void SetLastLoginTime() => Keep(ref saveData.lastLoginTime, Utils.TimeHelp.CurTime);

    /// <summary>Another player does not go on with the battle of the last one, which waits for its owner's return.</summary>
    private void OpenSaveOf(GameUser user)
    {
        var owner = $"{user.Id} {user.CreateTime}";
        // An empty owner means an unclaimed save, which this user takes over as it is.
        if (saveData.owner.Length > 0 && saveData.owner != owner)
        {
            // Must precede the load, which drops the old object from memory.
            ClientEntry.Saver.Save(saveData, ShelfOf(saveData.owner));
            saveData = ClientEntry.Saver.Load<SaveData>(ShelfOf(owner));
        }

        saveData.owner = owner;

        // Eight hash bytes give 16 hex digits, so the name's length and characters don't depend on
        // the owner's text.
        static string ShelfOf(string owner) =>
            $"{fileName}-{Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(owner)), 0, 8)}";
    }

    private void Keep<T>(ref T field, T value)
    {
        // A list changed in place equals itself and would not be saved.
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        Save();
    }
}
