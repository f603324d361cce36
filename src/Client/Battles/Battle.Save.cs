namespace Gloamfield.Client.Battles;

// How a battle that was left stands again. The spawner, the hero and the pet restore their own parts.
public sealed partial class Battle
{
    /// <summary>Items: chests that lie on the field, or will in a moment.</summary>
    public List<int> ClosedChests => [.. enemiesSpawn.ChestsToLay, .. dropItemMng.ClosedChests];

    private void LoadSaveFightData(SaveFightData saved)
    {
        RefreshWeaponAmount = saved.ResetWeaponCount;
        KillAmount = saved.killAmount;
        KillBossAmount = saved.killBossAmount;
        Gold = saved.battleGetGold;
        godCount = saved.GodCount;
        ADGetAllWeaponCount = saved.ADGetAllWeaponCount;
        ADRefreshWeaponCount = saved.ADRefreshWeaponCount;
        EquipResurrectionCount = saved.EquipResurrectionCount;
        GetItems.AddRange(saved.getItems.Select(static item => new ItemModel(item.id, item.value)));
        GetEquipment.AddRange(saved.getEquipment);
        AddLevelBuffs(saved.LevelBuffs);
        foreach (var used in saved.fightADCount)
            _adCountDatas[(ADType)used.id] = used.value;
        foreach (var earnedAt in saved.WaitingChoices)
            AddWeaponChoices(1, earnedAt);
        ADGetAllWeaponDisableCount = saved.ADGetAllWeaponDisableCount;
        foreach (var chest in saved.PickedChests)
            turnTableCache.Enqueue(new OpenTurnTableData((MarqueeType)chest.id, (BattleDropType)chest.value));
        enemiesSpawn.LoadSaveData(saved);
        OnRefreshUI?.Invoke();
    }
}
