using Gloamfield.Balance;

// How hard the levels are, played by a plain player without a window. It prints figures as "name: value", one a line.
// dotnet run -c Release --project tools/Balance -- --levels 1,3,6 --seeds 50
if (Order.Read(args) is not { } order)
{
    Console.Error.WriteLine(Order.Usage);
    return 1;
}

if (order.IsWorker)
{
    Crew.Work(order);
    return 0;
}

foreach (var level in order.Levels)
    Report.Print(level, Crew.Play(order, level));
return 0;
