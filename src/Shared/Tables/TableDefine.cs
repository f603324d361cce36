namespace Gloamfield.Shared.Tables;

/// <summary>The vocabulary of the tables: what the numbers in their cells stand for.</summary>
public partial class TableDefine
{
    protected TableDefine()
    {
    }

    /// <summary>Words of the level table.</summary>
    public static class Level
    {
        /// <summary>What a level is played for.</summary>
        public enum LevelType
        {
            Test = -1,
            Normal = 0,
            Challenge = 1,
            DailyChallenge = 2,
            DailyActivity = 3,
            Activity = 4,
            DailyPet = 5,
        }

        /// <summary>How a level is won.</summary>
        public enum PassType
        {
            Clear = 0,
            KillAmount = 1,
            KillBoss = 2,
            Survival = 3,
        }
    }

    /// <summary>Words of the audio table.</summary>
    public static class Audio
    {
        /// <summary>The groups of sounds that have a volume of their own.</summary>
        public enum Type
        {
            None = 0,
            Voice = 1,
            Music = 2,
            Sound = 3,
            WeaponSound = 4,
        }

        /// <summary>Sounds that code plays by id; the others belong to weapons and levels.</summary>
        public enum AudioIDType
        {
            BeginMenuBgm = 1001,
            MainSceneBgm = 1002,
            BossBgm = 1006,
            RewardGetItem = 2002,
            GetRes = 2003,
            GetDiamond = 2004,
            PopUI = 2005,
            DrawCard = 2006,
            EquipmentSynthesis = 2007,
            PopText = 2008,
            TalentUnlock = 2009,
            TurntableShow = 2010,
            Turntableturning = 2011,
            TurntablePick = 2012,
            PickTreasureChest = 2013,
            PickMagnet = 2014,
            PickExp = 2015,
            PickItem = 2016,
            PickBomb = 2017,
            RestoreHP = 2018,
            BossWarning = 2019,
            HeroLevUp = 2020,
            BattleVictory = 2021,
            BattleFail = 2022,
            LargeWave = 2023,
            HeroFalls = 2024,
            HeroRises = 2025,
            WeakHeart = 2026,
            HitHero = 3006,
            BossLands = 3011,
            BossFalls = 3012,
            EliteFalls = 3013,
            BossRoars = 3014,
        }
    }

    /// <summary>Words of the buff table.</summary>
    public static class Skill
    {
        /// <summary>When an actor's skill answers.</summary>
        public enum Condition
        {
            None = 0,
            LoseHp = 1,
            KillActor = 2,
        }

        /// <summary>What resistance takes away from a buff.</summary>
        public enum BuffResistanceType
        {
            Damage = 0,
            Time = 1,
        }
    }

    /// <summary>What stands on the battlefield.</summary>
    public enum ActorType
    {
        Invalid = -1,
        Hero = 0,
        EnemyNormal = 1,
        EnemyElite = 2,
        EnemyEliteEx = 3,
        EnemyBoss = 4,
        EnemySummon = 5,
        SceneItem = 6,
    }

    /// <summary>How a weapon looks for a target.</summary>
    public enum ActorSearchType
    {
        Default = 0,
        RandomDir = 1,
        Nearest = 2,
        Random = 3,
        RandomArea = 4,
        Special = 5,
    }

    /// <summary>What opens a function.</summary>
    public enum OpenFuncCondition
    {
        PassLevel = 1,
        Challenge = 2,
        WavesTime = 3,
        GetEquipment = 4,
        GetAccessory = 5,
        Level = 6,
    }

    /// <summary>How the button of a closed function looks: greyed, hidden or as ever.</summary>
    public enum OpenFuncType
    {
        Enable = 1,
        Show = 2,
        Normal = 3,
    }

    /// <summary>What an item is and does.</summary>
    public enum ItemType
    {
        Physical = 1,
        PlayerExp = 2,
        Diamond = 3,
        Gold = 4,
        GemExp = 5,
        HpBottle = 6,
        Magnet = 7,
        Bomb = 8,
        EvolutionMaterial = 9,
        BoxKey = 10,
        ResurrectionCoin = 11,
        EquipSyntheticProps = 12,
        EquipmentDrawing = 13,
        Gift = 14,
        BoxItem = 15,
        BoxWeapon = 16,
        BoxGold = 17,
        RandomEquip = 18,
        IdleGold = 19,
        PetFragment = 20,
        PetSkin = 21,
        PetBox_Fight = 22,
        WeaponbBox_Fight = 23,
        BoxDiamond = 24,
        OptionalBox = 28,
    }

    /// <summary>The colour of things.</summary>
    public enum Quality
    {
        Invaild = 0,
        White = 1,
        Green = 2,
        Blue = 3,
        Purple = 4,
        Golden = 5,
        Red = 6,
    }

    /// <summary>The steps that merging climbs; a colour has several from purple on.</summary>
    public enum QualityLevel
    {
        White = 1,
        Green = 2,
        Blue = 3,
        Purple = 4,
        Purple_1 = 5,
        Purple_2 = 6,
        Golden = 7,
        Golden_1 = 8,
        Golden_2 = 9,
        Golden_3 = 10,
        Red = 11,
        Red_1 = 12,
        Red_2 = 13,
        Red_3 = 14,
        Red_4 = 15,
    }

    /// <summary>The six slots. The first three add attack, the others hit points.</summary>
    public enum EquipPart
    {
        Weapon = 1,
        Necklace = 2,
        HandGuards = 3,
        Armor = 4,
        Belt = 5,
        Shoe = 6,
    }

    /// <summary>What a click on an equipment icon does.</summary>
    public enum EquipOnClickType
    {
        None = -1,
        Wear = 0,
        Unload = 1,
        Change = 2,
        ShowMoney = 3,
        ShowEquipList = 4,
    }

    /// <summary>What month cards grant.</summary>
    public enum PrivilegeType
    {
        PatrolIncome = 1,
        FastPatro = 2,
        TimeSpeed = 3,
        ChallengeSweep = 4,
        NoAds = 5,
        PhysicalLimit = 6,
        SkillRefreshTimes = 7,
    }

    /// <summary>How often a pack comes back.</summary>
    public enum GiftBagType
    {
        DailyGift = 1,
        WeekGift = 2,
        MonthGift = 3,
    }

    /// <summary>Ways to pay.</summary>
    public enum CurrencyType
    {
        Free = 1,
        Money = 2,
        Diamond = 3,
        Gold = 4,
        Item = 5,
    }

    /// <summary>What an info window describes.</summary>
    public enum InfoType
    {
        item = 0,
        box = 1,
    }

    /// <summary>What an accessory raises.</summary>
    public enum AccessoryType
    {
        Attack = 0,
        Hp = 1,
    }

    /// <summary>The three turntables of a battle.</summary>
    public enum MarqueeType
    {
        Gold = 0,
        Skill = 1,
        Diamond = 2,
    }

    /// <summary>What is being merged.</summary>
    public enum SynthesisType
    {
        None = 0,
        Mixture = 1,
        Accessory = 2,
    }

    /// <summary>Time of day.</summary>
    public enum TimeType
    {
        None = 0,
        Day = 1,
        Night = 2,
    }

    /// <summary>How a drop row is rolled: all of it, one by weight, or each by its percentage.</summary>
    public enum DropType
    {
        MustFall = 1,
        RandomOne = 2,
        RandomAlone = 3,
        EndlessShopSoul = 4,
    }

    /// <summary>Where the ids of things begin.</summary>
    public enum TableType
    {
        None = -1,
        Item = 200000,
        Equip = 300000,
        Accessory = 400000,
    }

    /// <summary>The shelves of the shop.</summary>
    public enum StoreType
    {
        ChapterGift = 1,
        DailyShop = 2,
        Diamond = 3,
        Gold = 4,
        TimelessSupplyBox = 5,
        NormalSupplyBox = 6,
        PetChip = 15,
    }

    /// <summary>Kinds of tasks.</summary>
    public enum TaskType
    {
        DailyTask = 1,
        WeeklyTask = 2,
        Achievement = 3,
        ActivityTask = 4,
    }

    /// <summary>The growth funds.</summary>
    public enum FundType
    {
        Grow = 10,
        Elite = 11,
        Expert = 13,
    }

    /// <summary>How hard a level is.</summary>
    public enum LevelMode
    {
        Common = 0,
        Elite = 1,
        Nightmare = 2,
    }

    /// <summary>What the battle announces.</summary>
    public enum EventAlerts
    {
        None = 0,
        LargeWaves = 1,
        Boss = 2,
    }

    /// <summary>Where an item can be found.</summary>
    public enum WayType
    {
        Shop = 1,
        Chapter = 2,
        Activity = 3,
        Challenge = 4,
        DailyActivity = 5,
        DailyRechargeGift = 6,
        AdPrivilege = 7,
    }

    /// <summary>Pages a task leads to.</summary>
    public enum SkipType
    {
        Main = 1,
        Shop = 2,
        Equip = 3,
        Talent = 4,
    }

    /// <summary>Occasions for a limited gift.</summary>
    public enum LimitGiftsType
    {
        Main = 1,
        Material = 2,
        Talent = 3,
        Fail = 4,
        Optional = 5,
        PetSkin = 6,
        PetUpStar = 7,
        Equip = 8,
        PetOptional = 9,
        AdMaterial = 10,
        BreakIceWeaponGift = 11,
        BreakIceKeyGift = 12,
        OverflowPushGift = 13,
    }

    /// <summary>A pet fights, or lends a skill.</summary>
    public enum PetType
    {
        All = -1,
        BattlePet = 0,
        FuncPet = 1,
    }

    /// <summary>What a pet's look raises.</summary>
    public enum PetAttAdd
    {
        Attack = 1,
        Hp = 2,
    }

    /// <summary>Where a month card is recommended.</summary>
    public enum MonthCardBannerType
    {
        None = 0,
        UIcostCommon = 1,
        UIBattleSkill = 2,
        UIBattleRevive = 3,
        UILevelSettle = 4,
        UIPatrol = 5,
    }
}
