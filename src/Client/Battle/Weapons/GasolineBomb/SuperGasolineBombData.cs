/*
 * Stores the same numbers as GasolineBombData, told apart by type.
 */
namespace Gloamfield.Client.Battle.Weapons.GasolineBomb;

public sealed class SuperGasolineBombData : GasolineBombData;
