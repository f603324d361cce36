namespace Gloamfield.Reserve.Helpers;

public static class CommonLibParts
{
    extension(CommonLib)
    {
        public static bool ObjectIsDestory(object? obj) => !CommonLib.ObjectIsValid(obj);
    }
}

public static class String
{
    public static string ToUpperStarting(string name) => name is [var first, .. var rest] ? char.ToUpperInvariant(first) + rest : name;
}

/// <summary>This machine's clock, counted from 1970 in UTC. The game's rules go by the server's.</summary>
public static class Time
{
    public static double GetLocalTimeStampSecond() => (Utils.TimeHelp.MachineNow - DateTimeOffset.UnixEpoch).TotalSeconds;

    public static long GetLocalTimeStampMillisecond() => (long)Math.Round(GetLocalTimeStampSecond() * 1000);
}
