/*
 * Page that offers weapon choices for a film and holds the fight while it is open. The fight is
 * held on opening and resumed on destruction; after the film the battle HUD starts the choices,
 * the use is counted and the page closes.
 */
using Gloamfield.Client.Screens.Battles.Choice;
using Gloamfield.Client.Screens.Battles.Hud;
using static Gloamfield.Client.Util.Utils.UI;

namespace Gloamfield.Client.Screens.Battles.Offers;

/// <summary>At the start of a battle: three weapon choices for a film, a few times a day.</summary>
public sealed class UISuppressingFire : UIDisplay
{
    private const string FilmPlace = SDKDefine.AdType_OpenFire;

    public UILogicButton FilmBtn = null!;
    public UILogicButton GiveUpBtn = null!;

    /// <summary>Offers left today.</summary>
    public CountBadge Count = null!;

    /// <summary>On: no more of them today.</summary>
    public Toggle todayTipsToggle = null!;

    protected internal override void OnClickBackGround() => CloseSelf();

    protected override void OnInitDisplay()
    {
        var global = ClientEntry.Global;
        HoldFight(FightUIState.SuppressingFire);
        ChannelLogic.ReportFilmOffer(FilmPlace);
        // Set silently and before Changed is hooked, so showing the stored choice does not write
        // it back.
        todayTipsToggle.SetSilently(global.SuppressingFireNoPopOneDay);
        todayTipsToggle.Changed += isOn => global.SuppressingFireNoPopOneDay = isOn;
        // The time is stamped on opening, whether or not a film follows; the count rises only
        // after one.
        global.SuppressingFireTime = Utils.TimeHelp.CurTime;
        Count.SetCount(Const.GetTableConst(ConstType.SuppressingFire_Limit) - global.SuppressingFireCount);
        FilmBtn.Clicked += OnClickADUse;
        GiveUpBtn.Clicked += CloseSelf;
    }

    /// <summary>
    /// Tied to destruction and not to a button, so the hold ends whichever way the page was closed.
    /// </summary>
    protected override void OnDestoryDisplay() => ResumeFight();

    private void OnClickADUse() => Film.Before(FilmPlace, () =>
    {
        // The page or the HUD may be gone when the film ends; then nothing is given and nothing
        // counted.
        if (IsClosed || FindUI(Const.Path.PrefabUI.UIBattle) is not UIBattle hud)
            return;
        hud.SuppressingFire();
        ClientEntry.Global.AddSuppressingFireCount();
        CloseSelf();
    });
}
