using Gloamfield.Client.Battles;
using static Gloamfield.Client.Util.Utils.UI;

namespace Gloamfield.Client.Screens.Battles.Hud;

// What the HUD offers for a film: covering fire at the start, a guest pet, and a better weapon when the hero's own can grow no more.
public sealed partial class UIBattle
{
    private const int CoveringChoices = 3;
    private const int LongAttempt = 480; // seconds
    private const string PetFilm = SDKDefine.AdType_TryPet;

    public UILogicButton TryPetButton = null!;
    public Image PetIcon = null!;

    // Equipment to try, for a player who has lasted long in this level and for one who has not

    public int[] TryEquipGreater_8M = [];
    public int[] TryEquipLess_8M = [];

    private bool _openSuppressingFire;
    private bool _mainWeaponLvReach;
    private DREquipment? _tryWeapon;

    private static int GuestPet => Const.GetTableConst(ConstType.TryPetID);

    /// <summary>The covering fire was earned: three choices at once, none of which can be taken whole.</summary>
    public void SuppressingFire()
    {
        _battle!.ADGetAllWeaponDisableCount = CoveringChoices;
        _battle.AddWeaponChoices(CoveringChoices);
        _battle.SaveGifts();
    }

    private void InitOffers(Battle battle)
    {
        OfferPet(battle);
        if (battle.ContinueFight)
            return;
        _tryWeapon = CheckTryWeapon(battle.Level.Id);
        _openSuppressingFire = CheckSuppressingFire();
    }

    private void OnMainWeaponLevUp(int id, int level) => _mainWeaponLvReach |= level >= Const.MaxWeaponLevel - 1;

    private void OpenDueOffer()
    {
        if (_battle!.pet != null)
            TryPetButton.Object.Active = false;
        if (!_battle.HasRoomForPage)
            return;
        if (_openSuppressingFire)
        {
            _openSuppressingFire = false;
            OpenUI(Const.Path.PrefabUI.UISuppressingFire);
        }
        else if (_mainWeaponLvReach && _tryWeapon is { } offered)
        {
            _tryWeapon = null;
            OpenTryWeapon(offered);
        }
    }

    /// <summary>Not what the hero carries already: he would give up his main weapon for nothing.</summary>
    private void OpenTryWeapon(DREquipment offered)
    {
        if (Utils.Table.Load<DRWeapon>(offered.WeaponID) is not { } weapon
            || _battle!.controlHero!.weaponControl.GetWeaponeHasEvolution(weapon))
            return;
        _battle.TryWeaponID = offered.Id;
        OpenUI(Const.Path.PrefabUI.UITryWeapon);
    }

    /// <summary>For a player who tries his newest level again, and owns nothing as good of that family.</summary>
    private DREquipment? CheckTryWeapon(int levelId)
    {
        var global = ClientEntry.Global;
        if (global._LevelInfo is not { LevelLast: > 0 } record || record.LevelNow != levelId
            || levelId < Const.GetTableConst(ConstType.TryOtherWeapon_MinLevel)
            || levelId > Const.GetTableConst(ConstType.TryOtherWeapon_MaxLevel)
            || global.storageData.TryOtherWeaponCount >= Const.GetTableConst(ConstType.TryOtherWeapon_Limit))
            return null;
        var ids = record.LevelLast >= LongAttempt ? TryEquipGreater_8M : TryEquipLess_8M;
        return Utils.RandomList([.. ids.Select(Utils.Table.Load<DREquipment>).OfType<DREquipment>().Where(CheckTryWeaponShow)]);
    }

    private static bool CheckTryWeaponShow(DREquipment candidate) => !ClientEntry.Global.GetServerEquipList().Exists(
        owned => owned.Table.Group == candidate.Group && owned.Table.QualityLevel >= (int)QualityLevel.Purple);

    private static bool CheckSuppressingFire()
    {
        var global = ClientEntry.Global;
        return global.FuncUnLock(Function.SuppressingFire)
            && global.SuppressingFireCount < Const.GetTableConst(ConstType.SuppressingFire_Limit)
            && (!global.SuppressingFireNoPopOneDay || Utils.TimeHelp.AnotherDay(global.SuppressingFireTime));
    }

    /// <summary>In the first levels, to a player who has none of his own.</summary>
    private void OfferPet(Battle battle)
    {
        var global = ClientEntry.Global;
        TryPetButton.Object.Active = Const.GetTableConst(ConstType.TryPetUnLock) > 0 && global.FuncUnLock(Function.TryPet)
            && battle.Level.Id <= Const.GetTableConst(ConstType.TryPetMaxLevel) && !global.HasPet();
        if (!TryPetButton.Object.Active)
            return;
        if (Utils.Table.Load<DRPet>(GuestPet) is { } pet)
            PetIcon.Picture = Stage.Pictures.Find(pet.Icon);
        TryPetButton.Clicked += OnClickTryPet;
        ChannelLogic.ReportFilmOffer(PetFilm);
    }

    private void OnClickTryPet() => Film.Before(PetFilm, () =>
    {
        if (_battle is not { CheckHeroVaild: true, pet: null })
            return;
        _battle.CreateTryPet(GuestPet);
        if (_battle.pet is { } guest)
            ClientEntry.Global.SaveGain(guest.Save);
    });
}
