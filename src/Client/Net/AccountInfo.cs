using System.Text.Json;

namespace Gloamfield.Client.Net;

public enum AccountType
{
    Visitor,
    Google,
    IOS,
}

/// <summary>What a sign-in on this device came to. The login turns it into a session.</summary>
public sealed class AccountInfo
{
    /// <param name="parameter">What the sign-in gave: nothing for a visitor, "token@id" for Google, a JSON record for Game Center.</param>
    public AccountInfo(AccountType kind, string parameter)
    {
        loginType = kind;
        deviceID = InitController.GetDeviceId();
        switch (kind)
        {
            case AccountType.Visitor:
                sucess = true;
                break;
            case AccountType.Google when parameter.Length > 0:
                GoogleResult(parameter);
                break;
            case AccountType.IOS when parameter.Length > 0:
                gameCenterAccount = GameCenterJsonData.Read(parameter);
                sucess = gameCenterAccount != null;
                break;
        }
    }

    public AccountType loginType { get; }

    /// <summary>The result can be used.</summary>
    public bool sucess { get; private set; }

    public string deviceID { get; }

    public string id { get; private set; } = "";

    public string token { get; private set; } = "";

    public GameCenterJsonData? gameCenterAccount { get; }

    private void GoogleResult(string parameter)
    {
        if (parameter.Split('@', 2) is not [var first, var second])
        {
            Utils.Debugger.LogError("Error -> the Google sign-in gave no account id");
            return;
        }

        (token, id, sucess) = (first, second, true);
    }

    /// <summary>A Game Center identity, as its maker signs it.</summary>
    public sealed record GameCenterJsonData(
        string app_bundle_id, string player_id, string public_key_url, string salt, string signature, string timestamp)
    {
        /// <summary>Null when the text is no complete record.</summary>
        public static GameCenterJsonData? Read(string json)
        {
            try
            {
                var record = JsonSerializer.Deserialize<Dictionary<string, JsonElement>>(json) ?? [];
                return new GameCenterJsonData(record["app_bundle_id"].ToString(), record["player_id"].ToString(),
                    record["public_key_url"].ToString(), record["salt"].ToString(), record["signature"].ToString(),
                    record["timestamp"].ToString().Replace("G:", ""));
            }
            catch (Exception e) when (e is JsonException or KeyNotFoundException)
            {
                return null;
            }
        }

        public string ToJson() => JsonSerializer.Serialize(this);
    }
}
