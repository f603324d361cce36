/*
 * Declares a weapon data type that adds no fields of its own.
 */
namespace Gloamfield.Client.Battle.Weapons.UAV;

public sealed class SuperUAVData : UAVData;
