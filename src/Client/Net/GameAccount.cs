namespace Gloamfield.Client.Net;

/// <summary>Who the player is to the server.</summary>
public sealed record GameUser(string Id, string UserName, string GoogleId);

/// <summary>The player's account. The wallet is a JSON object of item ids and amounts, with the level as "level".</summary>
public sealed record GameAccount(GameUser User, string Wallet);
