/*
 * Adds no fields to the per-level numbers that TrackingBombData holds.
 */
namespace Gloamfield.Client.Battles.Weapons.Pets.Crackers;

public sealed class SuperTrackingBombData : TrackingBombData;
