using Gloamfield.Client.Battles;
using Gloamfield.Client.Battles.Weapons;
using Gloamfield.Client.Net;
using Gloamfield.Client.Screens.Battles.Choice;
using Gloamfield.Client.Screens.Battles.Results;
using Gloamfield.Client.Screens.Hub;
using Gloamfield.Engine.Input;
using Gloamfield.Engine.Templates;
using static Gloamfield.Client.Util.Utils.UI;

namespace Gloamfield.Client.Screens.Battles.Hud;

/// <summary>
/// What the player sees of a battle besides the field: time, experience, gains and weapons, and the panels that stop the fight. It
/// only shows: the battle goes on without it. One panel is open at a time, see <see cref="fightUIState"/>.
/// </summary>
public sealed partial class UIBattle : UIDisplay
{
    private const int StepsBetweenLooks = 10;
    private const float EvolvedLeap = 0.9f; // of a slot's size
    private const float LeapSeconds = 0.9f;

    // Set in the template

    public Label LevelLabel = null!;
    public Label goldLabel = null!;
    public Label killEnemyLabel = null!;
    public Label TimeLabel = null!;
    public WaveString Waves = null!;
    public Bar expSlider = null!;
    public Bar BossHp = null!;
    public Image BossFace = null!;
    public UILogicButton PauseBtn = null!;
    public UILogicButton SpedBtn = null!;
    public SceneObject speedLock = null!;
    public UILogicButton BuffInfoBtn = null!;

    /// <summary>What is seen while no boss fights.</summary>
    public SceneObject Calm = null!;

    // The clock's label tells the boss's name in his bar

    public SceneObject Clock = null!;
    public SceneObject BossName = null!;

    /// <summary>The gains step aside for his face.</summary>
    public SceneObject FaceRoom = null!;

    public List<WeaponIcon> Weapons = null!;
    public List<WeaponIcon> Passives = null!;
    public GetWeaponSelect LvUpPage = null!;
    public PausePage pausePage = null!;
    public ResurrectionPage resurrectionPage = null!;
    public UIBattleWeaponLvUp weaponUpTips = null!;
    public BattleGetRes getResAnim = null!;
    public Template guidePerfab = null!;

    private Battle? _battle;
    private bool _isPauseDue;
    private bool _isConnected = true;

    /// <summary>Arrow keys lead the hero unless a panel is open.</summary>
    protected internal override bool LeavesKeysToHero => fightUIState == FightUIState.Normal && !resurrectionPage.Object.Active;

    /// <summary>It has the pause and the choices.</summary>
    protected override bool IsVital => true;

    public override bool IsEnableUpdateEveryFrame() => true;

    public override void OnUpdateScaleEveryFrame(float elapseSeconds)
    {
        if (_battle is not { ReadyOK: true, IsDestroyed: false })
            return;
        if (_battle.GameOver)
        {
            BossHp.Object.Active = false;
            return;
        }

        _isPauseDue |= IsPlayerAway();
        weaponUpTips.CustomUpdate(elapseSeconds);
        ShowClock();
        if (!IsTopActive && Stage.Clock.Scale == 0)
            return; // the end of a film lets time run again: no panel may have opened below it
        var hasPressedStart = Stage.Input.Gamepad.WasPressed(GamepadButton.Start);
        if (hasPressedStart && fightUIState == FightUIState.PauseMenu)
            pausePage.ClosePage();
        else if (hasPressedStart || _isPauseDue)
            OnClickPausePage();
        _isPauseDue = false;
        OpenDueOffer();
        if (Stage.Clock.StepCount % StepsBetweenLooks == 0)
            CheckLvUp();
    }

    public void OnClickPausePage()
    {
        if (fightUIState == FightUIState.Normal && _battle is { GameOver: false })
            pausePage.OpenPage();
    }

    public void OnClickBuffInfo() => ShowRules(isReminder: false);

    /// <summary>What a chest has given flies to where it is counted.</summary>
    /// <param name="gold">Else diamonds.</param>
    public void PlayGetResAnim(bool gold, int amount) => getResAnim.PlayAnim(gold, amount);

    /// <summary>Escape: stops the fight or goes on with it.</summary>
    protected internal override void OnClickBackGround()
    {
        if (fightUIState == FightUIState.PauseMenu)
            pausePage.ClosePage();
        else if (fightUIState == FightUIState.Guide)
            Object.GetBelow<BattleGuide1>()!.OnClickPanel();
        else
            OnClickPausePage();
    }

    protected override void PlayOpenSound() { }

    protected override void OnInitDisplay()
    {
        ChannelLogic.SendAnalyticsPageEvent(AnalyticsPage.Battle);
        fightUIState = FightUIState.Normal;
        PauseBtn.Clicked += OnClickPausePage;
        SpedBtn.Clicked += OnClickFightSpeed;
        speedLock.Active = !SpeedPower;
        BuffInfoBtn.Clicked += OnClickBuffInfo;
        BossHp.Object.Active = false;
        BuffInfoBtn.Object.Active = Battle.IsValid() && Battle.Instance.levelBuff.Datas.Count > 0;
        if (!Battle.IsValid())
            return;

        _battle = Battle.Instance;
        _battle.OnHeroLvUpEvent += OnHeroLvUpEvent;
        _battle.OnEnemyDeadEvent += OnEnemyDeadEvent;
        _battle.OnGoldUpdateEvent += OnGoldUpdateEvent;
        _battle.OnHeroExpUpdateEvent += OnHeroExpUpdateEvent;
        _battle.OnOpenResurrectionEvent += resurrectionPage.Show;
        _battle.OnRefreshUI += OnRefreshUI;
        _battle.OnHeroGetWeaponEvent += OnHeroGetWeapon;
        _battle.OnWeaponLevUpEvent += OnWeaponLevUpEvent;
        _battle.OnMainWeaponLevUpEvent += OnMainWeaponLevUp;
        _battle.InitDataAfterUI();
        expSlider.Object.Active = _battle.fightLvUpType == Client.Battles.FightLevUpType.Exp;
        goldLabel.Object.Parent!.Active = _battle.PaysLoot;
        InitOffers(_battle);
        OnRefreshUI();
        OnHeroLvUpEvent();
        OnHeroExpUpdateEvent();
        if (BuffInfoBtn.Object.Active)
            ShowRules(isReminder: true);
        CheckBattleGuide();
    }

    protected override void OnDestoryDisplay()
    {
        if (fightUIState != FightUIState.Normal)
            ResumeFight();
        if (_battle == null)
            return;
        _battle.OnHeroLvUpEvent -= OnHeroLvUpEvent;
        _battle.OnEnemyDeadEvent -= OnEnemyDeadEvent;
        _battle.OnGoldUpdateEvent -= OnGoldUpdateEvent;
        _battle.OnHeroExpUpdateEvent -= OnHeroExpUpdateEvent;
        _battle.OnOpenResurrectionEvent -= resurrectionPage.Show;
        _battle.OnRefreshUI -= OnRefreshUI;
        _battle.OnHeroGetWeaponEvent -= OnHeroGetWeapon;
        _battle.OnWeaponLevUpEvent -= OnWeaponLevUpEvent;
        _battle.OnMainWeaponLevUpEvent -= OnMainWeaponLevUp;
    }

    /// <summary>The fight waits while they are read.</summary>
    private void ShowRules(bool isReminder)
    {
        if (fightUIState != FightUIState.Normal || _battle is not { GameOver: false })
            return;
        HoldFight(FightUIState.BuffInfo);
        OpenUI(Const.Path.PrefabUI.UIBuffInfo, new Utils.UIParameter.UIBuffInfo
        {
            buffList = _battle.levelBuff.Datas.ConvertAll(static rule => rule.LevelBuff),
            isReminder = isReminder,
            closeEvent = ResumeFight,
        });
    }

    private void CheckBattleGuide()
    {
        if (!ClientEntry.Guide.CheckGuideID(BattleGuide1.Id))
        {
            _battle!.controlHero?.CheckBattleGuide();
            return;
        }

        HoldFight(FightUIState.Guide);
        guidePerfab.Create(Object);
    }

    /// <summary>Nobody shall lose a fight that he can't see, or whose end the server would not hear of.</summary>
    private bool IsPlayerAway()
    {
        var wasConnected = _isConnected;
        _isConnected = ClientEntry.initController.NetState != InitController.DisconnectState.Disconnect;
        return Stage.Input.HasLeft || wasConnected && !_isConnected;
    }

    /// <summary>Opens the next choice that the hero has earned, one after another. Nobody needs one who has won.</summary>
    private void CheckLvUp()
    {
        if (!_battle!.IsChoiceDue || _battle.IsDecided || !_battle.HasRoomForPage)
            return;
        LvUpPage.OpenPage(_battle.TakeWeaponChoice());
    }

    /// <summary>However a weapon has come to evolve, it is told and its slot leaps.</summary>
    private void OnHeroGetWeapon()
    {
        var before = Weapons.ConvertAll(static slot => slot.table);
        ShowWeapons();
        foreach (var slot in Weapons.Where(slot => slot.table is { Type: (int)WeaponGroupType.Super } && !before.Contains(slot.table)))
        {
            weaponUpTips.AddData(new UIBattleWeaponLvUp.WeaponLvUpData(slot.table!, 0, hero: true));
            Stage.Tweens.Kill(slot.Object, complete: true); // the next evolved weapon takes the same slot
            AutoKillTweener(Stage.Tweens.PunchScale(slot.Transform, new(EvolvedLeap), LeapSeconds));
        }
    }

    private void ShowWeapons()
    {
        if (_battle?.controlHero is not { } hero)
            return;
        WeaponIcon.Show(Weapons, hero.weaponControl.GetVaildNormalWeapons(), empty: 0);
        WeaponIcon.Show(Passives, hero.weaponControl.PassiveWeapons, empty: 0);
    }

    private void OnHeroLvUpEvent() => LevelLabel.SetNumber(_battle!.controlHero?.Level ?? 1);

    private void OnHeroExpUpdateEvent() => expSlider.Amount = _battle!.controlHero is { } hero ? (float)hero.Exp / hero.ExpNeeded : 0;

    private void OnEnemyDeadEvent(bool byHero)
    {
        if (byHero)
            killEnemyLabel.SetNumber(_battle!.KillAmount);
    }

    private void OnGoldUpdateEvent(int gold) => goldLabel.SetNumber(gold);

    private void OnRefreshUI()
    {
        goldLabel.SetNumber(_battle!.Gold);
        killEnemyLabel.SetNumber(_battle.KillAmount);
        ShowWeapons();
    }

    private void OnWeaponLevUpEvent(DRWeapon row, int level, bool hero)
    {
        if (row.Type != (int)WeaponGroupType.Super) // told already
            weaponUpTips.AddData(new UIBattleWeaponLvUp.WeaponLvUpData(row, level, hero));
    }
}
