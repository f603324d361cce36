/*
 * Adds nothing to the common weapon data; stays unsealed because SuperWheelData derives from it.
 */
namespace Gloamfield.Client.Battle.Weapons.Wheel;

public class WheelData : BaseWeaponScriptableData;
