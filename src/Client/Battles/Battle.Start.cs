/*
 * Sets a battle up when it is shown, fresh or resumed. OnShow first settles which of the two it
 * is, since later steps branch on it, then fills the spawner and the level's buffs from the saved
 * fight or from the level's rows. CreateHero follows, because it applies those buffs and places
 * the hero at the start position. The view is measured a second later, in DelayInit.
 */
using Gloamfield.Client.Battles.View;
using Gloamfield.Engine.Graphics;
using static Gloamfield.Shared.Tables.TableDefine.Level;

namespace Gloamfield.Client.Battles;

// How a battle begins: the level from its rows, then the hero, then all that changes the rules.
public sealed partial class Battle
{
    private const float ViewKnownAfter = 1; // seconds: the camera has found its size

    protected internal override void OnShow(object? userData)
    {
        base.OnShow(userData);
        GBattle = ClientEntry.Global.battleData;
        // Saved data counts only if its fight had begun; otherwise the battle starts anew.
        ContinueFight = ClientEntry.Global is { HasFightData: true, fightData.HasBegun: true };
        if (Level.LevelBgm > 0)
            PlayBgm(Level.LevelBgm);
        LogicCamera?.NormalOrthographicSize();
        _bornPoint = Stage.FindByTag(Const.BornPointTag)?.Transform;
        LogicCamera?.SetPosition(bornPosition);
        MapType = (MapType)Level.MapType;
        fightLvUpType = levelType == LevelType.DailyPet ? FightLevUpType.Pick : FightLevUpType.Exp;

        enemiesSpawn.InitData();
        if (ContinueFight)
            LoadSaveFightData(ClientEntry.Global.fightData);
        else
            InitNewFight();
        CreateHero();
        if (Stage.Find<GroundLight>() is { } light)
            light.HasGlow = ClientEntry.Global.GraphicsQuality == Const.GraphicsQuality.High;

        ClientEntry.Scheduler!.SchedulerTrigger(ViewKnownAfter, this, DelayInit);
        ReadyOK = true;
        ClientEntry.Global.EnterNormalLevel(Level.Id);
        SendEnterMaidian();
    }

    private void InitNewFight()
    {
        enemiesSpawn.InitLevelBox(HasDiamondBoxesLeft() ? Level.InitialBox1 : Level.InitialBox);
        enemiesSpawn.InitLevelExpGem(Level.InitialExp);
        AddLevelBuffs(StandaloneGame.Instance?.TestLevelBuffID ?? []);
        AddLevelBuffs(GBattle.Term);
        AddLevelBuffs(Level.Term);
        ClientEntry.Global.SaveFightInitData();
    }

    /// <summary>
    /// With a limit of 5, a count of 4 still gets InitialBox1, while a count of 5 gets InitialBox,
    /// as does a level whose InitialBox1 is empty.
    /// </summary>
    private bool HasDiamondBoxesLeft() =>
        Level.InitialBox1.Count > 0 && ClientEntry.Global.storageData.levelDiamondBoxCount < ClientEntry.Global.DiamondBoxLimit;

    /// <summary>
    /// The battle's own rules change only in InitLevelBuffData, so ids added after CreateHero has
    /// run would not reach them.
    /// </summary>
    private void AddLevelBuffs(List<int> ids)
    {
        foreach (var id in ids)
            levelBuff.AddLevelBuff(id);
    }

    private void CreateHero()
    {
        var model = ClientEntry.Global.GetBattleRole().Model;
        controlHero = Utils.Actor.LoadHero(model) ?? throw new InvalidOperationException($"there is no hero \"{model}\"");
        controlHero.InitData();
        // Needs the loaded hero: EternalNight calls SetDarkView on it without a null check.
        InitLevelBuffData();
        controlHero.SetPosition(bornPosition);
        CreatePets();
        LogicCamera?.SetDefaultTarget(controlHero.Transform);
        Stage.FindByTag(Const.WorldTag)?.Get<WorldScrolling>()?.SetPlayer(controlHero.Transform);
        if (ContinueFight)
        {
            controlHero.SetSaveData(ClientEntry.Global.fightData);
            PickExpGem(0); // gems that were on their way may have been enough for a level
        }

        InitRefreshLimit();
        GrantOpeningChoice();
        OnPickWeaponEvent = WeaponOffers.GetRandomWeapon;
    }

    private void DelayInit(float elapsed)
    {
        FollowView();
        // Turns true a second after ReadyOK, once the aiming area has been fitted to the camera.
        UIReadyOK = true;
    }

    private void SendEnterMaidian()
    {
        ChannelLogic.GoogleEvent("logout_placement", ("default", "战斗中"));
        GlobalComponent.ReportLevel(Level, "enter");
    }
}
