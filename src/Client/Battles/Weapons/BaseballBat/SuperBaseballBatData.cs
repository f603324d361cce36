/*
 * Derives from BaseballBatData so that it fits the data field SuperBaseballBatWeapon inherits.
 */
namespace Gloamfield.Client.Battles.Weapons.BaseballBat;

public sealed class SuperBaseballBatData : BaseballBatData;
