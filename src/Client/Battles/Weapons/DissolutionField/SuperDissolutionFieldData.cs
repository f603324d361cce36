/*
 * Adds no fields: the intervals per level are inherited.
 */
namespace Gloamfield.Client.Battles.Weapons.DissolutionField;

public sealed class SuperDissolutionFieldData : DissolutionFieldData;
