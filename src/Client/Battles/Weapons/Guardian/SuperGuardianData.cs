/*
 * Gives the super guardian its own data type, unchanged from GuardianData.
 */
namespace Gloamfield.Client.Battles.Weapons.Guardian;

public sealed class SuperGuardianData : GuardianData;
