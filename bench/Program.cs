using System.Globalization;
using Gloamfield.Bench;
using Gloamfield.Engine;
using Gloamfield.Engine.Graphics;
using Gloamfield.Shared;

// Prints figures as "name: value", one a line. The names stay, so that figures of different days can be compared.
// Build first: dotnet build -c Release. Without a desktop: xvfb-run -a dotnet run -c Release --project bench -- engine
try
{
    switch (args)
    {
        case ["engine"]:
            MeasureEngine();
            return 0;
        case ["battle"]:
            MeasureBattle();
            return 0;
        case ["hub"]:
            MeasureHub();
            return 0;
        case ["weapons"]:
            MeasureWeapons();
            return 0;
        default:
            Console.Error.WriteLine("usage: dotnet run -c Release --project bench -- engine|battle|hub|weapons");
            return 1;
    }
}
catch (NoScreenException fault)
{
    Console.Error.WriteLine(fault.Message);
    return 1;
}

static void MeasureEngine()
{
    Print("engine.physics300.ms", PhysicsBench.MillisecondsPerStep(monsters: 300));
    Print("engine.physics1000.ms", PhysicsBench.MillisecondsPerStep(monsters: 1000));
    Print("engine.bytes_per_step", StepBench.BytesPerStep());

    var content = ContentFolder.Find();
    using (var drawing = new DrawBench(content))
    {
        Print("engine.sprites.ratio", drawing.SpritesRatio());
        Print("engine.text.ms", drawing.TextMilliseconds());
    }

    using var start = new StartBench();
    Print("start.title_seconds", start.TitleSeconds());
}

static void MeasureHub()
{
    using (var hub = new HubBench())
    {
        var (name, milliseconds) = hub.SlowestOpening();
        Print("hub.open_ms.worst", milliseconds);
        Console.WriteLine($"hub.open_ms.worst_is: {name}");
        Print("hub.call_ms", hub.CallMilliseconds());
        Print("hub.idle_bytes_per_step", hub.IdleBytesPerStep());
    }

    new GameWindow("Bench", Color.Black, isHidden: true).Dispose(); // says so when there is no screen
    using var start = new StartBench();
    Print("hub.start_seconds", start.MainWorkSeconds());
    Print("hub.start_seconds.with_bars", start.MainSeconds());
}

static void MeasureBattle()
{
    var (battle, bare) = BattleBench.Measure(monsters: 300, shots: 200);
    Print("battle300.ms", battle.Milliseconds);
    Print("battle300.ratio", battle.Milliseconds / bare.Milliseconds);
    Print("battle300.bytes_per_step", battle.Bytes);
    Print("battle1000.ms", BattleBench.Measure(monsters: 1000, shots: 500).Battle.Milliseconds);
    var full = FullBattleBench.Measure();
    Print("battle.full.ms", full.Milliseconds);
    Print("battle.full.bytes_per_step", full.Bytes);
}

// A table: damage per second, and how strong that is beside the other weapons of the same level.
static void MeasureWeapons()
{
    Console.WriteLine($"{"weapon",-25}level      one    crowd     line    chase  strength");
    foreach (var result in WeaponBench.Measure())
    {
        Console.Write($"{result.Weapon.Name,-25}{result.Level + 1,5}");
        Console.Write(FormattableString.Invariant($"{result.One,9:0}{result.Crowd,9:0}{result.Line,9:0}{result.Chase,9:0}"));
        Console.WriteLine(FormattableString.Invariant($"{result.Strength,10:0.00}"));
    }
}

static void Print(string name, double value) => Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{name}: {value:0.###}"));
