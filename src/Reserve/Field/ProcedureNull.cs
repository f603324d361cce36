namespace Gloamfield.Reserve.Field;

/// <summary>The game stands in the empty scene and does nothing.</summary>
public sealed class ProcedureNull : LogicProcedureBase;
