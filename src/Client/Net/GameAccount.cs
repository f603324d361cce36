namespace Gloamfield.Client.Net;

/// <summary>Who the player is to the server, and since when, as 2024-01-31T08:00:00Z.</summary>
public sealed record GameUser(string Id, string UserName, string GoogleId, string CreateTime);

/// <summary>The player's account. The wallet is a JSON object of item ids and amounts, with the level as "level".</summary>
/// <param name="LastCall">The id of the last call that the server has done in this session.</param>
public sealed record GameAccount(GameUser User, string Wallet, long LastCall);
