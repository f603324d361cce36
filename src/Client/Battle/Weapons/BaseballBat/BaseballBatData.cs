/*
 * Gives this weapon a data type of its own, adding no fields.
 */
namespace Gloamfield.Client.Battle.Weapons.BaseballBat;

public class BaseballBatData : BaseWeaponScriptableData;
