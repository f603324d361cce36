namespace Gloamfield.Client.Framework;

/// <summary>The title, until the player has entered the game.</summary>
public sealed class ProcedureMenu : LogicProcedureBase;
