/*
 * Checks what the shop, daily shop, bank, gift packs, fund, passes and monthly cards offer, and
 * when functions open. Four independent checks run one after another; they share no state but the
 * content, to which they add their complaints. Many rules tie a column to another table or to the
 * room that a screen has, so a new row can break a page even when its own cells look right. Sets
 * that live for one check catch values that two rows must not share.
 */
using Gloamfield.Client.Screens.Shop;

namespace Gloamfield.Client.Tests.Content;

/// <summary>Whatever is sold, and the functions that open in the course of the game.</summary>
internal static class OfferRules
{
    public static void Check(GameContent content)
    {
        CheckShop(content);
        CheckGifts(content);
        CheckTracks(content);
        CheckFunctions(content);
    }

    private static void CheckShop(GameContent content)
    {
        var products = new HashSet<string>();
        foreach (var row in content.All<DRShop>())
        {
            // An empty id passes without entering the set, so many rows may have none. Add returns
            // false for an id already present, so the second row is the one reported.
            content.Expect(row.GoogleId.Length == 0 || products.Add(row.GoogleId),
                row, nameof(row.GoogleId), "is another row's, and a store knows one price for it");
            // The count is tested as well because All holds for an empty list.
            content.Expect(row.CurrencyType.Count > 0 && row.CurrencyType.All(Rules.IsMember<CurrencyType>),
                row, nameof(row.CurrencyType), "is no way to pay");
            // A row may name several currencies, and each brings its own demand: Item needs an
            // ItemId, Money needs a GoogleId.
            content.Expect(!row.CurrencyType.Contains((int)CurrencyType.Item) || row.ItemId > 0,
                row, nameof(row.ItemId), "does not say which item pays");
            content.Expect(!row.CurrencyType.Contains((int)CurrencyType.Money) || row.GoogleId.Length > 0,
                row, nameof(row.GoogleId), "is missing for a price in money");
            content.Expect(row.GaranteeDesc.Count == row.BoxGuarantee.Count,
                row, nameof(row.GaranteeDesc), "is not as long as BoxGuarantee");
            // "1_30" passes; "2_30" and "1_0" do not. An empty text means no discount.
            content.Expect(row.Discount.Length == 0 || Rules.Numbers(row.Discount, '_') is [1, > 0],
                row, nameof(row.Discount), "is not 1_percent");
            // For these three types Content is the id of a drop, and that drop must have a
            // non-empty DropIDWeight. A missing row fails the same pattern.
            if (row.Type is (int)StoreType.TimelessSupplyBox or (int)StoreType.NormalSupplyBox or (int)StoreType.PetChip)
                content.Expect(content.Find<DRDrop>(row.Content) is { DropIDWeight.Count: > 0 },
                    row, nameof(row.Content), "is not a drop with groups of drops");
        }

        // The counts are exact: a third supply box of a type is reported just like a missing one.
        foreach (var (type, count) in new[] { (StoreType.TimelessSupplyBox, 2), (StoreType.NormalSupplyBox, 2), (StoreType.PetChip, 1) })
            content.Expect<DRShop>(content.All<DRShop>().Count(row => row.Type == (int)type) == count,
                $"{type} does not have {count} rows, for which ShopPage has room");

        content.ExpectNoGaps(content.All<DRDailyShop>());
        foreach (var row in content.All<DRDailyShop>())
        {
            content.Expect(row.Position == row.Id, row, nameof(row.Position), "is not the id");
            // Reads as (Type is Free) == (Position is 1 or 3), so it fails both ways: slot 1 at a
            // price, or slot 2 for free.
            content.Expect(row.Type == (int)CurrencyType.Free == row.Position is 1 or 3,
                row, nameof(row.Type), "must be free in slots 1 and 3, and only there");
        }

        content.ExpectNoGaps(content.All<DRBank>());
        foreach (var row in content.All<DRBank>())
            content.Expect(row.Base > 0 && row.Start < row.End, row, nameof(row.End), "is not above Start, or Base is 0");
    }

    private static void CheckGifts(GameContent content)
    {
        var prices = new HashSet<int>();
        foreach (var row in content.All<DRGiftBag>())
        {
            // Two packs can't cost the same, because the price identifies the purchase; the later
            // row is reported.
            content.Expect(prices.Add(row.Price), row, nameof(row.Price), "is the key of another pack's purchase");
            content.ExpectMember<GiftBagType>(row.Type, row, nameof(row.Type), "is no period");
            content.Expect(row.Chapter is [var from, var to] && from <= to, row, nameof(row.Chapter), "is not fewest;most levels passed");
            content.Expect(row.AwardDisplay.Count is >= 1 and <= 3,
                row, nameof(row.AwardDisplay), "does not show one to three things, for which a basket has room");
            // Compares whole texts of the form id_count: an Award of 10 times item 5 allows
            // "5_10", but not "5_1" or a bare "5".
            content.Expect(row.AwardDisplay.All(row.Award.Select(static thing => $"{thing.Key}_{thing.Value}").Contains),
                row, nameof(row.AwardDisplay), "shows what is not in Award");
        }

        foreach (var row in content.All<DRLimitGift>())
        {
            // The cast accepts any number, so membership is checked on its own in the next
            // statement; an unknown type still goes through the rules below.
            var type = (LimitGiftsType)row.Type;
            content.ExpectMember<LimitGiftsType>(row.Type, row, nameof(row.Type), "is no occasion");
            content.Expect(row.Purchase_time > 0, row, nameof(row.Purchase_time), "can never be bought");
            content.ExpectMember<UILimitedGiftBag.GiftUIType>(row.GiftUIType, row, nameof(row.GiftUIType), "is no layout");
            // AdMaterial is paid for by watching and needs Content2; the other types need a shop
            // row for their price.
            content.Expect(type == LimitGiftsType.AdMaterial ? row.Content2.Count > 0 : row.ShopID > 0,
                row, nameof(row.ShopID), "has neither a price nor a film to watch");
            // The rule of three below applies to the two optional types alone.
            if (type is not (LimitGiftsType.Optional or LimitGiftsType.PetOptional))
                continue;

            // The group includes the row itself, so a faulty group is reported once for each of
            // its optional rows.
            var group = content.All<DRLimitGift>().Where(other => other.Group == row.Group).ToList();
            // A missing shop row counts as a price of its own: null beside 300 makes two prices
            // and fails.
            content.Expect(group.Count == 3 && group.Select(other => content.Find<DRShop>(other.ShopID)?.Price).Distinct().Count() == 1,
                row, nameof(row.Group), "is not three gifts for one price");
        }
    }

    private static void CheckTracks(GameContent content)
    {
        content.ExpectNoGaps(content.All<DRFund>());
        content.ExpectRising(content.All<DRFund>(), nameof(DRFund.require), row => row.require);
        // Exactly one thing on the free track and on both paid ones. The complaint is filed under
        // FreePresents whichever of the three is wrong.
        foreach (var row in content.All<DRFund>())
            content.Expect(row is { FreePresents.Count: 1, T1Presents.Count: 1, T2Presents.Count: 1 },
                row, nameof(row.FreePresents), "and both tracks do not hold one thing each");

        content.ExpectNoGaps(content.All<DRBattlePass>());
        // Ids run through the whole table, but require rises within one pass, so each pass may
        // begin low again.
        foreach (var pass in content.All<DRBattlePass>().GroupBy(row => row.Type))
            content.ExpectRising(pass, nameof(DRBattlePass.require), row => row.require);
        foreach (var row in content.All<DRBattlePass>())
        {
            content.Expect(row.Type is >= 1 and <= 3, row, nameof(row.Type), "is no pass");
            content.Expect(row is { FreePresents.Count: 1, T1Presents.Count: 1, T2Presents.Count: 1 },
                row, nameof(row.FreePresents), "and both tracks do not hold one thing each");
        }

        foreach (var row in content.All<DRMonth>())
        {
            content.Expect(row.Card == row.Id, row, nameof(row.Card), "is not the id");
            // Just the keys are tested, since they name the privileges; their values are left
            // alone.
            content.Expect(row.NormalPrivilege.Keys.All(Rules.IsMember<PrivilegeType>),
                row, nameof(row.NormalPrivilege), "is no privilege");
            // One thing on purchase, and one or two a day.
            content.Expect(row is { PurchaseReward.Count: 1, DailyReward.Count: 1 or 2 },
                row, nameof(row.DailyReward), "or PurchaseReward holds more than is shown");
        }

        content.Expect<DRMonth>(content.All<DRMonth>().Count == 2, "is not a small and a large card, for which UIMonthlyPass has room");
    }

    private static void CheckFunctions(GameContent content)
    {
        content.ExpectRowForEach<DRFunctionCfg, Function>(Function.None);
        // Serves as the upper limit for the conditions below: with 50 such levels, 49 is the
        // highest value allowed.
        var levels = content.All<DRLevel>().Count(row => row.Type == 0);
        foreach (var row in content.All<DRFunctionCfg>())
        {
            var condition = (OpenFuncCondition)row.ConditionsType;
            content.ExpectMember<OpenFuncCondition>(row.ConditionsType, row, nameof(row.ConditionsType), "is no condition");
            content.ExpectMember<OpenFuncType>(row.OpenType, row, nameof(row.OpenType), "is no look");
            // The limit holds for PassLevel and Challenge; other conditions count something else
            // and pass with any value.
            content.Expect(condition is not (OpenFuncCondition.PassLevel or OpenFuncCondition.Challenge) || row.ConditionsValue < levels,
                row, nameof(row.ConditionsValue), $"never opens: it must lie below {levels}");
        }

        // These rows are looked up by fixed ids, so renumbering the guide breaks this check. One
        // message covers both, whichever is missing.
        content.Expect<DRGuide>(content.Find<DRGuide>(201) is not null && content.Find<DRGuide>(202) is not null,
            "steps 201 and 202, at the chests of the shop, are missing");
        content.Expect<DRServerConfig>(content.Find<DRServerConfig>(0) is not null && content.Find<DRServerConfig>(1) is not null,
            "rows 0 and 1 are missing");
    }
}
