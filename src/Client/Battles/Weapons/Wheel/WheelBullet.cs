namespace Gloamfield.Client.Battles.Weapons.Wheel;

/// <summary>What an evolved wheel fires.</summary>
public sealed class WheelBullet : Ballistic;
