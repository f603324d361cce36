namespace Gloamfield.Reserve.Web;

/// <summary>Holds the next scene back until all checks of the login are passed.</summary>
public sealed class ProcedureBeforeEnterGame : LogicProcedureBase
{
    protected internal override void OnUpdate()
    {
        if (ClientEntry.Global.LoginCheckData.IsAllChecked())
            ChangeState<ProcedureLoadScene>();
    }
}
