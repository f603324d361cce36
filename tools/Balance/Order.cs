namespace Gloamfield.Balance;

/// <summary>What is to be played.</summary>
/// <param name="Levels">Ids of the level table.</param>
/// <param name="Seeds">How many battles of each level; with the same seed a battle always runs alike.</param>
/// <param name="Power">The hero's health and attack as a multiple of the base: what grows outside of battles.</param>
/// <param name="Workers">Battles at the same time, each in a process of its own.</param>
/// <param name="IsWorker">One of these processes: it takes seeds from its input.</param>
internal sealed record Order(int[] Levels, int Seeds, float Power, int Workers, bool IsWorker)
{
    public const string Usage =
        """
        usage: dotnet run -c Release --project tools/Balance -- --levels 1,3,6 [--seeds 50] [--power 2] [--workers 8]
          --levels    the levels to play
          --seeds     battles of each level
          --power     the hero's health and attack, as a multiple of the base
          --workers   battles at the same time
        """;

    /// <returns>None when there is anything that it doesn't understand.</returns>
    public static Order? Read(string[] args)
    {
        var order = new Order([], 50, 1, Environment.ProcessorCount, false);
        for (var i = 0; i + 1 < args.Length; i += 2)
        {
            var value = args[i + 1];
            try
            {
                order = args[i] switch
                {
                    "--levels" => order with { Levels = Array.ConvertAll(value.Split(','), int.Parse) },
                    "--seeds" => order with { Seeds = int.Parse(value) },
                    "--power" => order with { Power = float.Parse(value) },
                    "--workers" => order with { Workers = Math.Max(1, int.Parse(value)) },
                    "--worker" => order with { IsWorker = bool.Parse(value) },
                    _ => throw new FormatException(),
                };
            }
            catch (FormatException)
            {
                return null;
            }
        }

        return args.Length % 2 == 0 && order.Levels.Length > 0 ? order : null;
    }
}
