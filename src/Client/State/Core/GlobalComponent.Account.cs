using Gloamfield.Client.Net;
using Gloamfield.Shared.Schema;
using Gloamfield.Shared.Schema.Protocol;

namespace Gloamfield.Client.State;

// What the player does for his account as a whole: linking it, gift codes, and his rating of the game.
public sealed partial class GlobalComponent
{
    private const float LinkSignDelay = 0.35f;

    /// <summary>The identity that led to this account at the login; empty for a guest.</summary>
    public string GoogleID => User?.GoogleId ?? "";

    /// <summary>One has been linked since.</summary>
    public bool LinkGoogle { get; private set; }

    /// <summary>How far he has come with the thanks for a rating.</summary>
    public OnceStateType CommentState => (OnceStateType)UserInfo.Evaluation;

    /// <summary>Lets the player sign in; from then on that identity leads to this account.</summary>
    /// <param name="callback">Hears whether it does.</param>
    public void BindAccount(Action<bool> callback) =>
        ChannelLogic.GoogleLogin(account => Stage.Begin(async () => callback(await Link(account))));

    /// <summary>What the code gives comes as a reward notice.</summary>
    /// <param name="callback">Called when it was good.</param>
    public void RpcActiveRedeemCode(string code, Action? callback) => Stage.Begin(async () =>
    {
        SDKDefine.SetReason(SDKDefine.CR_CDK);
        if (!await Tell(C_SMsg.RpcActiveRedeemCode, code, words: reddomErrorCode, failed: fault => Report(fault.Message)))
            return;
        Report("成功");
        ClientEntry.initController.Front.ShowTip("Tips_GetCodeReward", isKey: true);
        callback?.Invoke();

        void Report(string result) => ChannelLogic.SendAnalyticsEvent(AnalyticsEvent.cdk, ("code", code), ("result", result));
    });

    /// <summary>Tells the server that the player has rated the game.</summary>
    public void PrcUpEvaluate(Action? _callback) =>
        Stage.Begin(async () => TakeRating((await Ask(C_SMsg.rpc_up_evaluate))?.Evaluation, _callback));

    /// <summary>Claims the thanks for it.</summary>
    public void PrcUpEvaluateReward(Action? _callback) => Stage.Begin(async () =>
    {
        SDKDefine.SetReason(SDKDefine.CR_Evalution);
        var reply = await ShowingWalletAtOnce(() => Ask(C_SMsg.rpc_get_evaluate_reward));
        TakeRating(reply?.Evaluation, _callback);
    });

    private static string WhyNotLinked(GameClientException fault) => fault switch
    {
        { IsRefusal: false } => "Tips_NetFail",
        { Message: ServerProtocol.GoogleNotAccepted } => "Setting_LinkRefused",
        _ => "Setting_LinkFailed",
    };

    private void TakeRating(int? state, Action? callback)
    {
        if (state == null)
            return;
        UserInfo.Evaluation = state.Value;
        callback?.Invoke();
    }

    /// <summary>Until the server has linked it, a reconnect still logs in as before.</summary>
    private async Task<bool> Link(AccountInfo account)
    {
        var front = ClientEntry.initController.Front;
        if (!account.sucess || _connection is not { Client: { } client, Session: { } session })
        {
            front.ShowTip("Tips_LoginFailed", isKey: true);
            return false;
        }

        try
        {
            using var wait = StandaloneGame.Instance!.Hold(LinkSignDelay);
            await client.LinkGoogleAsync(session, account.token);
            InitController.curAccount = account;
            return LinkGoogle = true;
        }
        catch (GameClientException fault)
        {
            Utils.Debugger.LogWarning(fault.Message);
            front.ShowTip(WhyNotLinked(fault), isKey: true);
            return false;
        }
    }
}
