/*
 * Brings no fields beyond those that it inherits from GodThunderData.
 */
namespace Gloamfield.Client.Battle.Weapons.Pets.Storm;

public sealed class SuperGodThunderData : GodThunderData;
