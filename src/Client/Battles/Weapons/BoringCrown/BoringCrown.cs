namespace Gloamfield.Client.Battles.Weapons.BoringCrown;

/// <summary>A crown on its way through everybody.</summary>
public sealed class BoringCrown : BouncingShot;
