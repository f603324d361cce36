/*
 * Consists of the fields of RocketData, held as a distinct type.
 */
namespace Gloamfield.Client.Battle.Weapons.Rocket;

public sealed class SuperRocketData : RocketData;
