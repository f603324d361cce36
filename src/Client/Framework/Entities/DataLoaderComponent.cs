/*
 * Loads an entity through FrameworkLoader, and attaches it before the callback runs, so the
 * callback already finds its parent set.
 */
namespace Gloamfield.Client.Framework;

/// <summary>Shows entities that belong to another one.</summary>
public sealed class DataLoaderComponent : IClientComponent
{
    public long AddEntity(string path, object? userData, Action<EntityBase, object?>? callback, EntityBase? parent, string groupName) =>
        ClientEntry.FrameworkLoader.LoadEntity(path, entity =>
        {
            // A null or destroyed parent leaves the entity unattached, but the callback still
            // runs.
            if (CommonLib.ObjectIsValid(parent))
                ClientEntry.Entity.AttachEntity(entity, parent!);
            callback?.Invoke(entity, userData);
        }, userData, groupName);
}
