/*
 * Has the same layout as HandSwordData, in a separate sealed type.
 */
namespace Gloamfield.Client.Battle.Weapons.HandSword;

public sealed class SuperHandSwordData : HandSwordData;
