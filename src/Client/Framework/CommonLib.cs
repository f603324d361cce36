using Gloamfield.Engine;

namespace Gloamfield.Client.Framework;

/// <summary>Small questions that scheduler, loaders and events all ask.</summary>
public static class CommonLib
{
    private static long _id = 1;

    /// <summary>Neither nothing nor a destroyed object; plain objects are always valid.</summary>
    public static bool ObjectIsValid(object? obj) => obj switch
    {
        null => false,
        IMortal mortal => !mortal.IsDestroyed,
        _ => true,
    };

    /// <summary>1, 2, 3 and so on for the whole run.</summary>
    public static long RuntimeUUID() => _id++;
}
