using Gloamfield.Client.Battles;

namespace Gloamfield.Client.State;

/// <summary>An unfinished battle, as it stood at its last wave. The fields' names and order are those of the save file.</summary>
public sealed class SaveFightData
{
    public int LevelID;
    public int LevelResIndex;
    public int ResurrectionCount;
    public int ResetWeaponCount;
    public int GodCount;
    public int battleWave;
    public int killAmount;
    public int killBossAmount;
    public int battleGetGold;
    public int heroLevel;
    public int heroExp;
    public int heroHp;
    public bool bossWave;
    public int fightTime;
    public int MainWeaponID;
    public List<PairData> getWeapons = [];
    public List<PairData> getItems = [];
    public List<int> getEquipment = [];
    public List<SaveEliteEx> EnemyElites = [];
    public int BossIndex = -1;
    public List<int> LevelBuffs = [];
    public int PetWeaponLevel;
    public int TryPetID;
    public List<PairData> fightADCount = [];
    public int ADRefreshWeaponCount;
    public int ADGetAllWeaponCount;
    public int EquipResurrectionCount;
    public List<int> TriedEquipment = [];
    public float TrialAttack;

    /// <summary>Weapon choices that were earned and not made, each by the hero's level that has earned it; 0 for a gift.</summary>
    public List<int> WaitingChoices = [];

    /// <summary>The next so many of them can't be taken whole.</summary>
    public int ADGetAllWeaponDisableCount;

    /// <summary>Items: chests that lie on the field.</summary>
    public List<int> ClosedChests = [];

    /// <summary>Chests that the hero has picked up and not opened: what they hold, and who has dropped them.</summary>
    public List<PairData> PickedChests = [];

    /// <summary>Places of films since the wave began, whose effect is undone when it begins anew.</summary>
    public List<string> WatchedFilms = [];

    /// <summary>The first wave has come; before that there is only the level and its rules.</summary>
    public bool HasBegun => heroLevel > 0;

    /// <summary>The rules that bend a new battle take the place of those of the last one.</summary>
    public void SaveInitData(Battle battle) => LevelBuffs = battle.levelBuff.Datas.ConvertAll(static buff => buff.ID);

    /// <summary>What is used up counts at once, whenever the game is left.</summary>
    public void SaveBattle(Battle battle)
    {
        ResurrectionCount = battle.ResurrectionCount;
        ResetWeaponCount = battle.RefreshWeaponAmount;
        GodCount = battle.godCount;
        EquipResurrectionCount = battle.EquipResurrectionCount;
        ADRefreshWeaponCount = battle.ADRefreshWeaponCount;
        ADGetAllWeaponCount = battle.ADGetAllWeaponCount;
    }

    public void SaveWave(Battle battle)
    {
        fightTime = battle.FightTime;
        bossWave = battle.BossWave;
        battleWave = battle.CurWave;
        killAmount = battle.KillAmount;
        killBossAmount = battle.KillBossAmount;
        var harvest = battle.Harvest(); // what still flies to the hero will not lie there when the wave begins anew
        harvest.Remove(Const.GoldID, out battleGetGold);
        getItems = [.. harvest.Select(static found => new PairData(found.Key, found.Value))];
        getEquipment = [.. battle.GetEquipment];
        fightADCount = [.. battle.ADCounts.Select(static used => new PairData((int)used.Key, used.Value))];
        BossIndex = battle.bossIdIndex;
        EnemyElites = battle.EliteList.ConvertAll(static elite => elite.ToSave());
        ADRefreshWeaponCount = battle.ADRefreshWeaponCount;
        ADGetAllWeaponCount = battle.ADGetAllWeaponCount;
        ClosedChests = battle.ClosedChests;
        PickedChests = [.. battle.turnTableCache.Select(static chest => new PairData((int)chest.type, (int)chest.dropType))];
        WatchedFilms.Clear();
        battle.controlHero!.Save(this);
        battle.pet?.Save(this);
        SaveChoices(battle);
    }

    /// <summary>Keeps the choices that wait, but for those that the hero will earn again when the wave begins anew.</summary>
    public void SaveChoices(Battle battle)
    {
        WaitingChoices = [.. battle.WaitingChoices.Where(earnedAt => earnedAt <= heroLevel)];
        ADGetAllWeaponDisableCount = battle.ADGetAllWeaponDisableCount;
    }

    /// <summary>A weapon on trial has taken the place of the main weapon.</summary>
    public void ReplaceMainWeapon(int id)
    {
        getWeapons.RemoveAll(weapon => weapon.id == MainWeaponID);
        getWeapons.Insert(0, new PairData(id, 0));
        MainWeaponID = id;
    }

    /// <summary>Diamonds are paid at once, so their chest does not come again with its wave.</summary>
    /// <returns>Whether there was one.</returns>
    public bool ForgetDiamondChest()
    {
        WatchedFilms.Remove(Battle.FilmPlaceOf(MarqueeType.Diamond));
        return ClosedChests.RemoveAll(static id => Utils.Table.Load<DRItem>(id) is { Type: (int)ItemType.BoxDiamond })
            + PickedChests.RemoveAll(static chest => chest.id == (int)MarqueeType.Diamond) > 0;
    }
}
