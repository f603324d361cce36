namespace Gloamfield.Reserve.Web;

/// <summary>Notes the channels that everybody joins, and asks where their service is.</summary>
public sealed class ProcedureConnectBroadcast : LogicProcedureBase
{
    protected internal override void OnEnter()
    {
        base.OnEnter();
        ClientEntry.BroadcastChannelManager.InitPrebuildChannel();
        HttpRequest.Broadcast.RequestGetBroadcastConfig();
    }
}
