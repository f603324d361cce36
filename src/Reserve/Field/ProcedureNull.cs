namespace Gloamfield.Reserve.Field;

/// <summary>The game stands in the empty scene and does nothing, behind the loading view.</summary>
public sealed class ProcedureNull : LogicProcedureBase
{
    protected internal override bool EndsLoading => false;
}
