/*
 * Shows entities with a logic class given as a type argument, in three layers. The actor helper
 * calls the data loader's method, which attaches a parent and passes user data on, and that calls
 * the framework loader's method, which makes the id and shows the entity. Callbacks run before the
 * id is returned.
 */
using Gloamfield.Client.Battles.Actors;

namespace Gloamfield.Reserve.Services;

/// <summary>Entities whose class the caller names: a template that carries none will do.</summary>
public static class ChosenLogic
{
    extension(FrameworkLoaderComponent loader)
    {
        public int LoadEntityCreateLogic<T>(
            string templatePath, Action<EntityBase>? callback, object? userData = null, string groupName = "Default")
            where T : EntityBase, new()
        {
            var id = (int)CommonLib.RuntimeUUID();
            // The asset name holds path and class, so one template shown with two classes has two
            // names. GetOrAdd keeps a T that the template already carries.
            var entity = ClientEntry.Entity.ShowEntity(id, $"{templatePath} as {typeof(T).FullName}", groupName, userData,
                home => loader.Stage.Content.Template(templatePath).Create(home).GetOrAdd<T>());
            callback?.Invoke((EntityBase)entity);
            return id;
        }
    }

    extension(DataLoaderComponent loader)
    {
        public long AddEntityLogic<T>(
            string path, object? userData, Action<EntityBase, object?>? callback, EntityBase? parent, string groupName)
            where T : EntityBase, new() =>
            ClientEntry.FrameworkLoader.LoadEntityCreateLogic<T>(path, entity =>
            {
                // Attached first, so that the callback already finds the entity under its parent.
                if (CommonLib.ObjectIsValid(parent))
                    ClientEntry.Entity.AttachEntity(entity, parent!);
                callback?.Invoke(entity, userData);
            }, userData, groupName);
    }

    extension(Utils.Actor)
    {
        /// <param name="loadCallback">Gets none for an entity that is no actor.</param>
        public static void LoadPerfabLogic<T>(string url, Action<ActorEntity?>? loadCallback, string group) where T : EntityBase, new() =>
            ClientEntry.DataLoader.AddEntityLogic<T>(url, null, (entity, _) =>
            {
                // Only the part before the first underscore is kept: "Bat_7" with entity id 40
                // becomes "Bat_40".
                entity.Object.Name = $"{entity.Object.Name.Split('_')[0]}_{entity.EntityId}";
                loadCallback?.Invoke(entity as ActorEntity);
            }, parent: null, group);
    }
}
