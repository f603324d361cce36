/*
 * Holds two separate records, the daily sign-in and the welcome gifts, and claims their rewards.
 * Both begin empty instead of null, so what is derived from them can be read before the server has
 * answered. A claim's reply replaces the whole record, then the red dot is refreshed. The welcome
 * gifts can also be replaced by a push.
 */
using Gloamfield.Shared.Schema;
using Gloamfield.Shared.Schema.Protocol;

namespace Gloamfield.Client.State;

// The daily sign-in, and the welcome gifts of new players.
public sealed partial class GlobalComponent
{
    /// <summary>The welcome gift of this row has been claimed.</summary>
    public static event Action<int>? _UpdateNewbieInfo;

    public SignInAward _SignInAward { get; private set; } = new();

    public NoviceSign NewbieInfo { get; private set; } = new();

    /// <summary>The welcome gifts have shown themselves in this run.</summary>
    public bool OpenNewBie { get => ClientEntry.Run.OpenNewBie; set => ClientEntry.Run.OpenNewBie = value; }

    public bool IsSignInDue => Utils.TimeHelp.AnotherDay(_SignInAward.SignTime);

    public IEnumerable<Goal> WelcomeGifts => Goals.Of(NewbieInfo, Utils.TimeHelp.CurTime, Utils.Table.LoadAll<DRNewbieReward>());

    public long WelcomeGiftsEnd => Days.Start(NewbieInfo.BeginTime, (int)Const.GetTableConst(consts.NoviceSignDurationDays));

    /// <summary>
    /// Over by time or by claims, whichever comes first. All holds for an empty list, so a table
    /// without gifts counts as over.
    /// </summary>
    private bool IsNoviceSignOver => Utils.TimeHelp.CurTime >= WelcomeGiftsEnd || WelcomeGifts.All(static gift => gift.IsClaimed);

    /// <summary>Claims today's reward.</summary>
    public Task<SignInAward?> PrcSignInSeven() => AskSignIn(C_SMsg.rpc_sign_in_seven, SDKDefine.CR_SignIn);

    /// <summary>Claims the next box for days signed in.</summary>
    public Task<SignInAward?> PrcSignInAward() => AskSignIn(C_SMsg.rpc_sign_in_award, SDKDefine.CR_SignInTotal);

    /// <summary>The boxes that are shown together with the next one.</summary>
    public List<DRSignInCumulative> GetCumulativeGroup()
    {
        var rows = Utils.Table.LoadAll<DRSignInCumulative>();
        // The next box only names the group: if it lies in group 2, all rows of group 2 are
        // returned, claimed ones included.
        var group = SignInBoxes.Next(_SignInAward, rows).Group;
        return [.. rows.Where(row => row.Group == group)];
    }

    public async Task<NoviceSign?> RpcReceiveNewbieSignInAward(int cid)
    {
        if (await AskForReward(C_SMsg.rpc_novice_sign_award, cid, SDKDefine.CR_NewSignIn) is not { } gifts)
            return null;
        NewbieInfo = gifts;
        RedDotManage.Instance.UpdateRedHot(RedDotType.NewbieSignIn);
        // Listeners get the row's id, and NewbieInfo is already the new one.
        _UpdateNewbieInfo?.Invoke(cid);
        return gifts;
    }

    private async Task<SignInAward?> AskSignIn(Call<Nothing, SignInAward> call, string reason)
    {
        if (await AskForReward(call, Nothing.Here, reason) is not { } record)
            return null;
        // Both calls answer with the full record, so nothing is merged.
        _SignInAward = record;
        RedDotManage.Instance.UpdateRedHot(RedDotType.SignIn);
        return record;
    }

    private void UpdateNewbieInfo(string content)
    {
        // The last readable message wins: if the third of three can't be read, the second is
        // taken; if none can, the present state stays.
        NewbieInfo = Pushed<NoviceSign>("UpdateNewbieInfo:", content).LastOrDefault(NewbieInfo);
        RedDotManage.Instance.UpdateRedHot(RedDotType.NewbieSignIn);
    }
}
