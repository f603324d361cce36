namespace Gloamfield.Shared.Tables;

/// <summary>Something that falls: an item and how many of it.</summary>
public readonly record struct DropInfo(int type, int count, int weight);
