/*
 * Decides after a battle whether its rewards may be had again for a film, and sees that through.
 * UILevelResult calls Decide as it opens; a press plays the film, a watched film starts the
 * request, and the server's consent raises Doubled and puts the tag in place of the button. The
 * counts behind the decision are in Global.storageData, so this component holds none itself.
 */
using Gloamfield.Client.Framework;
using Gloamfield.Client.Platform;
using Gloamfield.Client.Ui;
using Gloamfield.Client.Util;
using Gloamfield.Engine.Motion;
using Gloamfield.Engine.Scenes;
using Gloamfield.Engine.Ui;
using static Gloamfield.Shared.Tables.TableDefine;
using static Gloamfield.Shared.Tables.TableDefine.Level;

namespace Gloamfield.Client.Screens.Battle.Results;

using Battle = Gloamfield.Client.Battle.Battle;

/// <summary>Offers all rewards of a battle once more, for a film: not after every battle, and more often after a victory.</summary>
public sealed class LevelResultDouble : Component
{
    private const int LongFight = 420; // seconds after which even a defeat is worth an offer
    private const float MarkSeconds = 0.5f;

    public UILogicButton DoubleBtn = null!;
    public SceneObject monthCardobj = null!;

    /// <summary>Says that it has been done.</summary>
    public FadeGroup doubleTag = null!;

    /// <summary>The server has paid once more.</summary>
    public event Action? Doubled;

    private static string Film => $"AdType_LevelDoubleResult{(int)Battle.Instance.levelType}";

    /// <summary>Decides whether to offer it. That counts, whether the player wants it or not.</summary>
    public void Decide(bool isVictory)
    {
        doubleTag.Object.Active = false;
        // Only normal levels are subject to the limits in IsDue. A challenge makes no offer, and
        // the other types make one without counting it.
        monthCardobj.Active = DoubleBtn.Object.Active = Battle.Instance.levelType switch
        {
            LevelType.Normal => IsDue(isVictory),
            LevelType.Challenge => false,
            _ => true,
        };
        if (!DoubleBtn.Object.Active)
            return;
        // Attached only when there is an offer, and once per call of Decide, so a second call
        // would make one press play the film twice.
        DoubleBtn.Clicked += OnClickDoubleReward;
        ChannelLogic.GoogleEvent("adReward_show", ("ad_name", Film));
    }

    private static bool IsDue(bool isVictory)
    {
        var counts = ClientEntry.Global.storageData;
        var hasNoAds = ClientEntry.Global.GetPrivilege(PrivilegeType.NoAds) > 0;
        // Comes first, so that beyond the limit neither count is touched. Holders of the NoAds
        // privilege have limits of their own.
        if (counts.levelDoubleRewardCount > Const.GetTableConst(hasNoAds ? ConstType.PowerLevelDoubleLimit : ConstType.LevelDoubleLimit))
            return false;
        if (!isVictory)
        {
            // A defeat has two hurdles. Up to the interval limit it is only counted; beyond it the
            // fight must also have lasted: 419 seconds give no offer and change no count, 420 give
            // one.
            if (counts.levelPassDoubleIntervalCount <= Const.GetTableConst(hasNoAds ? ConstType.PowerLevelDoubleIntervalLimit : ConstType.LevelDoubleIntervalLimit))
            {
                ClientEntry.Global.AddlevelPassDoubleIntervalCount(false);
                return false;
            }

            if (Battle.Instance.FightTime < LongFight)
                return false;
            ClientEntry.Global.AddlevelPassDoubleIntervalCount(true);
        }

        ClientEntry.Global.AddLevelDoubleRewardCount();
        return true;
    }

    private void OnClickDoubleReward() => ChannelLogic.PlayVedio(Film, isWatched =>
    {
        // The button is hidden once the rewards are doubled, so a film that ends after that starts
        // no second request.
        if (isWatched && DoubleBtn.Object.Active)
            Stage.Begin(Double);
    });

    private async Task Double()
    {
        // The page may have been destroyed during the wait, so this is asked after the answer has
        // come.
        if (await ClientEntry.Global.RpcLevelSettleADReward() && !IsDestroyed)
            ShowDoubled();
    }

    private void ShowDoubled()
    {
        Doubled?.Invoke();
        monthCardobj.Active = DoubleBtn.Object.Active = false;
        doubleTag.Object.Active = true;
        // The tag starts invisible at twice its size, then fades in while it shrinks to normal.
        doubleTag.Alpha = 0;
        doubleTag.Transform.LocalScale = new(2);
        Stage.Tweens.Fade(doubleTag, 1, MarkSeconds).InRealTime().OwnedBy(this);
        Stage.Tweens.Scale(doubleTag.Transform, 1, MarkSeconds).InRealTime().OwnedBy(this);
    }
}
