/*
 * Gives the super keel cannon its own data type, unchanged from KeelCannonData.
 */
namespace Gloamfield.Client.Battles.Weapons.KeelCannon;

public sealed class SuperKeelCannonData : KeelCannonData;
