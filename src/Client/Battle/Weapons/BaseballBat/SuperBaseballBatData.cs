/*
 * Holds the same fields as BaseballBatData under a separate sealed type.
 */
namespace Gloamfield.Client.Battle.Weapons.BaseballBat;

public sealed class SuperBaseballBatData : BaseballBatData;
