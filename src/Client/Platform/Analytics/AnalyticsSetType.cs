namespace Gloamfield.Client.Platform;

/// <summary>How a value meets the one that a user property has.</summary>
public static class AnalyticsSetType
{
    public const string user_set = "user_set"; // replaces it
    public const string user_add = "user_add"; // is added to it
    public const string user_setOnce = "user_setOnce"; // counts only if there is none
}
