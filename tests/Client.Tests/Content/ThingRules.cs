using Gloamfield.Shared.Schema;
using LevelType = Gloamfield.Shared.Tables.TableDefine.Level.LevelType;

namespace Gloamfield.Client.Tests.Content;

/// <summary>Items, equipment, accessories, pets, talents, heroes and constants.</summary>
internal static class ThingRules
{
    private static IEnumerable<int> FixedItems => from constant in typeof(Const).GetFields().Concat(typeof(ItemIds).GetFields())
                                                  where constant.IsLiteral && constant.FieldType == typeof(int)
                                                  let id = (int)constant.GetRawConstantValue()!
                                                  where id is >= (int)TableType.Item and < (int)TableType.Equip
                                                  select id;

    private static readonly ItemType[] Boxes = [ItemType.BoxItem, ItemType.RandomEquip, ItemType.PetBox_Fight, ItemType.OptionalBox];

    /// <summary>What falls in battles and does something in place of being something.</summary>
    private static readonly ItemType[] WorthNothing =
    [
        ItemType.Magnet, ItemType.Bomb, ItemType.BoxItem, ItemType.BoxWeapon, ItemType.BoxGold, ItemType.BoxDiamond,
        ItemType.PetBox_Fight, ItemType.WeaponbBox_Fight,
    ];

    public static void Check(GameContent content)
    {
        CheckItems(content);
        CheckEquipment(content);
        CheckAccessories(content);
        CheckPets(content);
        CheckTalents(content);

        content.ExpectRowForEach<DRConst, ConstType>();
        content.ExpectRowForEach<DRConst, consts>(consts.None);
        content.ExpectNoGaps(content.All<DRPlayerLevel>());
        content.ExpectNoGaps(content.All<DRPatrol>());
        foreach (var row in content.All<DRPatrol>())
        {
            content.Expect(row.SingleTime > 0, row, nameof(row.SingleTime), "a round takes no time");
            content.Expect(IsFind(row.SingleRandomReward1), row, nameof(row.SingleRandomReward1), "is not \"item;rounds\"");
            content.Expect(IsFind(row.SingleRandomReward2), row, nameof(row.SingleRandomReward2), "is not \"item;rounds\"");
        }

        bool IsFind(List<int> find) => find is [] || (find is [var item, > 0] && content.All<DRItem>().Any(row => row.Id == item));

        content.Expect<DRPatrol>(content.All<DRPatrol>().Count >= content.All<DRLevel>().Count(row => row.Type == 0) - 1,
            "levels have no patrol");
        content.Expect<DRRole>(content.Find<DRRole>(1) is not null, "row 1, everybody's hero, is missing");
        foreach (var row in content.All<DRPlayerLevel>())
            content.Expect(row.Exp > 0, row, nameof(row.Exp), "is reached at once");
    }

    private static void CheckItems(GameContent content)
    {
        foreach (var id in FixedItems.Distinct())
            content.Expect<DRItem>(content.Find<DRItem>(id) is not null, $"row {id}, which code asks for, is missing");
        foreach (var part in Enum.GetValues<EquipPart>())
            content.Expect<DRItem>(content.All<DRItem>().Any(row => row.Type == (int)ItemType.EquipmentDrawing && row.Part == (int)part),
                $"no drawing for {part}");
        content.Expect<DRItem>(content.All<DRItem>().Any(row => row is { Type: (int)ItemType.RandomEquip, Quality: 1 }),
            "no white bag of equipment");
        content.Expect<DRItem>(content.All<DRItem>().Count(row => row.Type == (int)ItemType.IdleGold) == 1, "patrol gold is not one row");

        var drops = new Drops(content.Find<DRDrop>, content.Complaints.Add);
        var falling = BattleDrops.Rows(content.All<DREnemy>(), content.All<DRWaves>(), content.All<DRItem>())
            .SelectMany(drops.Yields).Select(static thing => thing.type).ToHashSet();
        foreach (var row in content.All<DRItem>())
        {
            content.Expect(row.Value > 0 || !falling.Contains(row.Id) || WorthNothing.Contains((ItemType)row.Type),
                row, nameof(row.Value), "falls in battles, and whoever picks it up gets nothing");
            content.Expect(row.Id is >= (int)TableType.Item and < (int)TableType.Equip, row, "Id", "is no item's number");
            content.ExpectMember<ItemType>(row.Type, row, nameof(row.Type), "is no kind of item");
            ExpectQuality(content, row, row.Quality, row.QualityLevel);
            content.Expect(!Boxes.Contains((ItemType)row.Type) || row.DropId > 0, row, nameof(row.DropId), "leaves the box empty");
            content.Expect(row.Type != (int)ItemType.RandomEquip || drops.Yields(row.DropId).TrueForAll(static thing => thing.count == 1),
                row, nameof(row.DropId), "gives more than the number on the icon");
            content.Expect(row.ImgIndex is >= 0 and <= 3, row, nameof(row.ImgIndex), "is no gem: there are four, from 0");
            content.Expect(row.GetWay.All(way => int.TryParse(way, out var id) && Rules.IsMember<WayType>(id)),
                row, nameof(row.GetWay), "is no way to find it");
        }

        foreach (var way in Enum.GetValues<WayType>())
        {
            var found = FoundAt(way, content, falling).SelectMany(WithInside).ToHashSet();
            foreach (var row in content.All<DRItem>().Where(row => row.GetWay.Contains($"{(int)way}")))
                content.Expect(found.Contains(row.Id), row, nameof(row.GetWay), $"leads to {way}, which never gives it");
        }

        IEnumerable<int> WithInside(int id) =>
            drops.Yields(content.Find<DRItem>(id)?.DropId ?? 0).Select(static thing => thing.type).Append(id);
    }

    private static IEnumerable<int> FoundAt(WayType way, GameContent content, HashSet<int> falling)
    {
        return way switch
        {
            WayType.Shop => content.All<DRDailyGoods>().Select(static row => row.Goods)
                .Concat(content.All<DRShop>().Select(static row => row.Content)),
            WayType.Chapter => falling.Concat(Won(LevelType.Normal)),
            WayType.Activity => content.All<DRActivitySignIn>().SelectMany(static row => row.Award.Keys)
                .Concat(content.All<DRActivityRecharge>().SelectMany(static row => row.Award.Keys)),
            WayType.Challenge => Won(LevelType.Challenge),
            WayType.DailyActivity => Won(LevelType.DailyActivity).Concat(Won(LevelType.DailyPet)),
            WayType.DailyRechargeGift => content.All<DRGiftBag>().SelectMany(static row => row.Award.Keys),
            WayType.AdPrivilege => content.All<DRAdCumulative>().SelectMany(static row => row.Reward.Keys),
            _ => [],
        };

        IEnumerable<int> Won(LevelType type) =>
            from level in content.All<DRLevel>()
            where level.Type == (int)type
            from reward in (Dictionary<int, int>[])
                [level.JoinReward, level.VictoryReward, level.ChallengeRewardBox1, level.ChallengeRewardBox2, level.ChallengeRewardBox3]
            from id in reward.Keys
            select id;
    }

    private static void CheckEquipment(GameContent content)
    {
        foreach (var row in content.All<DREquipment>())
        {
            content.Expect(ItemIds.IsEquipment(row.Id), row, "Id", "is no equipment's number");
            content.ExpectMember<EquipPart>(row.Part, row, nameof(row.Part), "is no slot");
            ExpectQuality(content, row, row.Quality, row.QualityLevel);
            content.Expect(row.Part != (int)EquipPart.Weapon || row.WeaponID > 0, row, nameof(row.WeaponID), "leaves the hero unarmed");
            content.Expect(row.MaxLevel <= content.All<DREquipUpgradeCfg>().Count,
                row, nameof(row.MaxLevel), "is above the last row of EquipUpgradeCfg");
            ExpectSkills(content, row, row.QualitySkill, row.EquipmentEff);
            if (content.Find<DREquipment>(row.CompositeResults) is not { } result)
                continue;

            content.Expect(result.Part == row.Part && result.QualityLevel > row.QualityLevel,
                row, nameof(row.CompositeResults), "is for another slot, or no better");
            content.Expect(result.Quality == row.Quality || result.QualitySkill.Contains(result.Quality),
                row, nameof(row.CompositeResults), "has no effect to show for its new colour");
            content.Expect(content.Find<DREquipComposite>(row.QualityLevel) is not (null or { SameEquip.Count: 0, AnyEquip.Count: 0 }),
                row, nameof(row.QualityLevel), "has no price to merge");
        }

        content.ExpectNoGaps(content.All<DREquipUpgradeCfg>());
        content.ExpectNoGaps(content.All<DREquipComposite>());
        content.Expect<DREquipComposite>(content.All<DREquipComposite>().Count == Enum.GetValues<QualityLevel>().Length,
            "does not have a row for each quality level");
        foreach (var row in content.All<DREquipUpgradeCfg>())
            content.Expect(row.EquipmentLevel == row.Id, row, nameof(row.EquipmentLevel), "is not the id");
        foreach (var row in content.All<DREquipComposite>())
        {
            content.Expect(row.QualityLevel == row.Id, row, nameof(row.QualityLevel), "is not the id");
            content.Expect(row.SameEquip is [] or [_, 1 or 2], row, nameof(row.SameEquip), "does not ask for one or two copies");
            content.Expect(row.AnyEquip is [] or [_, 1 or 2] && row.AnyEquip.Take(1).All(Rules.IsMember<QualityLevel>),
                row, nameof(row.AnyEquip), "does not ask for one or two pieces");
            content.Expect(row.Id > (int)QualityLevel.Blue || row.SameEquip.Count > 0,
                row, nameof(row.SameEquip), "must ask for copies up to blue: merging at one click does");
        }
    }

    private static void CheckAccessories(GameContent content)
    {
        foreach (var row in content.All<DRAccessory>())
        {
            content.Expect(ItemIds.IsAccessory(row.Id), row, "Id", "is no accessory's number");
            content.ExpectMember<AccessoryType>(row.Type, row, nameof(row.Type), "raises nothing");
            ExpectQuality(content, row, row.Quality, row.QualityLevel);
            content.Expect(row.WeaponID.Count > 0, row, nameof(row.WeaponID), "belongs to no weapon");
            ExpectSkills(content, row, row.QualitySkill, row.EquipmentEff);
            content.Expect(row.Quality < (int)Quality.Purple || row.QualitySkill.Contains(row.Quality),
                row, nameof(row.QualitySkill), "has nothing for the colour it is");
        }

        content.ExpectNoGaps(content.All<DRAccessoryComposite>());
        foreach (var row in content.All<DRAccessoryComposite>())
            content.Expect(row.QualityLevel == row.Id && row.SameAccessory is [_, 1 or 2],
                row, nameof(row.SameAccessory), "does not ask for one or two copies");
    }

    private static void CheckPets(GameContent content)
    {
        foreach (var row in content.All<DRPet>())
        {
            content.Expect(row.GuiseId.Count > 0, row, nameof(row.GuiseId), "leaves it without a look");
            content.Expect(row.WeaponID.Count > 0, row, nameof(row.WeaponID), "leaves it without a weapon");
            content.Expect(row.ActivateItem.Count == 1, row, nameof(row.ActivateItem), "is not one item");
            content.Expect(row.LevelEffect.Keys.IsRising(), row, nameof(row.LevelEffect), "does not rise by level");
            content.Expect(row.ActivateExpend.Count == 1,
                row, nameof(row.ActivateExpend), "is not one price: all of them would be charged");
            if (row.ActivateExpend.TryGetValue(1, out var offer))
                content.Expect(content.Find<DRShop>(offer) is not null,
                    row, nameof(row.ActivateExpend), $"names {offer}, which is not in Shop");
            for (var star = 1; star <= PetGrowth.TopStar; star++)
            {
                var attributes = content.Find<DRPetStarAttr>(row.AttrId + star - 1);
                content.Expect(attributes?.StarLv == star && attributes.BelongPet == row.Id,
                    row, nameof(row.AttrId), $"is not followed by star {star} of this pet");
            }
        }

        content.ExpectNoGaps(content.All<DRPetUpgrade>());
        foreach (var row in content.All<DRPetStarAttr>())
            content.Expect(row.MaxLv <= content.All<DRPetUpgrade>().Count, row, nameof(row.MaxLv), "is above the last row of PetUpgrade");
    }

    private static void CheckTalents(GameContent content)
    {
        const int firstKeyTalent = 5;
        content.ExpectNoGaps(content.All<DREvolved>());
        var (level, keyStep) = (0, 0);
        foreach (var row in content.All<DREvolved>())
        {
            content.Expect(row.Level >= level, row, nameof(row.Level), "is below the step before it");
            level = row.Level;
            content.Expect(row.Strength.All(entry => Rules.Numbers(entry, '_') is [>= 1 and <= 4, > 0]),
                row, nameof(row.Strength), "is not attribute_value, attributes 1 to 4");
            if (row.KeyEVO == 0)
                continue;

            content.Expect(keyStep > 0 || row.KeyEVO == firstKeyTalent,
                row, nameof(row.KeyEVO), $"is not {firstKeyTalent}, the first key talent");
            content.Expect(row.KeyEVOCondition == keyStep,
                row, nameof(row.KeyEVOCondition), $"is not {keyStep}, the step of the key talent before it");
            content.Expect(row.KeyEVOPoint is [_, > 0], row, nameof(row.KeyEVOPoint), "is not item;count");
            keyStep = row.Id;
        }

        content.ExpectNoGaps(content.All<DRKeyEvolved>().Take(4));
    }

    private static void ExpectQuality(GameContent content, GameDataRowBase row, int quality, int level)
    {
        var expected = level switch { <= 4 => level, <= 6 => 4, <= 10 => 5, _ => 6 };
        content.Expect(Rules.IsMember<QualityLevel>(level) && quality == expected, row, nameof(QualityLevel), "does not go with Quality");
    }

    private static void ExpectSkills(GameContent content, GameDataRowBase row, List<int> qualities, List<int> effects)
    {
        content.Expect(qualities.Count == effects.Count, row, "QualitySkill", "is not as long as EquipmentEff");
        content.Expect(qualities.All(static quality => quality > 0 && Rules.IsMember<Quality>(quality)),
            row, "QualitySkill", "names a colour that does not exist");
    }
}
