namespace Gloamfield.Client.Framework;

/// <summary>A battle, which runs in its scene.</summary>
public sealed class ProcedureBattle : LogicProcedureBase;
