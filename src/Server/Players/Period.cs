namespace Gloamfield.Server.Players;

/// <summary>The spans of time over which deeds are counted.</summary>
public enum Period
{
    Day,
    Week,
    Round,
    Lifetime,
}
