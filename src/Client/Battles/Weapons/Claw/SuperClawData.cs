/*
 * Adds no fields: amounts and distances per level are inherited.
 */
namespace Gloamfield.Client.Battles.Weapons.Claw;

public sealed class SuperClawData : ClawData;
