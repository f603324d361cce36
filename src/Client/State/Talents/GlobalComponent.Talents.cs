using Gloamfield.Shared.Schema;
using Gloamfield.Shared.Schema.Protocol;

namespace Gloamfield.Client.State;

// The talent tree.
public sealed partial class GlobalComponent
{
    public static event Action<EvolveData>? _EvolveInfoUpdate;

    /// <summary>How far the talents are unlocked.</summary>
    public EvolveData _EvolveInfo { get; private set; } = new();

    /// <summary>It is the next of its track, and the player's level is high enough.</summary>
    public bool IsTalentOffered(DREvolved row, bool isKey) => _Wallet.Level >= row.Level && TalentTree.IsNext(row, isKey, _EvolveInfo);

    /// <summary>It is offered, and the player can pay for it.</summary>
    public bool IsTalentDue(DREvolved row, bool isKey) =>
        IsTalentOffered(row, isKey) && TalentTree.Price(row, isKey) is var (item, count) && GetOwned(item) >= count;

    [InitialRequest(2)]
    public async Task<EvolveData?> RpcGetEvolveInfo() => TakeEvolveInfo(await Ask(C_SMsg.rpc_get_evolve, locks: false));

    /// <summary>Unlocks a talent, or the key talent beside one that is unlocked.</summary>
    /// <param name="callBack">Only called when the server has done it.</param>
    /// <param name="isad">1 after a film, else 0.</param>
    public async Task PrcUpEvolve(int cid, Action<bool> callBack, int isad)
    {
        SDKDefine.SetReason(SDKDefine.CR_Talent);
        var reply = await ShowingWalletAtOnce(() => Ask(C_SMsg.rpc_up_evolve, new TalentClaim(cid, isad)));
        if (TakeEvolveInfo(reply) != null)
            callBack(true);
    }

    private EvolveData? TakeEvolveInfo(EvolveData? progress)
    {
        if (progress == null)
            return null;
        _EvolveInfo = progress;
        heroModel.InitEvolvedDta();
        _EvolveInfoUpdate?.Invoke(progress);
        RedDotManage.Instance.UpdateRedHot(RedDotType.Talent);
        return progress;
    }
}
