namespace Gloamfield.Client.Tests.Content;

/// <summary>Every id that a cell names has its row.</summary>
internal static class ReferenceRules
{
    /// <summary>Items, equipment and accessories, told apart by their number.</summary>
    private const string Things = "Item Equipment Accessory";

    // Column, table, and for cells made of tuples the place of the id in each.
    private static readonly (string Column, string Target, int Place)[] References =
    [
        ("Level.JoinReward", Things, 0), ("Level.VictoryReward", Things, 0), ("Level.InitialBox", "Item", 0),
        ("Level.InitialBox1", "Item", 0), ("Level.EnemyWaves", "Waves", 0), ("Level.DiamondBoxGear", "Item", 0),
        ("Level.CoinBoxGear", "Item", 0), ("Level.Term", "LeveBuff", 0), ("Level.ChallengeRewardBox1", Things, 0),
        ("Level.ChallengeRewardBox2", Things, 0), ("Level.ChallengeRewardBox3", Things, 0), ("Level.RandomEnemys", "Enemy", 0),
        ("Level.LevelWeapon", "Weapon", 0), ("Level.LevelBgm", "Audio", 0), ("Level.DisableDropItem", "Drop", 0),
        ("Waves.NormalEnemyGroup", "Enemy", 0), ("Waves.EliteEnemyGroup", "Enemy", 0), ("Waves.BOSSGroup", "Enemy", 0),
        ("Waves.NormalEnemyDrops", "Drop", 0), ("Waves.EliteEnemyDrops", "Drop", 0), ("Waves.BOSSDrops", "Drop", 0),
        ("Waves.NatureDrops", "Drop", 4),
        ("LevelSpecialTime.Term", "LeveBuff", 0), ("LevelSpecialTime.LevelID", "Level", 0),
        ("Enemy.ComboSkill", "Weapon", 0), ("Enemy.Skill", "Weapon", 0), ("Enemy.TriggerSkill", "Weapon", 0),
        ("Enemy.DeadSkill", "Weapon", 0), ("Enemy.Drop", "Drop", 0),
        ("Weapon.Compose", "Weapon", 0), ("Weapon.CompositeResults", "Weapon", 0), ("Weapon.HitSound", "Audio", 0),
        ("Weapon.SkillBeginSound", "Audio", 0), ("Weapon.SkillContinueSound", "Audio", 0),
        ("Drop.DropIDWeight", "Drop", 0), ("Drop.DropWeight", Things, 0),
        ("Item.DropId", "Drop", 0), ("Item.ItemPointing", "Item", 0),
        ("Award.Content", Things, 0),
        ("PlayerLevel.Award", Things, 0),
        ("Role.UnlockItem", "Item", 0),
        ("Patrol.SingleFixedReward", Things, 0), ("Patrol.QuickOfflineReward", Things, 0),
        ("Guide.Prev", "Guide", 0), ("Guide.Next", "Guide", 0), ("Guide.TriggerFunc", "FunctionCfg", 0),
        ("Equipment.WeaponID", "Weapon", 0), ("Equipment.CompositeResults", "Equipment", 0),
        ("Equipment.EquipmentEff", "EquipmentEff", 0), ("Equipment.DemoteEquipId", "Equipment", 0),
        ("Equipment.TrialWeapon", "Equipment", 0), ("Equipment.WeaponLimitGiftId", "LimitGift", 0),
        ("EquipmentEff.BuffList", "Buff", 0), ("EquipmentEff.WeaponList", "Weapon", 0),
        ("EquipComposite.CompositeMaterial", "Item", 0),
        ("Accessory.WeaponID", "Weapon", 0), ("Accessory.CompositeResults", "Accessory", 0), ("Accessory.EquipmentEff", "EquipmentEff", 0),
        ("Pet.GuiseId", "PetGuise", 0), ("Pet.AttrId", "PetStarAttr", 0), ("Pet.WeaponID", "Weapon", 0),
        ("Pet.LevelEffect", "EquipmentEff", 1), ("Pet.ActivateItem", "Item", 0),
        ("PetStarAttr.EffectId", "EquipmentEff", 0), ("PetStarAttr.FragmentNum", "Item", 0), ("PetStarAttr.BelongPet", "Pet", 0),
        ("PetGuise.ActivateItem", "Item", 0), ("PetGuise.PetId", "Pet", 0),
        ("Evolved.KeyEVO", "KeyEvolved", 0),
        ("Shop.Content2", Things, 0), ("Shop.ItemId", "Item", 0), ("Shop.BoxGuarantee", "Drop", 1),
        ("LimitGift.Content", Things + " Pet", 0), ("LimitGift.Content2", Things, 0), ("LimitGift.ShopID", "Shop", 0),
        ("GiftBag.Award", Things, 0), ("GiftBag.AwardDisplay", Things, 0), ("GiftBag.Price", "Shop", 0),
        ("Month.PurchaseReward", Things, 0), ("Month.DailyReward", Things, 0),
        ("Fund.FreePresents", Things, 0), ("Fund.T1Presents", Things, 0), ("Fund.T2Presents", Things, 0),
        ("Fund.FreeShopId", "Shop", 0), ("Fund.T1ShopId", "Shop", 0), ("Fund.T2ShopId", "Shop", 0),
        ("BattlePass.FreePresents", Things, 0), ("BattlePass.T1Presents", Things, 0), ("BattlePass.T2Presents", Things, 0),
        ("BattlePass.FreeShopId", "Shop", 0), ("BattlePass.T1ShopId", "Shop", 0), ("BattlePass.T2ShopId", "Shop", 0),
        ("Bank.ShopID", "Shop", 0), ("Bank.Bonus", Things, 0),
        ("TopUpAccumulate.Reward", Things, 0),
        ("Task.Next", "Task", 0), ("Task.Award", Things, 0),
        ("Activity.Award", Things, 0),
        ("SevenDays.Award", Things, 0),
        ("SevenDaysReward.Award", Things, 0),
        ("ActivityRecharge.Award", Things, 0),
        ("ActivitySignIn.Award", Things, 0),
        ("ActivityReward.Content", "Item", 0),
        ("CoiledRecharge.Reward", Things, 0),
        ("AdCumulative.Reward", Things, 0), ("AdCumulative.Privilege", "KeyEvolved", 0),
        ("SignInAward.Reward", "Item", 0),
        ("SignInCumulative.Reward", Things, 0),
        ("NewbieReward.Award", Things, 0),
        ("DailyGoods.Goods", "Item Equipment", 0),
        ("RedeemCodes.Reward", Things, 0),
    ];

    public static void Check(GameContent content)
    {
        var ids = content.Tables.ToDictionary(table => table.Name, table => table.Rows.Select(row => row.Id).ToHashSet());
        foreach (var (path, target, place) in References)
        {
            var column = path[(path.IndexOf('.') + 1)..];
            var table = content.Tables.First(table => path.StartsWith(table.Name + "."));
            foreach (var row in table.Rows)
            {
                foreach (var id in ReadIds(table.Cell(row, column), place))
                {
                    if (!target.Split(' ').Any(name => ids[name].Contains(id)))
                        content.Complain(table, row, column, $"names {id}, which is not in {target.Replace(" ", ", ")}");
                }
            }
        }
    }

    /// <summary>Reads 5, 5;6, 5,1;6,1, (5,1);(6,1) and 5_1 alike. A single 0 names nothing.</summary>
    private static IEnumerable<string> ReadIds(string cell, int place) =>
        from entry in cell.Split(';', StringSplitOptions.RemoveEmptyEntries)
        let parts = entry.Trim('(', ')').Split(',', '_')
        where cell != "0"
        select parts.ElementAtOrDefault(place) ?? "nothing";
}
