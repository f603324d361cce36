namespace Gloamfield.Client.Ui;

/// <summary>What a hero holds, as his puppet names it: how he moves with it, in which hand it lies, and its picture.</summary>
public readonly record struct Grip(string Moves, string Hand, string Skin)
{
    /// <summary>In the hands of whoever wears no weapon.</summary>
    public static readonly Grip Bat = new("jgz", "jgz", "jgz");

    public static Grip Of(DREquipment? weapon) =>
        weapon == null ? Bat : new Grip(weapon.Animation, weapon.SkeletalSlot, weapon.SlotSkin);
}
