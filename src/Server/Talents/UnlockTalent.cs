/*
 * Moves the player one step along one of two tracks, each kept in EvolveData as the id of its last
 * unlocked row. The checks and the payment come before the progress is changed, so a refusal
 * leaves both tracks as they were.
 */
using static Gloamfield.Shared.Tables.TableDefine;

namespace Gloamfield.Server.Talents;

/// <summary>Unlocks the next talent for gold or a video. Asked for one that is unlocked, it unlocks the key talent beside it.</summary>
public sealed class UnlockTalent() : Handler<TalentClaim, EvolveData>(CallNames.rpc_up_evolve)
{
    public override EvolveData Handle(Player player, TalentClaim request)
    {
        Refuse.Unless(request.Ad is 0 or 1, err.BadInput);
        var row = player.Tables.Row<DREvolved>(request.Evolve);
        var progress = player.Get<EvolveData>();
        // The request does not say which track it means: with Commons at 5, row 5 asks for the key
        // talent and row 6 for the ordinary one.
        var isKey = row.Id <= progress.Commons;
        Refuse.If(isKey && (row.KeyEVO <= 0 || row.Id <= progress.Special), err.AlreadyRecieved);
        Refuse.Unless(TalentTree.IsNext(row, isKey, progress), err.PreNotFinish);
        Refuse.If(player.Wallet.Level < row.Level, err.LevelNotEnough);

        Pay(player, row, isKey, byVideo: request.Ad == 1);
        if (isKey)
            progress.Special = row.Id;
        else
            progress.Commons = row.Id;
        player.Progress.Raise(TaskMainType.UnlockTalentCount);
        if (isKey)
            player.Progress.Raise(TaskMainType.UnlockBigTalentCount);
        return progress;
    }

    private static void Pay(Player player, DREvolved row, bool isKey, bool byVideo)
    {
        if (!byVideo)
        {
            var (item, count) = TalentTree.Price(row, isKey);
            player.Goods.Take(item, count);
            return;
        }

        // A video pays for ordinary talents only, up to the row named in the constants.
        Refuse.If(isKey || row.Id > player.Tables.Constant(consts.NormalTalentNoGoldId), err.NotAllowed);
        player.Videos.Use(nameof(UnlockTalent), player.Tables.Constant(ConstType.TalentAdTimesMaxLimit));
    }
}
