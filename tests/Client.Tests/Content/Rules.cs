namespace Gloamfield.Client.Tests.Content;

/// <summary>Rules that many tables share.</summary>
internal static class Rules
{
    /// <summary>The ids run first, first + 1 ... in the order of the file.</summary>
    public static void ExpectNoGaps<T>(this GameContent content, IEnumerable<T> rows, int first = 1)
        where T : GameDataRowBase
    {
        var next = first;
        foreach (var row in rows)
        {
            content.Expect(row.Id == next, row, "Id", $"leaves a gap: {next} comes next");
            next = row.Id + 1;
        }
    }

    /// <summary>Each row's value is above that of the row before it.</summary>
    public static void ExpectRising<T>(this GameContent content, IEnumerable<T> rows, string column, Func<T, float> value)
        where T : GameDataRowBase
    {
        var before = float.NegativeInfinity;
        foreach (var row in rows)
        {
            content.Expect(value(row) > before, row, column, "is not above the row before it");
            before = value(row);
        }
    }

    /// <summary>The reason also says where the members of the enumeration stand.</summary>
    public static void ExpectMember<T>(this GameContent content, int value, GameDataRowBase row, string column, string reason)
        where T : struct, Enum => content.Expect(IsMember<T>(value), row, column, $"{reason}: {typeof(T).Name} lists them");

    /// <summary>A table holds a row for every member of an enumeration that code asks for by name.</summary>
    public static void ExpectRowForEach<T, TName>(this GameContent content, params TName[] except)
        where T : GameDataRowBase, new()
        where TName : struct, Enum
    {
        foreach (var name in Enum.GetValues<TName>().Except(except))
            content.Expect<T>(content.Find<T>(Convert.ToInt32(name)) is not null, $"row {Convert.ToInt32(name)} ({name}) is missing");
    }

    /// <summary>The whole numbers of an entry such as 15_20 or 3,4; none at all when it holds anything else.</summary>
    public static int[] Numbers(string entry, char separator = ',')
    {
        var parts = entry.Split(separator);
        return parts.All(static part => int.TryParse(part, out _)) ? Array.ConvertAll(parts, int.Parse) : [];
    }

    /// <summary>As <see cref="Numbers"/>, for an entry such as (101,800,3).</summary>
    public static int[] Bracketed(string entry) => entry is ['(', .. var numbers, ')'] ? Numbers(numbers) : [];

    public static bool IsRising(this IEnumerable<int> values) => values.Zip(values.Skip(1)).All(pair => pair.First < pair.Second);

    public static bool IsMember<T>(int value)
        where T : struct, Enum => Enum.IsDefined(typeof(T), value);
}
