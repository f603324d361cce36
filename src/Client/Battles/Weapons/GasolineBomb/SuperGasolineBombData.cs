/*
 * Gives the super gasoline bomb its own data type, unchanged from GasolineBombData.
 */
namespace Gloamfield.Client.Battles.Weapons.GasolineBomb;

public sealed class SuperGasolineBombData : GasolineBombData;
