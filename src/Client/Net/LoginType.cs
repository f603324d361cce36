namespace Gloamfield.Client.Net;

/// <summary>How the player logged in last; this machine remembers it.</summary>
public enum LoginType
{
    None,
    Visitor,
    Google,
    IOS,

    /// <summary>The player logged out and has to choose again.</summary>
    Select,
}
