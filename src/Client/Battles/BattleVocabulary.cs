namespace Gloamfield.Client.Battles;

/// <summary>How an enemy came to its end: nobody's doing, the hero's, or a bomb's.</summary>
public enum KillType { Default, Hero, Bomb }

/// <summary>Where a drop comes from.</summary>
public enum BattleDropType { Unkonw = -1, AutoSpawn, Enemy, Elite, Boss, Broken, AutoSpawnNature }

/// <summary>What brings the hero back: a video, a coin, diamonds or its equipment.</summary>
public enum ResurrectionType { AD, Coin, Diamond, Equip }

/// <summary>The shape of the arena: an open field around the hero, a strip, or a rectangle around the start.</summary>
public enum MapType { Unkonw = -1, Normal, Vertical, Rect }

/// <summary>What a floating number tells.</summary>
public enum PopTextType { NormalDmg = 1, CritDmg, SuperCirtDmg, Seckill, Treatment, Gold }

/// <summary>How the hero climbs levels in a battle.</summary>
public enum FightLevUpType { Exp, Pick }

/// <summary>A side of the view.</summary>
public enum BlockView { Up, Down, Left, Right }
