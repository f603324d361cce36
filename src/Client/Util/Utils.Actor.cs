using Gloamfield.Client.Battles.Actors;
using Gloamfield.Engine.Templates;

namespace Gloamfield.Client.Util;

public static partial class Utils
{
    /// <summary>Brings entities onto the battlefield by the names that tables use, each kind from its own folder.</summary>
    public static class Actor
    {
        public static Hero? LoadHero(string name, EntityBase? parent = null) =>
            Load(Const.Path.PrefabEntity.HeroEntityPath, name, parent) as Hero;

        public static ActorEntity? LoadEnemy(string name, EntityBase? parent = null) =>
            Load(Const.Path.PrefabEntity.EnemyEntityPath, name, parent);

        public static Pet? LoadPet(string name, EntityBase? parent = null) =>
            Load(Const.Path.PrefabEntity.PetEntityPath, name, parent) as Pet;

        public static ActorEntity? LoadFence(string name, EntityBase? parent = null) =>
            Load(Const.Path.PrefabEntity.FenceEntityPath, name, parent);

        public static ActorEntity? LoadWeaponEffect(string name, EntityBase? parent = null) =>
            Load(Const.Path.PrefabEntity.WeaponEffectEntityPath, name, parent);

        public static ActorEntity? LoadBuffEffect(string name, EntityBase? parent = null) =>
            Load(Const.Path.PrefabEntity.BuffEffectEntityPath, name, parent);

        public static ActorEntity? LoadEffect(string name, EntityBase? parent = null) =>
            Load(Const.Path.PrefabEntity.EffectEntityPath, name, parent);

        /// <summary>Takes an entity off the field.</summary>
        public static void RemoveScenesEntity(ActorEntity? entity)
        {
            if (entity is { IsShown: true })
                ClientEntry.Entity.HideEntity(entity);
        }

        public static SceneObject LoadGuidePrefab(string name, SceneObject parent) =>
            parent.Stage.Content.Template($"{Const.Path.PrefabEntity.UIGuidePrefabPath}/{name}").Create(parent);

        public static SceneObject LoadUISkeletal(string name, SceneObject parent) =>
            parent.Stage.Content.Template($"{Const.Path.PrefabEntity.UISkeletalPath}/{name}").Create(parent);

        /// <summary>A clip is a template that moves by itself. None for an empty name; one that can't be used is logged.</summary>
        public static Template? LoadVideoClip(string name)
        {
            try
            {
                return name == "" ? null : ClientEntry.Stage!.Content.Template($"Video/{name}");
            }
            catch (ContentException fault)
            {
                Debugger.LogError(fault.Message);
                return null;
            }
        }

        /// <summary>The numbers of an enemy's weapon; none for an empty name, and with a word in the log when they can't be read.</summary>
        public static T? LoadEnemyWeaponData<T>(string name)
            where T : DataAsset
        {
            try
            {
                return name == "" ? null : ClientEntry.Stage!.Content.Data<T>($"{Const.Path.PrefabEntity.EnemyWeaponDataPath}/{name}");
            }
            catch (ContentException fault)
            {
                Debugger.LogError(fault.Message);
                return null;
            }
        }

        /// <summary>An entity by its whole path. A template that can't be used is logged and gives none.</summary>
        public static ActorEntity? LoadPerfab(string url, EntityBase? parent = null)
        {
            if (parent is { IsShown: false })
                return null;

            ActorEntity? loaded = null;
            try
            {
                if (LogicSceneBase.CurrentLogicScene is { } scene)
                    scene.AddEntity(url, null, (entity, _) => loaded = entity as ActorEntity, parent);
                else
                    ClientEntry.FrameworkLoader.LoadEntity(url, entity => loaded = entity as ActorEntity);
            }
            catch (ContentException fault)
            {
                Debugger.LogError(fault.Message);
            }

            return loaded;
        }

        private static ActorEntity? Load(string folder, string name, EntityBase? parent) =>
            name == "" ? null : LoadPerfab($"{folder}/{name}", parent);
    }
}
