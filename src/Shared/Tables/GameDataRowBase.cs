using System.Globalization;
using System.Numerics;

namespace Gloamfield.Shared.Tables;

/// <summary>
/// One row of a data table. Everybody shares the same rows for as long as the program runs: read them, never change
/// their lists or maps. <c>Name</c>, <c>Desc</c> and the like hold localization keys, <c>Icon</c> names a picture.
/// </summary>
public abstract partial class GameDataRowBase
{
    public int Id { get; protected set; }

    /// <summary>Reads one line of the table file; a line that does not fit its class is logged and refused.</summary>
    public bool ParseDataRow(string dataRowSegment)
    {
        try
        {
            Parse(dataRowSegment.Split('\t'));
            return true;
        }
        catch (Exception e) when (e is IndexOutOfRangeException or ArgumentException)
        {
            TableLog.Error($"{e.Message} error text:{dataRowSegment}");
            return false;
        }
    }

    /// <summary>Fills the id from cell 1 and the columns, in the order of their properties, from the cells after it.</summary>
    public abstract void Parse(string[] cells);

    public static int intParse(string value) => Number<int>(value, NumberStyles.Integer);

    public static float floatParse(string value) => Number<float>(value, NumberStyles.Float);

    /// <summary>"true", or any number but 0.</summary>
    public static bool boolParse(string value) =>
        bool.TryParse(value, out var result) ? result : Math.Abs((double)floatParse(value)) > 1e-6;

    /// <summary>A bad number counts as 0: the game goes on, and the content check names the cell.</summary>
    private static T Number<T>(string value, NumberStyles style)
        where T : struct, INumber<T> =>
        T.TryParse(value, style, CultureInfo.InvariantCulture, out var result) ? result : T.Zero;
}
