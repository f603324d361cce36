/*
 * Pairs a chest of the day with what a click on it does. A due chest opens a dialog that calls
 * OpenBox back with 0 or 1, one still to come only shows its contents, and a claimed one does
 * nothing.
 */
using Gloamfield.Client.Screens.Hub;
using static Gloamfield.Client.Util.Const.Path;
using static Gloamfield.Client.Util.Utils;

namespace Gloamfield.Client.Screens.Events;

/// <summary>A chest on the track of the Special of the Day.</summary>
public sealed class DailyChallengeBox(RecordChest chest)
{
    public TrackBox OnTrack => ChapterTrack.BoxOf(chest.Level, chest.Goal, chest.State);

    /// <param name="place">Where it stands.</param>
    public void OnClickBox(Transform place)
    {
        if (chest.State == RewardState.Due)
            UI.OpenUI(PrefabUI.DailyChallengeDouble, new UIParameter.DailyChallengeDouble { dic = chest.Rewards, btnCallBack = OpenBox });
        else if (chest is { State: RewardState.ToCome, Rewards.Count: > 0 })
            ViewBox(place);
    }

    private void ViewBox(Transform place) => UICommonInfo.ShowBox(place, chest.Rewards);

    /// <param name="isAd">1 after a film, else 0.</param>
    private void OpenBox(int isAd) => ClientEntry.Global.Stage.Begin(async () =>
    {
        // Request builds a new object at each read, so it is kept in a local before AdReward is
        // set on it.
        var request = chest.Request;
        request.AdReward = isAd;
        if (await ClientEntry.Global.RpcDayChallengeGain(request) != null)
            Utils.Game.PopRewardUI(ClientEntry.Global.cacheNewItem);
    });
}
