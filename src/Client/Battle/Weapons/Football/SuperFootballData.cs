/*
 * Adds nothing to FootballData but a type that can't be derived from.
 */
namespace Gloamfield.Client.Battle.Weapons.Football;

public sealed class SuperFootballData : FootballData;
