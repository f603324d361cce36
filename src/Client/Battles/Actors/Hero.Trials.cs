namespace Gloamfield.Client.Battles.Actors;

// Weapons that the hero tries for one battle.
public sealed partial class Hero
{
    private const float TrialAttack = 0.15f;

    private readonly List<int> _triedEquipment = [];

    /// <summary>Fights harder, with all that a better piece of equipment does.</summary>
    public void TrySEquip(int equipmentId)
    {
        _trialAttack += TrialAttack;
        UpdateHeroData(resetHp: false);
        BeginTrial(equipmentId);
        ClientEntry.Global.SaveGain(SaveTrials);
    }

    /// <summary>Takes the evolved form of an equipment's weapon in place of the main weapon.</summary>
    public void TryEquipWeapon(int equipmentId)
    {
        if (Utils.Table.Load<DREquipment>(equipmentId) is not { } equipment
            || Utils.Table.Load<DRWeapon>(equipment.WeaponID) is not { CompositeResults: [var evolved, ..] })
            return;
        if (weaponControl.GetMainWeaponID() == equipment.WeaponID)
            _trialAttack += TrialAttack;
        UpdateHeroData(resetHp: false);
        EquipID = equipment.WeaponID;
        BeginTrial(equipmentId); // first: a weapon knows from the start what its equipment teaches it, or never
        weaponControl.UnEquipMainWeapon();
        Equip(evolved);
        ClientEntry.Global.SaveGain(save =>
        {
            SaveTrials(save);
            save.ReplaceMainWeapon(evolved);
        });
    }

    private void SaveTrials(SaveFightData save) => (save.TriedEquipment, save.TrialAttack) = ([.. _triedEquipment], _trialAttack);

    private void BeginTrial(int equipmentId)
    {
        _triedEquipment.Add(equipmentId);
        AddEquipmentEffects(equipmentId);
        (Battle.Instance.TryWeaponID, Battle.Instance.IsTryWeapon) = (equipmentId, true);
    }

    /// <summary>A trial lasts the whole battle, also one that was left. Its weapon comes back with the others.</summary>
    private void ResumeTrials(SaveFightData saved)
    {
        _trialAttack = saved.TrialAttack;
        UpdateHeroData(resetHp: false);
        foreach (var id in saved.TriedEquipment)
        {
            if (Utils.Table.Load<DRWeapon>(Utils.Table.Load<DREquipment>(id)?.WeaponID ?? 0) is { } weapon
                && weapon.CompositeResults.Contains(saved.MainWeaponID))
                EquipID = weapon.Id;
            BeginTrial(id);
        }
    }
}
