namespace Gloamfield.Client.State;

/// <summary>What a player can take part in. The save file keeps these numbers.</summary>
public enum Participation { MonthCard, Fund, Baskets, Bank, FirstWeek, Tasks, SignIn }
