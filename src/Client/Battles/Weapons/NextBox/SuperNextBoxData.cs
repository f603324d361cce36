/*
 * Gives the super next box its own data type, unchanged from NextBoxData.
 */
namespace Gloamfield.Client.Battles.Weapons.NextBox;

public sealed class SuperNextBoxData : NextBoxData;
