/*
 * Gives the bat only the shared per-level numbers; SuperBaseballBatData builds on it.
 */
namespace Gloamfield.Client.Battles.Weapons.BaseballBat;

public class BaseballBatData : BaseWeaponScriptableData;
