/*
 * Adds no fields: amounts and hits per level are inherited.
 */
namespace Gloamfield.Client.Battles.Weapons.Brick;

public sealed class SuperBrickThrowData : BrickThrowData;
