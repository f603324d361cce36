/*
 * Offers a trial weapon on the revive page in exchange for a film. The first enabling decides
 * through CheckTryShow whether this battle gets the offer, and _isOffered keeps that answer for
 * later deaths. A click hands over to ResurrectionPage, which plays the film, asks the server and
 * only then runs the trial.
 */
using Gloamfield.Client.Battles;
using Gloamfield.Client.Screens.Battles.Results;

namespace Gloamfield.Client.Screens.Battles.Offers;

/// <summary>On the revive page, in some battles: get up for a film, and fight on with the strength of a better weapon.</summary>
public sealed class DeadTryWeapon : Component
{
    private const string FilmPlace = SDKDefine.AdType_DeadTryWeapon;

    public SceneObject Offer = null!;
    public ItemCommonPrefab weaponIcon = null!;
    public UILogicButton TryBtn = null!;

    private bool? _isOffered; // decided at the first death of a battle

    protected override void OnEnabled()
    {
        // CheckTryShow moves stored counters, so it must run once per battle and not at each
        // death. What can change between deaths is read again in the next line.
        _isOffered ??= CheckTryShow();
        Offer.Active = _isOffered.Value && Battle.Instance is { HasAdResurrection: true, IsTryWeapon: false };
    }

    protected override void OnWoken() => TryBtn.Clicked += OnClickTryWeapon;

    private static bool IsDue(Battle battle)
    {
        var counts = ClientEntry.Global.storageData;
        return battle is { HasAdResurrection: true, TryWeaponID: < 1 }
            && battle.Level.Id >= Const.GetTableConst(ConstType.TrySWeapon_MinLevel)
            && battle.Level.Id <= Const.GetTableConst(ConstType.TrySWeapon_MaxLevel)
            && counts.TrySWeaponCount < Const.GetTableConst(ConstType.TrySWeapon_Limit)
            && counts.TrySWeaponIntervalCount >= Const.GetTableConst(ConstType.TrySWeapon_Interval);
    }

    private bool CheckTryShow()
    {
        var global = ClientEntry.Global;
        // Runs before IsDue, which reads the interval count, and also when no offer follows.
        global.AddTrySWeaponIntervalCount(false);
        // The worn weapon must be below golden quality and name a trial weapon that exists in the
        // table; otherwise the offer is dropped before it is counted.
        if (!IsDue(Battle.Instance)
            || global.GetWearPartEquipData(EquipPart.Weapon)?.Table is not { QualityLevel: < (int)QualityLevel.Golden } worn
            || Utils.Table.Load<DREquipment>(worn.TrialWeapon) is not { } trial)
            return false;
        weaponIcon.UpdateEquipData(trial);
        global.AddTrySWeaponCount();
        global.AddTrySWeaponIntervalCount(true);
        return true;
    }

    /// <summary>
    /// TrySEquip is passed on as the follow-up, so a refused revival gives no weapon.
    /// </summary>
    private void OnClickTryWeapon() => Object.GetAbove<ResurrectionPage>()!.ReviveForFilm(FilmPlace, Battle.Instance.TrySEquip);
}
