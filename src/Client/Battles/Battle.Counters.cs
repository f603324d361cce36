using Gloamfield.Client.Battles.Actors;

namespace Gloamfield.Client.Battles;

// What can be used only so often in a battle. Each use is saved at once, so that leaving the game gives none back: but for bombs
// and magnets, whose work is undone as well when the wave begins anew.
public sealed partial class Battle
{
    private readonly Dictionary<ADType, int> _adCountDatas = [];

    /// <summary>What the HUD gives for a video.</summary>
    public enum ADType { Invalid = -1, Bomb, Magnet }

    /// <summary>Free rerolls of the weapon choice that were used.</summary>
    public int RefreshWeaponAmount { get; private set; }

    public int RefreshWeaponAmountLimit { get; private set; }

    public int RefreshSurplusCount => Math.Max(0, RefreshWeaponAmountLimit - RefreshWeaponAmount);

    /// <summary>A free reroll is left.</summary>
    public bool ResetSelectWeapon => GM_Reselect || RefreshWeaponAmount < RefreshWeaponAmountLimit;

    public int ADRefreshWeaponCount { get; private set; }

    public int ADGetAllWeaponCount { get; private set; }

    // How often a film can still be watched for either. One that is spared has counted already.

    public int FilmRerollsLeft => Const.GetTableConst(ConstType.FightRefresh_Limit) - ADRefreshWeaponCount
        + Film.SparedAt(SDKDefine.AdType_SkillRefresh);

    public int TakeAllsLeft => Const.GetTableConst(ConstType.FightGetAllWeapon_Limit) - ADGetAllWeaponCount
        + Film.SparedAt(SDKDefine.ADType_GetAllSkill);

    /// <summary>Kept here for the weapon choice, which may not offer to take all for a while.</summary>
    public int ADGetAllWeaponDisableCount { get; set; }

    /// <summary>Deadly blows that the hero has stood.</summary>
    public int godCount { get; private set; }

    /// <summary>Videos watched in this battle, by what they gave.</summary>
    public IReadOnlyDictionary<ADType, int> ADCounts => _adCountDatas;

    public void AddResetSelectWeaponCount()
    {
        RefreshWeaponAmount++;
        ClientEntry.Global.SaveBattle();
    }

    public void AddADRefreshCount()
    {
        ADRefreshWeaponCount++;
        ClientEntry.Global.SaveBattle();
    }

    public void AddADGetAllWeapon()
    {
        ADGetAllWeaponCount++;
        ClientEntry.Global.SaveBattle();
    }

    public void AddGodCount()
    {
        godCount++;
        ClientEntry.Global.SaveBattle();
    }

    public void AddADCount(ADType type) => _adCountDatas[type] = GetADCount(type) + 1;

    public int GetADCount(ADType type) => _adCountDatas.GetValueOrDefault(type);

    private void InitRefreshLimit() =>
        RefreshWeaponAmountLimit = (int)controlHero!.GetData(ActorAttribute.Reselect) + ClientEntry.Global.PrivilegeWeaponRefresh;
}
