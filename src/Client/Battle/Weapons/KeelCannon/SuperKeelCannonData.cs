/*
 * Shares the fields of KeelCannonData, including its hit intervals per level.
 */
namespace Gloamfield.Client.Battle.Weapons.KeelCannon;

public sealed class SuperKeelCannonData : KeelCannonData;
