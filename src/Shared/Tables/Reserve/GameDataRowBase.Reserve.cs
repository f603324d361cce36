using System.Globalization;
using System.Numerics;

namespace Gloamfield.Shared.Tables;

// What none of the tables uses: rows of bytes, and further kinds of cell.
public abstract partial class GameDataRowBase
{
    /// <summary>Refuses: rows come as text only.</summary>
    public bool ParseDataRow(byte[] dataRowBytes, int startIndex, int length)
    {
        TableLog.Error($"no ParseDataRow (byte[] {nameof(dataRowBytes)}");
        return false;
    }

    public static long longParse(string value) => Number<long>(value, NumberStyles.Integer);

    public static uint uintParse(string value) => Number<uint>(value, NumberStyles.Integer);

    public static ulong ulongParse(string value) => Number<ulong>(value, NumberStyles.Integer);

    public static double doubleParse(string value) => Number<double>(value, NumberStyles.Float);

    /// <summary>In ten-thousandths.</summary>
    public static long bintParse(string value) => (long)(doubleParse(value) * 10_000);

    /// <summary>Up to four numbers with commas between them; the rest are 0.</summary>
    public static Vector4 vectorParse(string value) => new([.. value.Split(',').Select(floatParse), 0, 0, 0]);
}
