/*
 * Builds the paths of the client's assets as compile-time strings, joined from one common start,
 * so nothing runs and no order of calls matters. The paths branch from Index: scenes and screens
 * go through CodeReferencePrefab, what tables name goes through TableReference. Some constants are
 * whole paths, ready to use, while others are only beginnings that a caller completes with a name.
 * The compiler checks none of them against the assets, so a folder and its constant have to change
 * together. Inside Const the plain name Path means this class and hides System.IO.Path.
 */
namespace Gloamfield.Client.Util;

public static partial class Const
{
    /// <summary>Where templates and other assets lie.</summary>
    public static class Path
    {
        /// <summary>
        /// Every path here begins with this, directly or through a Root or UIRoot, so a change
        /// moves them all. It ends in a slash because the parts are joined by plain concatenation,
        /// which adds none. Private is enough: nested classes can read the private members of the
        /// class around them.
        /// </summary>
        private const string Index = "Assets/Data/Index/";

        /// <summary>Screens: each has a folder of its own name.</summary>
        public const string UIRoot = Index + "CodeReferencePrefab/UI/View/";

        /// <summary>Backdrops of scenes. Those of battles are named by their level.</summary>
        public static class ArtScene
        {
            /// <summary>
            /// Public, unlike the Root of the neighbouring classes, so that code outside can put a
            /// level's backdrop name behind it. The closing slash is already there: a name "X"
            /// gives ".../Scenes/ArtScenes/X".
            /// </summary>
            public const string Root = Index + "CodeReferencePrefab/Scenes/ArtScenes/";
            public const string SceneMenu = Root + "SceneMenu";
            public const string SceneMain = Root + "SceneMain";
            /// <summary>
            /// The asset is called "Null" here but "SceneNull" among the logic scenes, so the one
            /// path can't be had from the other by swapping the folder.
            /// </summary>
            public const string SceneNull = Root + "Null";
        }

        /// <summary>
        /// The counterparts of the backdrops, in a folder of their own. Several constants have the
        /// same names as in ArtScene but other values, so callers should keep the class name in
        /// front of them.
        /// </summary>
        public static class LogicScene
        {
            /// <summary>
            /// Hides nothing and shares nothing with the other constants named Root: each nested
            /// class sees its own.
            /// </summary>
            private const string Root = Index + "CodeReferencePrefab/Scenes/LogicScenes/";

            public const string SceneMenu = Root + "SceneMenu";
            public const string SceneMain = Root + "SceneMain";
            public const string SceneNull = Root + "SceneNull";
            /// <summary>
            /// A single path for battles, with no level in it; what differs by level is the
            /// backdrop, found through ArtScene.Root.
            /// </summary>
            public const string Battle = Root + "Battle";
        }

        /// <summary>What tables name, by kind. A name from a table goes behind it.</summary>
        public static class PrefabEntity
        {
            /// <summary>
            /// Another branch than that of scenes and screens: it leaves out CodeReferencePrefab
            /// and gives "Assets/Data/Index/TableReference/".
            /// </summary>
            private const string Root = Index + "TableReference/";

            /// <summary>
            /// Like the others in this class it ends without a slash, unlike the Roots. Plain
            /// concatenation with "A" would give ".../Entity/HeroA", so a separator, where one is
            /// wanted, has to come from whoever joins the two.
            /// </summary>
            public const string HeroEntityPath = Root + "Entity/Hero";
            public const string EnemyEntityPath = Root + "Entity/Enemy";
            public const string PetEntityPath = Root + "Entity/Pet";
            public const string FenceEntityPath = Root + "Entity/Fence";
            public const string WeaponEffectEntityPath = Root + "Entity/WeaponEffect";
            /// <summary>
            /// The folder is "Buff", shorter than the constant's name suggests; the string decides,
            /// not the name.
            /// </summary>
            public const string BuffEffectEntityPath = Root + "Entity/Buff";
            public const string EffectEntityPath = Root + "Entity/Effect";
            public const string UISkeletalPath = Root + "Entity/UISkeletal";
            /// <summary>
            /// This one and the guide's lie directly under TableReference, not under its Entity
            /// folder.
            /// </summary>
            public const string EnemyWeaponDataPath = Root + "EnemyWeaponData";
            /// <summary>
            /// Only a beginning, to be followed by a name. PrefabUI.UIGuide is something else: the
            /// whole path of a screen.
            /// </summary>
            public const string UIGuidePrefabPath = Root + "Guide";
        }

        /// <summary>Every screen's name, under which it is registered and opened.</summary>
        public static class PrefabUI
        {
            /// <summary>
            /// The pattern for all that follow: UIRoot, the folder, a slash and the template of the
            /// same name, here ".../UI/View/UIOfferwallReward/UIOfferwallReward". For a new screen
            /// the name is written three times, and the compiler won't notice if a copied line
            /// still holds the old path. Then two constants would mean one screen.
            /// </summary>
            public const string UIOfferwallReward = UIRoot + "UIOfferwallReward/UIOfferwallReward";
            public const string UIItemBoxOptional = UIRoot + "UIItemBoxOptional/UIItemBoxOptional";
            public const string UICoiledRecharge = UIRoot + "UICoiledRecharge/UICoiledRecharge";
            public const string UISelectRole = UIRoot + "UISelectRole/UISelectRole";
            public const string UIRoleInfo = UIRoot + "UIRoleInfo/UIRoleInfo";
            public const string UINewHero = UIRoot + "UINewHero/UINewHero";
            public const string UIPracticeFilm = UIRoot + "UIPracticeFilm/UIPracticeFilm";
            public const string UIPracticeStore = UIRoot + "UIPracticeStore/UIPracticeStore";
            public const string UIAdCumulative = UIRoot + "UIAdCumulative/UIAdCumulative";
            public const string UISuppressingFire = UIRoot + "UISuppressingFire/UISuppressingFire";
            public const string UILevelPack = UIRoot + "UILevelPack/UILevelPack";
            public const string UITryWeapon = UIRoot + "UITryWeapon/UITryWeapon";
            public const string UIDoubleAward = UIRoot + "UIDoubleAward/UIDoubleAward";
            public const string UIActivityReward = UIRoot + "UIActivityReward/UIActivityReward";
            public const string UICheckWeaponInfo = UIRoot + "UICheckWeaponInfo/UICheckWeaponInfo";
            public const string UIPetGiftBags = UIRoot + "UIPetGiftBags/UIPetGiftBags";
            public const string UIPetInfo = UIRoot + "UIPetInfo/UIPetInfo";
            public const string UILimitedPacksList = UIRoot + "UILimitedPacksList/UILimitedPacksList";
            public const string UIFirstPurchase = UIRoot + "UIFirstPurchase/UIFirstPurchase";
            public const string UIOptionalPacks = UIRoot + "UIOptionalPacks/UIOptionalPacks";
            public const string UIMonthCardTips = UIRoot + "UIMonthCardTips/UIMonthCardTips";
            public const string UIPositiveGuidance = UIRoot + "UIPositiveGuidance/UIPositiveGuidance";
            public const string UIFollowUs = UIRoot + "UIFollowUs/UIFollowUs";
            public const string UIResidentActivity = UIRoot + "UIResidentActivity/UIResidentActivity";
            public const string UILimitedGiftBag = UIRoot + "UILimitedGiftBag/UILimitedGiftBag";
            public const string UIAccountLogin = UIRoot + "UIAccountLogin/UIAccountLogin";
            public const string UINotice = UIRoot + "UINotice/UINotice";
            public const string UINewbie = UIRoot + "UINewbie/UINewbie";
            public const string UIGuide = UIRoot + "UIGuide/UIGuide";
            public const string UITermsService = UIRoot + "UITermsService/UITermsService";
            public const string UIFeedBack = UIRoot + "UIFeedBack/UIFeedBack";
            /// <summary>
            /// The spelling is part of the path, here as in every other line: altering it in the
            /// string alone would point to another asset.
            /// </summary>
            public const string UIBeginingPlot = UIRoot + "UIBeginingPlot/UIBeginingPlot";
            public const string UIAutoSyn = UIRoot + "UIAutoSyn/UIAutoSyn";
            public const string UIGM = UIRoot + "UIGM/UIGM";
            public const string UIPlayerLevelUp = UIRoot + "UIPlayerLevelUp/UIPlayerLevelUp";
            public const string UINewFuncUnlock = UIRoot + "UINewFuncUnlock/UINewFuncUnlock";
            public const string UINewChapter = UIRoot + "UINewChapter/UINewChapter";
            public const string UIOpenBox = UIRoot + "UIOpenBox/UIOpenBox";
            /// <summary>
            /// The one screen without the UI prefix, in its folder and template as well, so code
            /// can't count on that prefix to recognise a screen.
            /// </summary>
            public const string DailyChallengeDouble = UIRoot + "DailyChallengeDouble/DailyChallengeDouble";
            public const string UIEmail = UIRoot + "UIEmail/UIEmail";
            public const string UIPlayerInfo = UIRoot + "UIPlayerInfo/UIPlayerInfo";
            public const string UITips = UIRoot + "UITips/UITips";
            public const string UIBuffInfo = UIRoot + "UIBuffInfo/UIBuffInfo";
            public const string UIEverydayActivities = UIRoot + "UIEverydayActivities/UIEverydayActivities";
            public const string UIPatrol = UIRoot + "UIPatrol/UIPatrol";
            public const string UIAcceReplace = UIRoot + "UIAcceReplace/UIAcceReplace";
            public const string UIBank = UIRoot + "UIBank/UIBank";
            public const string UIAwardAnimation = UIRoot + "UIAwardAnimation/UIAwardAnimation";
            public const string UIMessageBox = UIRoot + "UIMessageBox/UIMessageBox";
            public const string UISignIn = UIRoot + "UISignIn/UISignIn";
            public const string UISevenDayChallenge = UIRoot + "UISevenDayChallenge/UISevenDayChallenge";
            public const string UIAccessoryInfor = UIRoot + "UIAccessoryInfor/UIAccessoryInfor";
            public const string UIMyAccessory = UIRoot + "UIMyAccessory/UIMyAccessory";
            public const string UIAccessorySys = UIRoot + "UIAccessorySys/UIAccessorySys";
            public const string UITask = UIRoot + "UITask/UITask";
            public const string UIAward = UIRoot + "UIAward/UIAward";
            public const string UIMarquee = UIRoot + "UIMarquee/UIMarquee";
            public const string UIChapterBox = UIRoot + "UIChapterBox/UIChapterBox";
            public const string UISynthesisInfor = UIRoot + "UISynthesisInfor/UISynthesisInfor";
            public const string UIGiftBag = UIRoot + "UIGiftBag/UIGiftBag";
            public const string UIMonthlyPass = UIRoot + "UIMonthlyPass/UIMonthlyPass";
            public const string UIFund = UIRoot + "UIFund/UIFund";
            public const string UICommonInfo = UIRoot + "UICommonInfo/UICommonInfo";
            public const string UICheckContent = UIRoot + "UICheckContent/UICheckContent";
            public const string UICostCommon = UIRoot + "UICostCommon/UICostCommon";
            public const string UIMaterialDeficiency = UIRoot + "UIMaterialDeficiency/UIMaterialDeficiency";
            public const string UIMountings = UIRoot + "UIMountings/UIMountings";
            public const string UIDamageMeters = UIRoot + "UIDamageMeters/UIDamageMeters";
            public const string UIChapter = UIRoot + "UIChapter/UIChapter";
            public const string UIChallengeInfor = UIRoot + "UIChallengeInfor/UIChallengeInfor";
            public const string UISetup = UIRoot + "UISetup/UISetup";
            public const string UIRefillSkip = UIRoot + "UIRefillSkip/UIRefillSkip";
            public const string UILevelFail = UIRoot + "UILevelFail/UILevelFail";
            public const string UILevelVictory = UIRoot + "UILevelVictory/UILevelVictory";
            public const string UISynthesis = UIRoot + "UISynthesis/UISynthesis";
            public const string UIEquipInfor = UIRoot + "UIEquipInfor/UIEquipInfor";
            public const string UIBattle = UIRoot + "UIBattle/UIBattle";
            public const string UIMain = UIRoot + "UIMain/UIMain";
            /// <summary>
            /// The order of these lines means nothing, as each is built from UIRoot alone; a screen
            /// may be added or moved anywhere in the list.
            /// </summary>
            public const string UIMenu = UIRoot + "UIMenu/UIMenu";
        }
    }
}
