using Gloamfield.Balance;

// How hard the levels are, played by a plain player without a window.
// dotnet run -c Release --project tools/Balance -- --levels 1,3,6 --seeds 50
if (args is [Crew.WorkerCommand])
{
    Crew.Work();
    return 0;
}

if (Order.Read(args) is not { Command: "report" or "check" or "need" } order)
{
    Console.Error.WriteLine(Order.Usage);
    return 1;
}

using var crew = new Crew(order.Workers);
if (order.Command == "check")
    return await Check.Run(order, crew) ? 0 : 1;
await (order.Command == "need" ? NeedSearch.Run(order, crew) : Report.Run(order, crew));
return 0;
