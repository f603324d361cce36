/*
 * Keeps the bar in step with the player's user data, wallet and items. CpnAwake wires the clicks,
 * gives the counters their formats and fills in the current values; from then on the events it
 * listens to roll the counters to new ones. The power counter serves two amounts: ChangeBtn
 * switches it between energy and talent crystals, and IsTalent decides which updates may reach it.
 * _level keeps the level on show, by which WalletUpdate tells gained experience from a new level.
 */
using Gloamfield.Client.Net;
using Gloamfield.Shared.Schema;

namespace Gloamfield.Client.Screens.Hub;

/// <summary>The bar above all pages: who the player is, how far he has come and what he has. Its numbers roll.</summary>
public sealed class TopPrefab : ComponentBase
{
    /// <summary>
    /// The limit itself is still written in full: 10000 stays as it is, 10001 goes through
    /// FormatThousands.
    /// </summary>
    private const long LongestNumber = 10_000;
    private const float LevelUpDelay = 0.1f;

    public UILogicButton head = null!;
    public Image avatar = null!;
    public Label playername = null!;
    public Label playerlevel = null!;
    public Bar slider = null!;

    /// <summary>Energy, or crystals on the talent page.</summary>
    public TopCounter power = null!;

    public TopCounter gold = null!;
    public TopCounter gems = null!;
    public SceneObject timeobj = null!;
    public CountdownCommon countdown = null!;

    private RollingNumber _exp = null!;
    private long _level;
    private bool IsTalent;

    private static GlobalComponent Global => ClientEntry.Global;

    /// <summary>An amount as it fits into a counter.</summary>
    public static string ShortNumber(long value) => value > LongestNumber ? Utils.FormatThousands(value) : value.ToString();

    public override bool IsEnableUpdate1S() => true;

    /// <summary>Counts down to the next point of energy, which the server brings.</summary>
    public override void OnUpdate1S(float elapseSeconds)
    {
        // The countdown is hidden on the talent page, at full energy, and once the moment has
        // passed, until a later LastTime arrives.
        var next = Global._EnergeInfo.LastTime + Const.GetTableConst(consts.EnergyRecoveryTime);
        timeobj.Active = !IsTalent && Global._Wallet.Energe < Global.MaxPhysicalPower && Utils.TimeHelp.CurTime < next;
        if (timeobj.Active)
            countdown.Until(next);
    }

    public void ChangeBtn(bool istalent)
    {
        // Moving between two pages other than talent leaves the counter alone, even in the middle
        // of a roll.
        if (!istalent && !IsTalent)
            return;
        // This must change before power.Set, because the counter's Format reads it: 30 of at most
        // 60 shows as "30/60" for energy, but as "30" for crystals.
        IsTalent = istalent;
        power.icon.Picture = Stage.Pictures.Find(istalent ? "items/crystal" : "items/energy");
        power.plus.Active = power.button.Interactable = !istalent;
        power.Set(istalent ? Global.GetItemCount(Const.TalentCrystalID) : Global._Wallet.Energe);
        // Applies the one-second check now, so that the countdown does not lag behind the page.
        OnUpdate1S(0);
    }

    public void UpdateHead() => avatar.Picture = Stage.Pictures.Find(Global.GetBattleRole().Head);

    public void OnClickIconBtn() => Utils.UI.OpenUI(Const.Path.PrefabUI.UIRoleInfo);

    public void OnClickPower() => Utils.UI.OpenUI(Const.Path.PrefabUI.UICostCommon, new Utils.UIParameter.UICostCommon());

    public void OnClickGoldBtn() => UIMain.Jump(UIMain.PageType.Shop, (int)StoreType.Gold);

    public void OnClickGemsBtn() => UIMain.Jump(UIMain.PageType.Shop, (int)StoreType.Diamond);

    protected override void CpnAwake()
    {
        head.Clicked += OnClickIconBtn;
        power.button.Clicked += OnClickPower;
        gold.button.Clicked += OnClickGoldBtn;
        gems.button.Clicked += OnClickGemsBtn;
        power.Format = value => IsTalent ? value.ToString() : $"{value}/{Global.MaxPhysicalPower}";
        gold.Format = gems.Format = ShortNumber;
        // Formats and _exp must exist before InitInfo, which sets the counters and, through
        // ShowLevel, the experience.
        _exp = new RollingNumber(this, ShowExp);
        UpdateHead();
        InitInfo();
        this.Listen(() => Global.UpdateTopPrefabHead += UpdateHead, () => Global.UpdateTopPrefabHead -= UpdateHead);
        // These events are static: a handler left on them would keep this bar alive, so each
        // subscription is paired with its removal.
        this.Listen(() => GlobalComponent.UserUpdate += UserUpdate, () => GlobalComponent.UserUpdate -= UserUpdate);
        this.Listen(() => GlobalComponent._WalletUpdate += WalletUpdate, () => GlobalComponent._WalletUpdate -= WalletUpdate);
        this.Listen(() => GlobalComponent._ItemListUpdate += ItemsUpdate, () => GlobalComponent._ItemListUpdate -= ItemsUpdate);
    }

    private void InitInfo()
    {
        if (Global.User is { } user)
        {
            UserUpdate(user);
            ChannelLogic.SetAnalyticsUserProperties("nick_name", user.UserName, "user_set");
            if (!string.IsNullOrEmpty(user.GoogleId))
                ChannelLogic.SetAnalyticsUserProperties("login_binding", "google", "user_set");
        }

        var wallet = Global._Wallet;
        ShowLevel(wallet);
        power.Set(wallet.Energe);
        gold.Set(wallet.Gold);
        gems.Set(wallet.Gem);
    }

    private void UserUpdate(GameUser user) => playername.Text = user.UserName;

    private void WalletUpdate(UserWallet wallet)
    {
        Utils.Debugger.LogFormat("UI WalletUpdate:{0}", wallet);
        // Compared before the roll, while gems.Value is still the earlier amount; a drop means
        // that gems were spent.
        if (wallet.Gem < gems.Value)
            RedDotManage.Instance.UpdateRedHot(RedDotType.ActivityDiamondCost);
        gems.RollTo(wallet.Gem);
        gold.RollTo(wallet.Gold);
        // On the talent page this counter holds crystals; ChangeBtn fetches the energy when the
        // player leaves.
        if (!IsTalent)
            power.RollTo(wallet.Energe);
        // Within a level the experience rolls. With a new level it is set directly, since it then
        // counts against another row of the table.
        if (wallet.Level == _level)
        {
            _exp.RollTo(wallet.Exp);
        }
        else
        {
            ShowLevel(wallet);
            SchedulerTrigger(LevelUpDelay, static _ => Global.OpenLevelUp());
        }

        RedDotManage.Instance.UpdateRedHot(RedDotType.Talent);
        RedDotManage.Instance.UpdateRedHot(RedDotType.PetInfo); // and with it gear that can be paid for now: they share their dot
        Global.ReceiveInfo.Reset();
    }

    private void ItemsUpdate(Dictionary<int, long> counts)
    {
        if (IsTalent && counts.TryGetValue(Const.TalentCrystalID, out var crystals))
            power.RollTo(crystals);
    }

    private void ShowLevel(UserWallet wallet)
    {
        // The level goes first, because ShowExp looks up its row by _level.
        _level = wallet.Level;
        playerlevel.SetNumber(_level);
        _exp.Set(wallet.Exp);
    }

    private void ShowExp(long exp)
    {
        // With 50 rows, level 50 shows a full bar. At level 49, 30 of 120 experience gives 0.25; a
        // missing row gives 0.
        var isTop = _level >= Utils.Table.LoadAll<DRPlayerLevel>().Count;
        slider.Amount = isTop ? 1 : Utils.Table.Load<DRPlayerLevel>((int)_level) is { } row ? (float)exp / row.Exp : 0;
    }
}
