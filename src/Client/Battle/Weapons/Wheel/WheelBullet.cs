namespace Gloamfield.Client.Battle.Weapons.Wheel;

/// <summary>What an evolved wheel fires.</summary>
public sealed class WheelBullet : Ballistic;
