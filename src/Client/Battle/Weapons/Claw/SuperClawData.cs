/*
 * Inherits its whole content from ClawData and closes it to subclassing.
 */
namespace Gloamfield.Client.Battle.Weapons.Claw;

public sealed class SuperClawData : ClawData;
