using Gloamfield.Balance;
using Gloamfield.Balance.Course;

// How hard the levels are, played by a plain player without a window.
// dotnet run -c Release --project tools/Balance -- --levels 1,3,6 --seeds 50
if (args is [Crew.WorkerCommand])
{
    Crew.Work();
    return 0;
}

if (args is [Month.WorkerCommand, var seed, var days, var player, var isPatient, var kept])
{
    Month.Work(int.Parse(seed), int.Parse(days), Enum.Parse<PlayerKind>(player), bool.Parse(isPatient), kept.Length > 0 ? kept : null);
    return 0;
}

if (Order.Read(args) is not { Command: "report" or "check" or "need" or "course" } order)
{
    Console.Error.WriteLine(Order.Usage);
    return 1;
}

if (order.Command == "course")
    return await Month.Run(order) ? 0 : 1;

using var crew = new Crew(order.Workers);
if (order.Command == "check")
    return await Check.Run(order, crew) ? 0 : 1;
await (order.Command == "need" ? NeedSearch.Run(order, crew) : Report.Run(order, crew));
return 0;
