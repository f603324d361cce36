using Gloamfield.Client.Battles;
using static Gloamfield.Shared.Tables.TableDefine.Level;

namespace Gloamfield.Client.Screens.Battles.Results;

/// <summary>Offers all rewards of a battle once more, for a film: not after every battle, and more often after a victory.</summary>
public sealed class LevelResultDouble : Component
{
    private const float MarkSeconds = 0.5f;

    public UILogicButton DoubleBtn = null!;
    public SceneObject monthCardobj = null!;

    /// <summary>Says that it has been done.</summary>
    public FadeGroup doubleTag = null!;

    /// <summary>The server has paid once more.</summary>
    public event Action? Doubled;

    private static string FilmPlace => SDKDefine.AdType_LevelDoubleResult + (int)Battle.Instance.levelType;

    /// <summary>Decides whether to offer it. That counts, whether the player wants it or not.</summary>
    /// <param name="hasRewards">There is anything to double.</param>
    public void Decide(bool isVictory, bool hasRewards)
    {
        var isOffered = hasRewards && ClientEntry.Global.HasAdBtn(MonthCardBannerType.UILevelSettle, Victory: isVictory);
        doubleTag.Object.Active = false;
        monthCardobj.Active = DoubleBtn.Object.Active = isOffered;
        if (Battle.Instance.levelType == LevelType.Normal)
            Count(isVictory, isOffered);
        if (!isOffered)
            return;
        DoubleBtn.Clicked += OnClickDoubleReward;
        ChannelLogic.ReportFilmOffer(FilmPlace);
    }

    /// <summary>Main levels have only so many offers a day, and some defeats lie between two that get one.</summary>
    private static void Count(bool isVictory, bool isOffered)
    {
        var global = ClientEntry.Global;
        var counts = global.storageData;
        if (counts.levelDoubleRewardCount > global.GetLimitCount())
            return;
        if (!isVictory && (isOffered || counts.levelPassDoubleIntervalCount <= global.GetIntervalCount()))
            global.AddlevelPassDoubleIntervalCount(isOffered);
        if (isOffered)
            global.AddLevelDoubleRewardCount();
    }

    private void OnClickDoubleReward() => Film.Before(FilmPlace, () =>
    {
        if (DoubleBtn.Object.Active)
            Stage.Begin(Double);
    });

    private async Task Double()
    {
        if (await ClientEntry.Global.RpcLevelSettleADReward() && !IsDestroyed)
            ShowDoubled();
    }

    private void ShowDoubled()
    {
        Doubled?.Invoke();
        monthCardobj.Active = DoubleBtn.Object.Active = false;
        doubleTag.Object.Active = true;
        doubleTag.Alpha = 0;
        doubleTag.Transform.LocalScale = new(2);
        Stage.Tweens.Fade(doubleTag, 1, MarkSeconds).InRealTime().OwnedBy(this);
        Stage.Tweens.Scale(doubleTag.Transform, 1, MarkSeconds).InRealTime().OwnedBy(this);
    }
}
