/*
 * Takes one chest from opening to prizes. OnInitDisplay holds the fight, gets the draw, fills the
 * ring and wires its events and the buttons; without a draw the display closes at once.
 * OnClickGoBtn, reached by button, Escape or a film, spins the draw first and only then lets the
 * ring act out the winners. The ring answers through Hit, Found and Stopped, and Stopped puts the
 * result view in place of the table. startGo parts the time before the spin from the time after it
 * and never returns to false.
 */
using Gloamfield.Client.Battles;
using Gloamfield.Client.Battles.Turntable;
using Gloamfield.Engine.Motion;
using static Gloamfield.Client.Util.Utils.UI;

namespace Gloamfield.Client.Screens.Battles.Turntable;

/// <summary>The turntable that a chest opens. The fight stands still until the player has spun it and taken what he has won.</summary>
public sealed class UIMarquee : UIDisplay<Utils.UIParameter.UIMarquee>
{
    public const int MaxRollADLevel = 10;

    private const float AnimTime = 2; // real seconds in which the gold is counted
    private const float closeTime = 13; // no run takes so long
    private const float RacingLamps = 16; // steps a second
    private const float RattleAngle = 5;
    private const float RattleSeconds = 0.07f;

    /// <summary>All that the prizes cover at the end.</summary>
    public SceneObject Table = null!;

    public Label titleLabel = null!;
    public MarqueeRing Root = null!;
    public MarqueeLamps lamps = null!;
    public Image chest = null!;

    // The rim, by kind

    public SceneObject GoldObj = null!;
    public SceneObject SkillObj = null!;

    /// <summary>Sparks around the chest while the lights run.</summary>
    public SceneObject EffObj = null!;

    /// <summary>The gold that comes with weapons.</summary>
    public SceneObject goldObj = null!;

    public Label GoldAnimText = null!;

    /// <summary>What is there until the lights run.</summary>
    public SceneObject Offer = null!;

    public UILogicButton GoBtn = null!;
    public UILogicButton OnClickADBtn = null!;
    public SceneObject monthCardobj = null!;
    public Label ADCountTips = null!;
    public ADRollLevel rollLevel = null!;
    public UILogicButton HelpBtn = null!;
    public ADRollDescPage adRollRatePage = null!;
    public Label TipsText = null!;

    /// <summary>Skips the run.</summary>
    public UILogicButton OnClickBgBtn = null!;

    /// <summary>The way out when something has gone wrong: the lights don't stop, or the server gives no diamonds.</summary>
    public UILogicButton forceCloseBtn = null!;

    public UIMarqueeResultVIew InforObj = null!;

    private Tween _goldCount;
    private Tween _deadline;

    // For testers, in the template: every chest gives so many prizes

    public bool OpenTest { get; set; }

    public int TestNum { get; set; } = -1;

    public TurntableDraw Draw { get; private set; } = null!;

    public string FilmPlace => Battle.FilmPlaceOf(DisplayData.Type);

    /// <summary>The lights run, or have.</summary>
    public bool startGo { get; private set; }

    public void OnClickGoBtn()
    {
        if (startGo)
            return;
        startGo = true;
        // Has to come before the spin and the jackpot test below, which reads RewardCount. With -1
        // the draw keeps its own count.
        if (OpenTest && TestNum != -1)
            Draw.RewardCount = TestNum;
        Draw.Spin();
        Root.Run(Draw.indexList, isJackpot: Draw.RewardCount == TurntableDraw.MostPrizes);
        Offer.Active = false;
        EffObj.Active = TipsText.Object.Active = true;
        // Escape follows this button too: while it is hidden, OnClickBackGround can't skip the
        // run.
        OnClickBgBtn.Object.Active = ClientEntry.Global.FuncUnLock(Function.TurnTableSkip);
        lamps.Pace = RacingLamps;
        // Starts at one end of the swing, so that the tween to +5 and back rocks the chest evenly
        // about its upright position.
        chest.Transform.LocalRotation = -RattleAngle;
        AutoKillTweener(Stage.Tweens.Rotate(chest.Transform, RattleAngle, RattleSeconds).Ease(Ease.InOutSine).BackAndForth().InRealTime());
        // Counts real seconds, and is called off in SetInforShowData once the ring has stopped.
        // Only a run that outlasts it brings up the button.
        _deadline = Stage.Tweens.Pause(closeTime).InRealTime().OwnedBy(this).OnDone(() => forceCloseBtn.Object.Active = true);
        if (Draw is WeaponDraw { CurGold: > 0 } weapons)
            CountGold(weapons.CurGold);
    }

    /// <summary>Escape loses no prize: it does what comes next.</summary>
    protected internal override void OnClickBackGround()
    {
        // Topmost first: the odds page may lie open before the spin, and Escape must close it
        // rather than spin the chest.
        if (adRollRatePage.Object.Active)
            adRollRatePage.Hide();
        else if (InforObj.Object.Active)
            InforObj.OnClickClose();
        else if (!startGo)
            OnClickGoBtn();
        else if (OnClickBgBtn.Object.Active)
            InterruptAnim();
    }

    protected override void PlayOpenSound() => Utils.Sound.PlaySound(Audio.AudioIDType.TurntableShow);

    protected override void OnInitDisplay()
    {
        ChannelLogic.SendAnalyticsPageEvent(AnalyticsPage.Turntable);
        // Comes before the draw, so the early way out below has held the fight as well;
        // OnDestoryDisplay is the counterpart that resumes it.
        HoldFight(FightUIState.TurnTable);
        if (TurntableDraw.OpenUsingSparedFilm(Battle.Instance, DisplayData.Type) is not { } draw)
        {
            CloseSelf();
            return;
        }

        // ShowChest and UpdateADModel read Draw, so it is set before they run.
        Draw = draw;
        Root.Fill(draw);
        Root.Hit += OnHit;
        // Found comes after a skipped run and a full one alike, before the remaining winners are
        // marked. From then until the prizes show, Escape does nothing.
        Root.Found += () => OnClickBgBtn.Object.Active = TipsText.Object.Active = false;
        Root.Stopped += SetInforShowData;
        GoBtn.Clicked += OnClickGoBtn;
        OnClickADBtn.Clicked += OnClickAD;
        HelpBtn.Clicked += adRollRatePage.Show;
        OnClickBgBtn.Clicked += InterruptAnim;
        forceCloseBtn.Clicked += CloseSelf;
        ShowChest();
        UpdateADModel();
    }

    protected override void OnDestoryDisplay() => ResumeFight();

    private void ShowChest()
    {
        var (title, closed, open) = DisplayData.Type switch
        {
            MarqueeType.Gold => ("Item_GoldChest", "chests/wood", "chests/wood-open"),
            MarqueeType.Diamond => ("Item_DiamondChest", "chests/gloam", "offers/diamond-chest"),
            _ => ("Item_WeaponChest", "chests/royal", "chests/royal-open"),
        };
        titleLabel.SetText(title);
        chest.Picture = Stage.Pictures.Find(closed);
        InforObj.openChest.Picture = Stage.Pictures.Find(open);
        SkillObj.Active = Draw is WeaponDraw;
        GoldObj.Active = !SkillObj.Active;
    }

    /// <summary>A film adds prizes to a chest of weapons, a few times a day.</summary>
    private void UpdateADModel()
    {
        var global = ClientEntry.Global;
        var filmsLeft = global.ADSkillTurnTableCount - global.storageData.turntableADCount;
        // Zero stands for no offer, whether the day's films are used up or the chest holds no
        // weapons. With a limit of 5 and 3 watched, 2 are left and the offer stands.
        var more = filmsLeft > 0 && Draw is WeaponDraw weapons ? weapons.adAddCount : 0;
        rollLevel.Object.Active = Draw is WeaponDraw && rollLevel.ShowCurrent() != null;
        monthCardobj.Active = OnClickADBtn.Object.Active = ADCountTips.Object.Active = more > 0;
        if (more == 0)
            return;
        GoBtn.textLabel!.SetText("Roll_Normal", Draw.RewardCount);
        OnClickADBtn.textLabel!.SetText("Roll_Ad", more);
        ADCountTips.SetText("PowerBuyRestAdTime", filmsLeft);
        ChannelLogic.ReportFilmOffer(FilmPlace);
    }

    private void OnClickAD() => Film.Before(FilmPlace, () =>
    {
        // The player may have spun or left before this callback runs; then no film is counted and
        // no prize added. Otherwise the prizes are added before the spin, which takes its winners
        // and the jackpot from the final count.
        if (startGo || IsClosed)
            return;
        ClientEntry.Global.AddTurnTableADCount();
        Draw.AddFilmPrizes();
        OnClickGoBtn();
    }, isForWave: true);

    private void CountGold(int gold)
    {
        goldObj.Active = true;
        _goldCount = Stage.Tweens.Value(GoldAnimText, 0, gold, AnimTime, static (label, counted) => label.SetNumber((int)counted, '+'))
            .InRealTime();
    }

    private void InterruptAnim()
    {
        // Completing the count, not just stopping it, leaves the full sum on the label.
        _goldCount.Kill(complete: true);
        Root.InterruptAnim();
    }

    private void OnHit()
    {
        // Winners of a skipped run follow each other after 0.15 seconds, but a punch lasts 0.25.
        // Finishing the old one first keeps the new one from starting at a scale still swollen.
        Stage.Tweens.Kill(this, nameof(OnHit), complete: true);
        Stage.Tweens.PunchScale(chest.Transform, new(0.2f), 0.25f).InRealTime().OwnedBy(this).Named(nameof(OnHit));
    }

    private void SetInforShowData()
    {
        // The lights did stop, so the deadline must not bring up the way out over the prizes.
        _deadline.Kill();
        Table.Active = false;
        InforObj.Show(this);
    }
}
