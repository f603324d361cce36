/*
 * Connects the panel's switches, sliders and buttons to the running battle. Handlers keep no
 * battle from when the panel opened; each asks RequireBattle at the moment of use, which returns
 * null and shows a tip when there is none. Switches and sliders go through the two Bind methods
 * and leave the panel open, while the one-time actions go through CloseAnd, which closes it first.
 */
using Gloamfield.Client.Battles;

namespace Gloamfield.Client.Tools;

// What bends the running battle. It lasts as long as that battle.
public sealed partial class UIGM
{
    private const int FastClock = 50;
    private const int FoodPercent = 30;
    private const int MostEnemies = 1000; // at one click: a slip of the finger shall not freeze the game

    public Toggle godToggle = null!, reselectToggle = null!, x50Toggle = null!, fixedLevToggle = null!;
    public Slider dropSlider = null!, camSlider = null!;
    public Label dropLabel = null!, camLabel = null!;
    public TextInput WavesIDInput = null!, EnemyIDInput = null!, EnemyCountInput = null!;
    public UILogicButton addWave = null!, addEnemies = null!;
    public UILogicButton heroLevel = null!, food = null!, bomb = null!, killHero = null!, passLevel = null!, cheatPassLevel = null!;

    /// <summary>The running battle. Without one the tester is told.</summary>
    internal static Battle? RequireBattle()
    {
        // GMWeaponSlot uses this too. Callers must stop on null, and need no tip of their own.
        if (Battle.IsValid())
            return Battle.Instance;
        Tip(OnlyInBattle);
        return null;
    }

    private void InitBattle()
    {
        Bind(godToggle, static battle => battle.GM_God, static (battle, isOn) => battle.GM_God = isOn);
        Bind(reselectToggle, static battle => battle.GM_Reselect, static (battle, isOn) => battle.GM_Reselect = isOn);
        Bind(fixedLevToggle, static battle => battle.GM_FixedLv, static (battle, isOn) => battle.GM_FixedLv = isOn);
        Bind(x50Toggle, static battle => battle.GM_50X, OnClick50X);
        // The drop value is cut to a whole number, so 2.7 is passed as 2; the camera value keeps
        // its fraction.
        Bind(dropSlider, dropLabel, static battle => battle.GM_DropModifyValue, static (battle, value) => battle.GM_ModifyDrop((int)value));
        Bind(camSlider, camLabel, static battle => battle.GM_CamModifyValue, static (battle, value) => battle.GM_ModifyCam(value));

        heroLevel.Clicked += () => CloseAnd(static battle => battle.GM_HeroLvUp());
        food.Clicked += () => CloseAnd(static battle => battle.PickBottleHp(FoodPercent));
        bomb.Clicked += () => CloseAnd(static battle => battle.GMBomb());
        killHero.Clicked += () => CloseAnd(static battle => battle.controlHero!.KillSelf());
        passLevel.Clicked += OnClickPassLevel;
        cheatPassLevel.Clicked += OnClickCheatPassLevel;
        addWave.Clicked += AddEnemyWaves;
        addEnemies.Clicked += AddEnemy;
    }

    private void OnClick50X(Battle battle, bool isOn)
    {
        if (isOn && !Global.IsOffline)
            Stage.Begin(Global.GM_LevelPass); // or the server would not believe how soon the battle is won
        // Bind reads this flag to set the switch when the panel is next opened, so it must be kept
        // in step with the clock speed below.
        battle.GM_50X = isOn;
        battle.ChangeFightTimeSpeed(isOn ? FastClock : 1);
    }

    private void OnClickPassLevel() => CloseAnd(static battle => battle.PassLevel());

    /// <summary>The server refuses a victory that came too soon, unless it is told first.</summary>
    private void OnClickCheatPassLevel() => Stage.Begin(async () =>
    {
        // The order matters: without a battle the server is not asked, and offline there is nobody
        // to ask. If the server refuses, the battle goes on. OnClickPassLevel looks for the battle
        // again, since it may have ended during the wait.
        if (RequireBattle() != null && (Global.IsOffline || await Global.GM_LevelPass()))
            OnClickPassLevel();
    });

    private void AddEnemyWaves()
    {
        // The battle is checked before the field, so a tester outside a battle gets one tip and
        // not a second about the id.
        if (RequireBattle() != null && ReadId(WavesIDInput, Utils.Table.Load<DRWaves>) is { } id)
            CloseAnd(battle => battle.Spawn.GM_AddWave(id));
    }

    private void AddEnemy()
    {
        // Both fields must hold a number and the id must exist. A count of 5000 is cut to 1000.
        if (RequireBattle() != null && ReadId(EnemyIDInput, Utils.Table.Load<DREnemy>) is { } id && Read(EnemyCountInput) is { } count)
            CloseAnd(battle => battle.Spawn.GM_AddEnemy(id, Math.Min(count, MostEnemies)));
    }

    /// <summary>The panel goes first: what the action opens may want to stop the game itself.</summary>
    private void CloseAnd(Action<Battle> action)
    {
        // The battle is fetched before the panel closes; without one the panel stays open under
        // the tip.
        if (RequireBattle() is not { } battle)
            return;
        CloseSelf();
        action(battle);
    }

    private static void Bind(Toggle toggle, Func<Battle, bool> get, Action<Battle, bool> set)
    {
        // Starts from the battle's own flag, or off without a battle. Setting it silently keeps
        // the set action from running just because the panel opened.
        toggle.SetSilently(Battle.IsValid() && get(Battle.Instance));
        toggle.Changed += isOn =>
        {
            // Without a battle the switch falls back to off, so it does not show a setting that
            // nothing holds.
            if (RequireBattle() is { } battle)
                set(battle, isOn);
            else
                toggle.SetSilently(false);
        };
    }

    private static void Bind(Slider slider, Label label, Func<Battle, float> get, Action<Battle, float> set)
    {
        // Without a battle the slider keeps the value it came with, and the label shows that.
        if (Battle.IsValid())
            slider.SetSilently(get(Battle.Instance));
        label.Text = Utils.FormatNumber(slider.Value);
        slider.Changed += value =>
        {
            // The label follows the slider even when no battle takes the value.
            label.Text = Utils.FormatNumber(value);
            if (RequireBattle() is { } battle)
                set(battle, value);
        };
    }
}
