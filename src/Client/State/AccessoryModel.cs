/*
 * Wraps the table row of one accessory and exposes it through Table.
 */
using Gloamfield.Shared.Tables;

namespace Gloamfield.Client.State;

/// <summary>An accessory.</summary>
public sealed class AccessoryModel(DRAccessory table)
{
    public DRAccessory Table => table;
}
