/*
 * Extends NextBoxData by type only; the fields stay the same.
 */
namespace Gloamfield.Client.Battle.Weapons.NextBox;

public sealed class SuperNextBoxData : NextBoxData;
