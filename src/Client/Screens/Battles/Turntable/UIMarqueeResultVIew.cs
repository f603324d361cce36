/*
 * Presents what a turntable draw has won and pays it out. Show has to come first, because Draw,
 * Type and Amount are read through the UIMarquee it stores. A WeaponDraw is granted within Show; a
 * TreasureDraw is paid by AddRes, reached from the collect button or after a film. Gold goes to
 * the battle at once, diamonds only when the server agrees. Both paid ways end in PlayAnim, which
 * closes the owner.
 */
using Gloamfield.Client.Battles;
using Gloamfield.Client.Battles.Turntable;
using Gloamfield.Client.Screens.Battles.Choice;
using Gloamfield.Client.Screens.Battles.Hud;
using Gloamfield.Engine.Templates;

namespace Gloamfield.Client.Screens.Battles.Turntable;

/// <summary>The chest is open. Weapons are the hero's at once; gold and diamonds when they are collected.</summary>
public sealed class UIMarqueeResultVIew : Component
{
    private const float FirstCardAfter = 0.3f;
    private const float CardInterval = 0.22f;

    public Image openChest = null!;
    public Label headline = null!;

    /// <summary>For an evolution or a jackpot.</summary>
    public SceneObject confetti = null!;

    // Weapons come on cards, one below the other; gold and diamonds side by side

    public SceneObject RewardRoot = null!;
    public Template Infor = null!;
    public SceneObject TreasureRoot = null!;
    public Template Treasure = null!;

    /// <summary>All gold or diamonds together.</summary>
    public SceneObject total = null!;

    public Image totalIcon = null!;
    public Label totalLabel = null!;
    public UILogicButton CollectBtn = null!;
    public UILogicButton TripleBtn = null!;
    public SceneObject monthCardobj = null!;
    public CountBadge ADCountRoot = null!;

    private UIMarquee _belongUI = null!;
    /// <summary>
    /// True from the request for diamonds until its answer. AddRes and OnClickAD both return while
    /// it is set, so a second click can't ask twice for the same prize.
    /// </summary>
    private bool _isClaiming;

    private TurntableDraw Draw => _belongUI.Draw;

    private MarqueeType Type => _belongUI.DisplayData.Type;

    /// <summary>Gold or diamonds, with what a film has made of them.</summary>
    private int Amount => Draw is TreasureDraw treasure ? treasure.Value : ((WeaponDraw)Draw).CurGold;

    public void Show(UIMarquee belongUI)
    {
        _belongUI = belongUI;
        Object.Active = true;
        Utils.Sound.PlaySound(Audio.AudioIDType.DrawCard);
        // A draw with TurntableDraw.MostPrizes entries is a jackpot, and that headline wins over
        // an evolution among the same prizes. The confetti takes either.
        var isJackpot = Draw.indexList.Count == TurntableDraw.MostPrizes;
        var hasEvolved = Draw.Won.Any(static prize => prize.IsEvolution);
        headline.SetText(isJackpot ? "Marquee_Jackpot" : hasEvolved ? "Marquee_Evolution" : "Marquee_Won");
        confetti.Active = isJackpot || hasEvolved;
        (RewardRoot.Active, TreasureRoot.Active) = (Draw is WeaponDraw, Draw is TreasureDraw);
        // Each entry of indexList names a slot on the wheel. For weapons the same position is also
        // looked up in Draw.Won, so Won needs at least as many prizes or ElementAt throws.
        for (var i = 0; i < Draw.indexList.Count; i++)
            AddPrize(i);
        ShowTotal();
        OfferTriple();
        (Draw as WeaponDraw)?.Grant();
        // Amount is read when the button is clicked, not here, so prizes that a film adds in the
        // meantime are taken home as well.
        if (Type == MarqueeType.Diamond)
            belongUI.forceCloseBtn.Clicked += () => Battle.Instance.TakeHome((Const.DiamondID, Amount));
    }

    public void OnClickClose() => AddRes();

    protected override void OnWoken()
    {
        CollectBtn.Clicked += OnClickClose;
        TripleBtn.Clicked += OnClickAD;
    }

    private void AddPrize(int place)
    {
        var slot = _belongUI.Root.ItemList[Draw.indexList[place]];
        var shown = Draw is WeaponDraw ? AddCard(place, slot) : AddTreasure(slot);
        // The first prize opens after 0.3 seconds, the second after 0.52, the third after 0.74.
        // The animation and the sound get the same delay, so a change belongs in this sum and not
        // in one of them.
        var delay = FirstCardAfter + place * CardInterval;
        var sound = Draw is WeaponDraw ? Audio.AudioIDType.TurntableShow : Audio.AudioIDType.TurntablePick;
        shown.Add(new UIOpenAnim { From = 0.3f, Delay = delay });
        Stage.Tweens.Pause(delay).InRealTime().OwnedBy(this).OnDone(() => Utils.Sound.PlaySound(sound));
    }

    private SceneObject AddCard(int place, SetImageIcon slot)
    {
        var prize = Draw.Won.ElementAt(place);
        // Counts earlier cards of the same weapon, so that duplicates show rising numbers instead
        // of the same one. If MaxWeaponLevel were 5 and both prizes had an Amount of 3, the first
        // card would get 5 + 1 - 3 + 0 = 3 and the second 4.
        var wonBefore = Draw.Won.Take(place).Count(won => won.Id == prize.Id);
        var card = Infor.Create<MarqueeCard>(RewardRoot);
        card.SetSkillResultData(prize, Const.MaxWeaponLevel + 1 - prize.Amount + wonBefore, slot);
        return card.Object;
    }

    private SceneObject AddTreasure(SetImageIcon slot)
    {
        var cell = Treasure.Create<SetImageIcon>(TreasureRoot);
        cell.SetResultData(slot);
        return cell.Object;
    }

    /// <summary>
    /// Runs once in Show and again after a film, counting up from zero each time. A sum of zero
    /// hides the total. Three prizes give 0.3 + 3 * 0.22 = 0.96 seconds, so the count ends one
    /// interval after the last prize begins to open.
    /// </summary>
    private void ShowTotal()
    {
        var sum = Amount;
        total.Active = sum > 0;
        totalIcon.Picture = Stage.Pictures.Find(Type == MarqueeType.Diamond ? "items/diamond" : "items/gold");
        var seconds = FirstCardAfter + Draw.indexList.Count * CardInterval;
        Stage.Tweens.Value(totalLabel, 0, sum, seconds, static (label, counted) => label.SetNumber((int)counted, '+')).InRealTime();
    }

    private void OfferTriple()
    {
        // What is left of the limit. With a limit of 3 and 3 used it is 0, and the button and the
        // month card sign are both hidden; so they are for weapons and for a treasure already
        // tripled.
        var showCount = Const.GetTableConst(ConstType.LevelBoxTriple_Limit) - ClientEntry.Global.storageData.levelBoxTripleCount;
        monthCardobj.Active = TripleBtn.Object.Active = Draw is TreasureDraw { IsTripled: false } && showCount > 0;
        if (!TripleBtn.Object.Active)
            return;
        ADCountRoot.SetCount(showCount);
        ChannelLogic.ReportFilmOffer(_belongUI.FilmPlace);
    }

    /// <summary>What the film has earned stays earned when the server can't be reached at once.</summary>
    private void OnClickAD()
    {
        if (_isClaiming)
            return;
        Film.Before(_belongUI.FilmPlace, () =>
        {
            if (_belongUI.IsClosed)
                return;
            // The prizes are added before ShowTotal and AddRes, since both read Amount. The offer
            // is hidden first, so if the server then fails, the collect button is the way to try
            // again with the raised sum.
            ClientEntry.Global.AddLevelBoxTripleCount();
            Draw.AddFilmPrizes();
            monthCardobj.Active = TripleBtn.Object.Active = false;
            ShowTotal();
            AddRes();
        }, isForWave: true);
    }

    private void AddRes()
    {
        if (_isClaiming || _belongUI.IsClosed)
            return;
        // A WeaponDraw has had its Grant in Show, so closing is all that is left to do.
        if (Draw is not TreasureDraw)
        {
            _belongUI.CloseSelf();
            return;
        }

        if (Type == MarqueeType.Diamond)
        {
            Stage.Begin(AddDiamand);
            return;
        }

        Battle.Instance.AddGold(Amount);
        PlayAnim(gold: true);
    }

    /// <summary>The panel stays until the server has given them, or the player leaves them to the settlement.</summary>
    private async Task AddDiamand()
    {
        _isClaiming = true;
        _belongUI.forceCloseBtn.Object.Active = false; // until the server has answered, nobody knows who will pay
        var isGiven = await ClientEntry.Global.RpcLevelDiamondTurntable(Amount);
        // Cleared before the answer is looked at, so that after a refusal the collect button works
        // again. The sum is booked as paid only further down, after a yes.
        _isClaiming = false;
        if (!isGiven)
        {
            _belongUI.forceCloseBtn.Object.Active = true;
            return;
        }

        ClientEntry.Global.AddLevelDiamondBoxCount();
        Battle.Instance.DiamondsPaid += Amount;
        PlayAnim(gold: false);
    }

    /// <summary>
    /// Amount is handed to the battle screen before the owner closes. Without an open UIBattle
    /// there is no animation, but the panel closes all the same.
    /// </summary>
    private void PlayAnim(bool gold)
    {
        (Utils.UI.FindUI(Const.Path.PrefabUI.UIBattle) as UIBattle)?.PlayGetResAnim(gold, Amount);
        _belongUI.CloseSelf();
    }
}
