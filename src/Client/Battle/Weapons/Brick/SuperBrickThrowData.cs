/*
 * Carries just the fields of BrickThrowData, as a distinct sealed type.
 */
namespace Gloamfield.Client.Battle.Weapons.Brick;

public sealed class SuperBrickThrowData : BrickThrowData;
