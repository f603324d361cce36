/*
 * Keeps to the fields of ThunderData, with a type to tell it apart.
 */
namespace Gloamfield.Client.Battle.Weapons.Thunder;

public sealed class SuperThunderData : ThunderData;
