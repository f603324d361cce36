/*
 * Carries the same per-level arrays as StaffData under its own type.
 */
namespace Gloamfield.Client.Battles.Weapons.Staff;

public sealed class SuperStaffData : StaffData;
