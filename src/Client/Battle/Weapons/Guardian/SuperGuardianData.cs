/*
 * Takes over the fields of GuardianData without any of its own.
 */
namespace Gloamfield.Client.Battle.Weapons.Guardian;

public sealed class SuperGuardianData : GuardianData;
