using Gloamfield.Engine;

namespace Gloamfield.Client.Util;

public static partial class Const
{
    /// <summary>The layers of objects, and sets of them to look for in the battle.</summary>
    public static class Layer
    {
        public const string Default = "Default";
        public const string Enemy = "Enemy";
        public const string Hero = "Hero";
        public const string Block = "Block";
        public const string Weapon = "Weapon";
        public const string EnemyWeapon = "EnemyWeapon";
        public const string Fence = "Fence";
        public const string Item = "Item";
        public const string Scene = "Scene";
        public const string Pools = "Pools";
        public const string UI = "UI";

        /// <summary>For the stage that the game runs on.</summary>
        public static readonly Layers All = new(Default, Enemy, Hero, Block, Weapon, EnemyWeapon, Fence, Item, Scene, Pools, UI);

        public static readonly int EnemyLayer = All.Require(Enemy);
        public static readonly int HeroLayer = All.Require(Hero);
        public static readonly int WeaponLayer = All.Require(Weapon);
        public static readonly int EnemyWeaponLayer = All.Require(EnemyWeapon);
        public static readonly int ItemLayer = All.Require(Item);
        public static readonly int PoolsLayer = All.Require(Pools);

        public static readonly uint EnemyLayerMask = All.Mask(Enemy);
        public static readonly uint HeroLayerMask = All.Mask(Hero);
        public static readonly uint EnemyWeaponLayerMask = All.Mask(EnemyWeapon);
        public static readonly uint EnemyAndWeaponLayerMask = All.Mask(Enemy, EnemyWeapon);
        public static readonly uint ItemLayerMask = All.Mask(Item);
        public static readonly uint FenceLayerMask = All.Mask(Fence);

        /// <summary>What stops nobody but the hero.</summary>
        public static readonly uint HeroBlockLayerMask = All.Mask(Block);

        /// <summary>What stops the hero.</summary>
        public static readonly uint BlockLayerMask = All.Mask(Block, Fence, Scene);

        /// <summary>What stops enemies: they walk through what only blocks the hero.</summary>
        public static readonly uint EnemyBlockLayerMask = All.Mask(Fence, Scene);
    }
}
