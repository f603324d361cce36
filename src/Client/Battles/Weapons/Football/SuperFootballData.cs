/*
 * Gives the super football its own data type, all inherited from FootballData.
 */
namespace Gloamfield.Client.Battles.Weapons.Football;

public sealed class SuperFootballData : FootballData;
