/*
 * Shows one weapon slot of the running battle and passes the tester's edits on to it. The slot's
 * state is read once at the start, the icon at each enabling, and each edit looks the battle up
 * anew through UIGM.RequireBattle.
 */
using System.Globalization;
using Gloamfield.Client.Battles;

namespace Gloamfield.Client.Tools;

/// <summary>A row of the testers' panel that silences or resizes whatever weapon the hero has in one slot.</summary>
public sealed class GMWeaponSlot : Component
{
    private const float LargestRate = 100;

    public Image icon = null!;
    public Toggle disToggle = null!;
    public TextInput sizeInput = null!;

    /// <summary>From 0.</summary>
    public int Index { get; set; }

    protected override void OnStarted()
    {
        var usual = Battle.WeaponSlotState.Usual;
        // Index must be set before this runs. A slot without an entry, or no battle at all, shows
        // the usual state.
        var state = Battle.IsValid() ? Battle.Instance.GM_WeaponSlot.GetValueOrDefault(Index, usual) : usual;
        disToggle.SetSilently(state.disable);
        sizeInput.Value = Utils.FormatNumber(state.sizeRate);
        disToggle.Changed += isOff => UIGM.RequireBattle()?.GM_ChangeWeaponSlot(Index, isOff);
        // Attached after the field has been filled, so the first value does not come back as an
        // edit.
        sizeInput.Changed += OnLabelChange;
    }

    protected override void OnEnabled()
    {
        var weapons = Battle.IsValid() ? Battle.Instance.controlHero!.weaponControl.GetVaildNormalWeapons() : [];
        // A slot beyond the hero's weapons has no picture: with 3 weapons, Index 3 is empty.
        icon.Picture = Index < weapons.Count ? Stage.Pictures.Find(weapons[Index].TableData.Icon) : null;
    }

    private void OnLabelChange(string text)
    {
        // Text that is no number, 0, negative rates and those above 100 are ignored without a tip,
        // and the last rate stays.
        if (float.TryParse(text, CultureInfo.InvariantCulture, out var rate) && rate is > 0 and <= LargestRate)
            UIGM.RequireBattle()?.GM_ChangeWeaponSlot(Index, rate);
    }
}
