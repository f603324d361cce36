/*
 * Button that gives a magnet or a bomb for a film while CanViewCount is above zero. It hides
 * itself when nothing is left, and follows the battle's OnRefreshUI event from its start until it
 * is destroyed.
 */
using Gloamfield.Client.Battles;
using Gloamfield.Client.Screens.Battles.Choice;

namespace Gloamfield.Client.Screens.Battles.Offers;

/// <summary>Gives a bomb or a magnet for a film, as often as the level and the hero's talents allow.</summary>
public sealed class UIBattleADBtn : Component
{
    public UILogicButton Button = null!;
    public CountBadge Count = null!;

    public Battle.ADType curType { get; set; } = Battle.ADType.Invalid;

    private int CanViewCount
    {
        get
        {
            var allowed = Battle.Instance.Level.AdProp;
            var extra = curType == Battle.ADType.Magnet ? ClientEntry.Global.AdMagnetCount : ClientEntry.Global.AdBombCount;
            // With 1 allowed by the level, 1 extra and 1 used, 1 is left. A type beyond the
            // level's list gets 0 whatever the extra, and the result never falls below 0.
            return (int)curType < allowed.Count ? Math.Max(0, allowed[(int)curType] + extra - Battle.Instance.GetADCount(curType)) : 0;
        }
    }

    protected override void OnWoken() => Button.Clicked += OnClickAD;

    protected override void OnStarted()
    {
        OnRefreshUI();
        // With nothing to offer at the start it does not subscribe, so a later refresh of the
        // battle will not bring the button back.
        if (!Object.Active)
            return;
        Battle.Instance.OnRefreshUI += OnRefreshUI;
        ChannelLogic.ReportFilmOffer($"{curType}");
    }

    protected override void OnDestroyed()
    {
        // The battle may be gone before its HUD. Removing a handler that was never added does
        // nothing.
        if (Battle.IsValid())
            Battle.Instance.OnRefreshUI -= OnRefreshUI;
    }

    private void OnRefreshUI()
    {
        Object.Active = Battle.IsValid() && CanViewCount > 0;
        if (Object.Active)
            Count.SetCount(CanViewCount);
    }

    private void OnClickAD()
    {
        if (Battle.Instance.GameOver || !Battle.Instance.HasRoomForPage || CanViewCount == 0)
            return; // nothing hurts a boss who makes his entrance
        Film.Before($"{curType}", () =>
        {
            // Counted only once the film's callback runs, and before the refresh below, which
            // reads the new count.
            Battle.Instance.AddADCount(curType);
            if (curType == Battle.ADType.Magnet)
                Battle.Instance.PickMagnet();
            else
                Battle.Instance.PickBomb(kill: false, light: true);
            OnRefreshUI();
        }, isForWave: true);
    }
}
