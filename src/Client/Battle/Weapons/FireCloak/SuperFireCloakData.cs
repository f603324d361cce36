/*
 * Reuses the fields of FireCloakData as they are, under another type.
 */
namespace Gloamfield.Client.Battle.Weapons.FireCloak;

public sealed class SuperFireCloakData : FireCloakData;
