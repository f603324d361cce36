namespace Gloamfield.Server.Accounts;

/// <summary>The request comes from nobody who is logged in. The client has to log in anew.</summary>
public sealed class SessionOver() : Exception(ServerProtocol.SessionOver);
