using Gloamfield.Client.Platform;
using Gloamfield.Client.Util;
using Gloamfield.Shared.Schema;
using Gloamfield.Shared.Schema.Records;
using Gloamfield.Shared.Tables;
using static Gloamfield.Shared.Tables.TableDefine;

namespace Gloamfield.Client.State;

using Gloamfield.Client.Battle;
using Gloamfield.Client.Battle.Actors;

public sealed partial class GlobalComponent
{
    /// <summary>The fight that is being entered or fought.</summary>
    public BattleData battleData { get; } = new();

    /// <summary>How strong the hero is outside of battles.</summary>
    public HeroModel heroModel { get; private set; } = new();

    /// <summary>Revives used in this level and today, as the server counts them.</summary>
    public LevelRevive LevelRevive { get; private set; } = new();

    public ServerStorageData storageData { get; } = new();

    /// <summary>The highest level that was won; 0 for none.</summary>
    public int LastPassLevelID { get; set; }

    public long Diamond { get; set; }

    /// <summary>Item id to the number owned.</summary>
    public Dictionary<int, int> Items { get; } = [];

    /// <summary>Ids of the equipment that is worn.</summary>
    public Dictionary<EquipPart, int> WornEquipment { get; } = [];

    /// <summary>What the player has come far enough for.</summary>
    public HashSet<Function> OpenFunctions { get; } = [];

    // Limits that the hero's attributes widen

    public int ADResurrectionCount => Const.GetTableConst(ConstType.ADRebornCountLimit) + GetHeroData(ActorAttribute.ADResurrectionCount);

    public int DiamondBoxLimit => Const.GetTableConst(ConstType.LevelDiamondBox_Limit) + GetHeroData(ActorAttribute.DiamondBoxCount);

    public int ResurrectionInvincibleTime => GetHeroData(ActorAttribute.ResurrectionInvincible);

    /// <summary>Free rerolls of the weapon choice beyond the hero's own.</summary>
    public int PrivilegeWeaponRefresh => 0;

    public override void OnDataTableLoaded() => heroModel.Init();

    /// <summary>The whole part of an attribute's total.</summary>
    public int GetHeroData(ActorAttribute attribute) => (int)heroModel.GetData(attribute);

    /// <summary>The hero that goes to battle.</summary>
    public DRRole GetBattleRole() => Utils.Table.Load<DRRole>(1)!;

    /// <summary>What the player wears in a slot.</summary>
    public DREquipment? GetWearPartEquipData(EquipPart part) => Utils.Table.Load<DREquipment>(WornEquipment.GetValueOrDefault(part));

    public int GetItemCount(int itemId) => Items.GetValueOrDefault(itemId);

    public bool FuncUnLock(Function function) => OpenFunctions.Contains(function);

    public void EnterNormalLevel(int levelId)
    {
        if (saveData.fightLevels.Contains(levelId))
            return;
        saveData.fightLevels.Add(levelId);
        Save();
    }

    /// <summary>Tells those who study the game how fast heroes grow.</summary>
    public void MDEvent_ExpLevelUP(int heroLevel)
    {
        var level = battleData.CurLevelTable;
        if (level.Type == (int)TableDefine.Level.LevelType.Normal)
            ChannelLogic.GoogleEvent("Game_expLevel_UP", ("level_id", $"{level.Id}"), ("level_name", level.Name), ("expLevel", $"{heroLevel}"));
    }

    /// <summary>A battle has ended: it will be settled.</summary>
    public void BattleResult(bool pass, int fightTime)
    {
        battleData.TryEquipID = Battle.Instance.TryWeaponID;
        battleData.isTryEquip = Battle.Instance.IsTryWeapon;
        SettleBattle(pass, fightTime);
    }

    /// <summary>The player leaves a battle: what it has changed is asked for again.</summary>
    /// <param name="isSettled">It was fought to its end.</param>
    public void RefreshAfterBattle(bool isSettled) => AskForNews(isSettled);

    partial void SettleBattle(bool pass, int fightTime);

    partial void AskForNews(bool isSettled);
}
