/*
 * Fills and places the card for one talent node, and passes the wish to unlock on to its owner
 * through OnClickUnlock. InitInfo opens the card for a newly chosen node, while UpdateInfo only
 * redraws it when gold, items or level change. It pays for nothing itself.
 */
using Gloamfield.Shared.Schema;

namespace Gloamfield.Client.Screens.Growth;

/// <summary>The card beside a talent: what it does, and its price or what it still needs.</summary>
public sealed class TalentInfo : ComponentBase
{
    public Bubble Bg = null!;
    public Label talentName = null!;
    public Label talentEffect = null!;
    public Label talentDesc = null!;
    public Label needs = null!;
    public SceneObject UnLockBtn = null!;
    public PriceButton btn = null!;
    public UILogicButton adBtn = null!;

    /// <summary>The player wants it: 0 for its price, 1 for the film that he has seen.</summary>
    public Action<int>? OnClickUnlock { get; set; }

    private static GlobalComponent Global => ClientEntry.Global;

    public void InitInfo(TalentNode node)
    {
        // Runs first because the film report and the focus below depend on what it has set for
        // this talent.
        UpdateInfo(node);
        btn.Agreement.To(null); // he has chosen another
        Bg.PointAt(node.Transform);
        if (adBtn.Object.Active)
            ChannelLogic.ReportFilmOffer(SDKDefine.AdType_UnlockTalent);
        if (node.Talent.IsOffered)
            Stage.Ui.Focus.MoveTo(btn.button);
    }

    /// <summary>Shows the talent as it stands now, without popping up again.</summary>
    public void UpdateInfo(TalentNode node)
    {
        var talent = node.Talent;
        talentName.SetText(talent.Look.Name);
        talentEffect.SetText(talent.Look.Effect, talent.Amount);
        talentDesc.SetText(talent.Look.Desc);
        needs.ShowWithin(talent.IsOffered || talent.IsLearned ? null : Missing(talent));

        UnLockBtn.Active = talent.IsOffered;
        var (item, count) = talent.Price;
        btn.ShowCost(item, count, Global.GetOwned(item));
        // A film can replace the price only for plain talents, and only up to the step set in the
        // constants table.
        adBtn.Object.Active = talent is { IsOffered: true, IsKey: false }
            && talent.Row.Id <= Const.GetTableConst(consts.NormalTalentNoGoldId);

        Bg.Side = talent.IsKey ? Bubble.Place.Left : Bubble.Place.Right;
        Bg.Target = node.Transform;
    }

    public void OnCloseWindom() => Bg.Hide();

    public void OnClickAdUnlockBtn()
    {
        // Without a film left to watch, the click does nothing.
        if (Global.HasAddTalentAd())
            Film.Before(SDKDefine.AdType_UnlockTalent, () => OnClickUnlock?.Invoke(1));
    }

    protected override void CpnAwake()
    {
        btn.OnClick = () => OnClickUnlock?.Invoke(0);
        adBtn.Clicked += OnClickAdUnlockBtn;
    }

    private static string Missing(Talent talent)
    {
        // The player level is named first, even if an earlier talent is missing too.
        if (Global._Wallet.Level < talent.Row.Level)
            return Utils.Text.GetLanguageText("Talents_NeedsLevel", talent.Row.Level);
        // With 12 plain talents learned, the key talent of step 10 is held up by an earlier key
        // talent, while that of step 15 still waits for the plain steps before it.
        var lacksKey = talent.IsKey && talent.Row.Id <= Global._EvolveInfo.Commons;
        return Utils.Text.GetLanguageText(lacksKey ? "Talents_NeedsKey" : "Talents_NeedsEarlier");
    }
}
