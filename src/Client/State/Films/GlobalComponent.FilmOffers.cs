using Gloamfield.Client.Battles;
using Gloamfield.Client.Battles.Weapons;
using Gloamfield.Shared.Schema;
using LevelType = Gloamfield.Shared.Tables.TableDefine.Level.LevelType;

namespace Gloamfield.Client.State;

// Where a film is on offer now. The month card's banner shows itself only beside one.
public sealed partial class GlobalComponent
{
    /// <summary>Seconds after which even a defeat is worth an offer of doubled rewards.</summary>
    private const int LongFight = 420;

    /// <param name="selectList">The weapons that the weapon choice shows.</param>
    public bool HasAdBtn(MonthCardBannerType type, IEnumerable<DRWeapon>? selectList = null, bool Victory = false) => type switch
    {
        MonthCardBannerType.UIcostCommon => EnergyRefillsToday(byFilm: true) < Const.GetTableConst(consts.AdbuyEnergeLimit),
        MonthCardBannerType.UIBattleSkill => HasRerollFilm() || (selectList != null && HasTakeAllFilm(selectList)),
        MonthCardBannerType.UIBattleRevive => Battle.Instance.HasAdResurrection,
        MonthCardBannerType.UILevelSettle => HasDoublingFilm(Victory),
        MonthCardBannerType.UIPatrol => LastPassLevelID >= 2 && FuncUnLock(Function.RapidPatrol) && _LevelInfo.PatrolAdvert == 0,
        _ => false,
    };

    public bool HasRerollFilm() => FuncUnLock(Function.ADSkillRefresh) && Battle.Instance.FilmRerollsLeft > 0;

    /// <summary>Only when there are slots for all that is offered.</summary>
    public bool HasTakeAllFilm(IEnumerable<DRWeapon> offered)
    {
        var battle = Battle.Instance;
        if (battle.ADGetAllWeaponDisableCount > 0 || !FuncUnLock(Function.ADSkillAllGet) || battle.TakeAllsLeft <= 0)
            return false;

        var weapons = battle.controlHero!.weaponControl;
        var added = offered.Where(weapons.IsNewWeapon).ToLookup(static row => (WeaponGroupType)row.Type);
        return weapons.GetNormalWeaponCount() + added[WeaponGroupType.Normal].Count() <= EquipWeaponsControler.Slots
            && weapons.GetPassiveWeaponCount() + added[WeaponGroupType.Passive].Count() <= EquipWeaponsControler.Slots;
    }

    private bool HasDoublingFilm(bool isVictory) => (LevelType?)battleData.CurLevelTable?.Type switch
    {
        LevelType.DailyChallenge or LevelType.DailyActivity or LevelType.DailyPet => true,
        LevelType.Normal => storageData.levelDoubleRewardCount <= GetLimitCount()
            && (isVictory || (storageData.levelPassDoubleIntervalCount > GetIntervalCount() && Battle.Instance.FightTime >= LongFight)),
        _ => false,
    };
}
