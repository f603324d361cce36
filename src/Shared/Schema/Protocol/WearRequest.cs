namespace Gloamfield.Shared.Schema.Protocol;

/// <summary>The uids of the gear to put on and to take off; either may be empty.</summary>
public sealed record WearRequest(string Use, string Unuse, string Type = "3");
