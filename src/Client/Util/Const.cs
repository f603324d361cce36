using Gloamfield.Engine.Time;
using Gloamfield.Shared.Schema;

namespace Gloamfield.Client.Util;

/// <summary>The game's fixed vocabulary: ids that code asks for by name, tags, layers, paths and the constants table.</summary>
public static partial class Const
{
    /// <summary>A weapon's levels run from 0 to one below this.</summary>
    public const int MaxWeaponLevel = 5;

    /// <summary>Seconds that a warning on the ground lasts before the blow.</summary>
    public const float WarningTime = 3;

    // Items
    public const int EnergyID = ItemIds.Energy;
    public const int ExpID = ItemIds.Experience;
    public const int DiamondID = ItemIds.Diamonds;
    public const int GoldID = ItemIds.Gold;
    public const int MarqueeGold = 204008;
    public const int MarqueePotion = 204009;
    public const int TalentCrystalID = ItemIds.Crystals;
    public const int FoodId = ItemIds.PetFood;
    public const int GoldKeyID = ItemIds.GoldKey;
    public const int SliveryKeyID = ItemIds.SilverKey;
    public const int DiamondKeyID = ItemIds.DiamondKey;
    public const int CoinID = ItemIds.ReviveCoin;
    public const int OfferwallID = ItemIds.Offerwall;

    // Tags
    public const string BornPointTag = "BornPoint";
    public const string WorldTag = "World";
    public const string EnemyTag = "Enemy";
    public const string BlockTag = "Block";
    public const string HeroTag = "Hero";
    public const string EnemyWeapon = "EnemyWeapon";
    public const string ItemTag = "Item";
    public const string StuckTag = "Stuck";

    // Objects found by name
    public const string LogicRoot = "LogicRoot";
    public const string AudioListener = "AudioListener";
    public const string HeroGroup = "HeroGroup";

    // Pauses of routines
    public static readonly Wait Wait1 = Wait.Seconds(1);
    public static readonly Wait Wait05 = Wait.Seconds(0.5f);
    public static readonly Wait Wait015 = Wait.Seconds(0.15f);
    public static readonly Wait Wait01 = Wait.Seconds(0.1f);
    public static readonly Wait Wait005 = Wait.Seconds(0.05f);
    public static readonly Wait WaitFixedUpdate = Wait.NextPhysicsStep;

    /// <summary>A constant cut to a whole number; 0 when the table does not have it.</summary>
    public static int GetTableConst(int id) => (int)GetTableFloatConst(id);

    public static int GetTableConst(TableDefine.ConstType type) => GetTableConst((int)type);

    public static int GetTableConst(consts type) => GetTableConst((int)type);

    public static float GetTableFloatConst(int id) => ClientEntry.DataTable.Get<DRConst>()?.Find(id)?.Data ?? 0;

    public static float GetTableFloatConst(TableDefine.ConstType type) => GetTableFloatConst((int)type);

    public static float GetTableFloatConst(consts type) => GetTableFloatConst((int)type);

    /// <summary>What the numbers in table cells stand for; client and server share it.</summary>
    public sealed class TableDefine : Shared.Tables.TableDefine
    {
        private TableDefine()
        {
        }
    }

    /// <summary>Pictures of warnings and shields, by the names of their templates.</summary>
    public static class ResName
    {
        public const string WarningRect = "WarningRect";
        public const string WarningCircle = "WarningCircle";
        public const string WarningSector = "WarningSector";
        public const string WarningBigAreaCircle = "WarningBigAreaCircle";
        public const string ShildEffect = "ShildEffect";
    }

    /// <summary>What this machine remembers; each is stored under its own name.</summary>
    public enum LocalSettingKey
    {
        Voice, Sound, Music, VoiceMute, SoundMute, MusicMute, Vibrate, EffectFadeout, VirtualJoystick, DmgText,
        GraphicsQuality, Language, UserPrivacy, LastAnnouncementTime, NextFight,
    }

    public enum GraphicsQuality { Middle, High }
}
