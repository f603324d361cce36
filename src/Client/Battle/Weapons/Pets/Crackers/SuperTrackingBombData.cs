/*
 * Offers the fields of TrackingBombData again under a type of its own.
 */
namespace Gloamfield.Client.Battle.Weapons.Pets.Crackers;

public sealed class SuperTrackingBombData : TrackingBombData;
