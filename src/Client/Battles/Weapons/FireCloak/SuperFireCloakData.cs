/*
 * Adds no values of its own to those of FireCloakData.
 */
namespace Gloamfield.Client.Battles.Weapons.FireCloak;

public sealed class SuperFireCloakData : FireCloakData;
