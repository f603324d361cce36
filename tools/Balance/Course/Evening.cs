namespace Gloamfield.Balance.Course;

/// <summary>How the player stands at the end of a day, and what the day was like.</summary>
/// <param name="Day">From 1.</param>
/// <param name="Passed">Main levels.</param>
/// <param name="Sources">Of his power, in words.</param>
/// <param name="Income">The day's, in words.</param>
/// <param name="Refusals">Calls that the game offered and the server refused.</param>
/// <param name="Errors">What the game has logged.</param>
internal sealed record Evening(
    int Day, int Passed, double Power, string Sources, string Income, List<Fight> Fights, List<string> Refusals, List<string> Errors);
