/*
 * Keeps the fields of DissolutionFieldData unchanged in a type of its own.
 */
namespace Gloamfield.Client.Battle.Weapons.DissolutionField;

public sealed class SuperDissolutionFieldData : DissolutionFieldData;
