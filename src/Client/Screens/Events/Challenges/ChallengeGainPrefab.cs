/*
 * Shows one chest of a trial in an item cell and claims it on a click. SetData either hides the
 * component or stores the chest and draws its marks from the chest's state. OnClickItem reads the
 * state again: due claims, to come tells more, claimed does nothing.
 */
using Gloamfield.Client.Screens.Hub;
using static Gloamfield.Shared.Tables.TableDefine.Level;

namespace Gloamfield.Client.Screens.Events;

/// <summary>A chest on a trial's card: what is in it, above what it asks for.</summary>
public sealed class ChallengeGainPrefab : Component
{
    public ItemCommonPrefab cell = null!;
    public Image goalIcon = null!;
    public Label DecLabel = null!;

    /// <summary>
    /// Null until SetData has got a chest with rewards, so curState and OnClickItem can't be used
    /// before that.
    /// </summary>
    private RecordChest _chest = null!;

    public RewardState curState => _chest.State;

    public void SetData(RecordChest? chest)
    {
        // A card may have fewer chests than places, and null hides the spare one. Empty rewards
        // are turned away too, because Last below would throw on them.
        Object.Active = chest is { Rewards.Count: > 0 };
        if (!Object.Active)
            return;

        _chest = chest!;
        // The cell has room for one item, so of several rewards the last stands for the chest.
        var (item, count) = _chest.Rewards.Last();
        cell.UpdateData(item, count);
        cell.IsReceive(curState == RewardState.Due, curState == RewardState.Claimed);
        cell.IsLocked = curState == RewardState.ToCome;
        cell.redDot.Active = curState == RewardState.Due;
        cell.OnClick = OnClickItem;
        var box = ChapterTrack.BoxOf(_chest.Level, _chest.Goal, curState);
        DecLabel.Text = box.Caption ?? $"{box.Goal}";
        goalIcon.Picture = Stage.Pictures.Find((PassType)_chest.Level.PassType switch
        {
            PassType.KillBoss => _chest.Level.Icon, // how much health he has left
            PassType.KillAmount => "icons/kills",
            _ => "icons/time",
        });
    }

    public void OnClickItem()
    {
        if (curState == RewardState.Due)
            Stage.Begin(RewardBox);
        else if (curState == RewardState.ToCome)
            cell.TellMore();
    }

    private async Task RewardBox()
    {
        // Null means the claim failed, and then nothing pops up. The new items are read only after
        // the answer.
        if (await ClientEntry.Global.RpcChallengeGain(_chest.Request) != null)
            Utils.Game.PopRewardUI(ClientEntry.Global.cacheNewItem);
    }
}
