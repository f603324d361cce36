using System.Globalization;
using Gloamfield.Bench;

// Prints figures as "name: value", one a line. The names stay, so that figures of different days can be compared.
if (args is not ["engine"])
{
    Console.Error.WriteLine("usage: dotnet run -c Release --project bench -- engine");
    return 1;
}

Print("engine.physics300.ms", PhysicsBench.MillisecondsPerStep(monsters: 300));
Print("engine.physics1000.ms", PhysicsBench.MillisecondsPerStep(monsters: 1000));
return 0;

static void Print(string name, double value) => Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{name}: {value:0.###}"));
