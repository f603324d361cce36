namespace Gloamfield.Reserve.Data;

/// <summary>Settings that no screen offers.</summary>
public sealed class SettingData : IGlobalData
{
    public float BattlePlaySpeed { get; set; } = ClientEntry.Setting.GetFloat(GetKey(nameof(BattlePlaySpeed)), otherwise: 1);

    /// <summary>In milliseconds.</summary>
    public long UTCTimeZoneOffset { get; set; } = -28_800_000;

    /// <summary>They belong to the machine: a key names no account.</summary>
    public static string GetKey(string key) => key;
}
