/*
 * Clears what an earlier connection left in the HTTP client and the routes, then moves on at the
 * first HttpResponseEvent, whether it carries a message or an error code.
 */
namespace Gloamfield.Reserve.Web;

/// <summary>Prepares the HTTP client for envelopes, and waits for its first reply.</summary>
public sealed class ProcedureConnectServer : LogicProcedureBase
{
    protected internal override void OnEnter()
    {
        base.OnEnter();
        ClientEntry.HttpComponent.SetupPBRequestCustomDataHandle = null;
        ClientEntry.HttpComponent.ErrorCodeHandler = HttpRequest.DealErrorCode;
        HttpRequest.Reset();
        ClientEntry.Event.Subscribe(HttpResponseEvent.EventId, OnResponse);
    }

    protected internal override void OnLeave()
    {
        // Without this, later replies would change the state again after this step is over.
        ClientEntry.Event.Unsubscribe(HttpResponseEvent.EventId, OnResponse);
        base.OnLeave();
    }

    private static void OnResponse(object? sender, ClientEventArgs args) => ChangeState<ProcedureConnectBroadcast>();
}
