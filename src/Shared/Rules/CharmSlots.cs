namespace Gloamfield.Shared.Rules;

/// <summary>Charms are worn in slots that count from 1: the first three for attack, the others for health.</summary>
public static class CharmSlots
{
    public const int Count = 6;

    /// <summary>The <see cref="Tables.DRAccessory.Type"/> that a slot takes.</summary>
    public static int TypeOf(int slot) => slot > Count / 2 ? 1 : 0;
}
