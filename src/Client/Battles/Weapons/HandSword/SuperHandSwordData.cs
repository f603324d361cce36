/*
 * Gives the super hand sword its own data type, unchanged from HandSwordData.
 */
namespace Gloamfield.Client.Battles.Weapons.HandSword;

public sealed class SuperHandSwordData : HandSwordData;
