namespace Gloamfield.Shared.Tables;

/// <summary>Where complaints about table files go; client and server each lead them into their own log.</summary>
public static class TableLog
{
    public static Action<string> Error { get; set; } = Console.Error.WriteLine;
}
