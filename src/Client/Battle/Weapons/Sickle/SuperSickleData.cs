/*
 * Leaves the fields of SickleData as they are in a sealed subtype.
 */
namespace Gloamfield.Client.Battle.Weapons.Sickle;

public sealed class SuperSickleData : SickleData;
