namespace Gloamfield.Client.Battles;

// A better weapon that the hero may try for one battle.
public sealed partial class Battle
{
    /// <summary>The equipment that is offered, or was taken.</summary>
    public int TryWeaponID { get; set; }

    /// <summary>It was taken.</summary>
    public bool IsTryWeapon { get; set; }

    /// <summary>After a death: the hero fights on with what its own weapon would become.</summary>
    public void TrySEquip()
    {
        var trial = ClientEntry.Global.GetWearPartEquipData(EquipPart.Weapon)?.Table.TrialWeapon ?? 0;
        if (trial < 1)
        {
            Utils.Debugger.LogWarning("没有穿戴的武器 (no weapon is worn)");
            return;
        }

        controlHero!.TrySEquip(trial);
    }

    /// <summary>Takes what was offered in the hand.</summary>
    public void TryOtherEquip()
    {
        controlHero!.TryEquipWeapon(TryWeaponID);
        OnHeroGetWeaponEvent?.Invoke();
    }
}
