namespace Gloamfield.Client.Framework;

/// <summary>The main screen and all that opens from it.</summary>
public sealed class ProcedureMain : LogicProcedureBase;
