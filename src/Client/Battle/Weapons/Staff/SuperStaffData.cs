/*
 * Declares no fields itself; what it holds comes from StaffData.
 */
namespace Gloamfield.Client.Battle.Weapons.Staff;

public sealed class SuperStaffData : StaffData;
