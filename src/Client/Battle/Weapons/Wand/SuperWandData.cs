/*
 * Carries the same values as WandData and adds none, only a distinct type.
 */
namespace Gloamfield.Client.Battle.Weapons.Wand;

public sealed class SuperWandData : WandData;
