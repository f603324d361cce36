/*
 * Cross-checks the gear tables against each other, against the effect enums and against the weapon
 * classes found by reflection. Check first gathers the effects that equipment or accessories name,
 * and hands that list on to the weapon checks. The merge and source checks start again from the
 * tables, through Merges and Drops. A broken rule ends up in the content's list of complaints and
 * the run goes on, so one pass can report many faults.
 */
using System.Reflection;
using Gloamfield.Client.Battles.Weapons;

namespace Gloamfield.Client.Tests.Content;

/// <summary>All gear and every charm can be had by play, and all that effects can do lies on one of them.</summary>
internal static class GearRules
{
    /// <summary>What the battle has no moment or no deed for.</summary>
    private static readonly Enum[] Idle =
    [
        EquipmentEffType.None13, EquipmentEffType.DoubleBuff, EquipmentEffCondition.GetShield, EquipmentEffCondition.RangeDmgReductioning,
    ];

    public static void Check(GameContent content)
    {
        var onPieces = content.All<DREquipment>().SelectMany(row => row.EquipmentEff)
            .Concat(content.All<DRAccessory>().SelectMany(row => row.EquipmentEff));
        // Several pieces may share an effect, so Distinct keeps one row for each id and later
        // complaints are not repeated. An id without a row becomes null, and OfType drops it.
        var carried = onPieces.Distinct().Select(content.Find<DREquipmentEff>).OfType<DREquipmentEff>().ToList();
        // Idle mixes two enums. Boxed enum values are equal only when their types match too, so an
        // idle condition does not excuse an effect type with the same number.
        foreach (var type in Enum.GetValues<EquipmentEffType>().Where(type => !Idle.Contains(type)))
            content.Expect<DREquipmentEff>(carried.Exists(row => row.Type == (int)type), $"no piece has an effect of type {type}");
        foreach (var moment in Enum.GetValues<EquipmentEffCondition>().Where(moment => !Idle.Contains(moment)))
            content.Expect<DREquipmentEff>(carried.Exists(row => row.Condition == (int)moment), $"no piece has an effect at {moment}");
        foreach (var row in content.All<DREquipmentEff>().Where(row => row.AccessoryType == 1))
            content.Expect(carried.Contains(row), row, "Id", "lies on no piece");
        foreach (var piece in content.All<DREquipment>())
        {
            // The cast to a nullable type turns an id without a row into null, which matches
            // neither effect type. A piece with neither effect passes, and so does one with both;
            // SuperShockWave alone is reported.
            var effects = piece.EquipmentEff.ConvertAll(id => (EquipmentEffType?)content.Find<DREquipmentEff>(id)?.Type);
            content.Expect(!effects.Contains(EquipmentEffType.SuperShockWave) || effects.Contains(EquipmentEffType.RangeDmgReduction),
                piece, nameof(piece.EquipmentEff), "sweeps no shots away without an effect that softens them");
        }

        CheckWeapons(content, carried);
        CheckMerges(content);
        CheckSources(content);
    }

    /// <summary>
    /// Compares two lists of numbers for a weapon, in both directions: the special effects that its
    /// classes have and those that carried effects unlock.
    /// </summary>
    private static void CheckWeapons(GameContent content, List<DREquipmentEff> carried)
    {
        foreach (var weapon in content.All<DRWeapon>().Where(static row => row.Type == (int)WeaponGroupType.Normal))
        {
            // An effect counts as an unlock when its WeaponList names the weapon and all of its
            // CompositeResults; naming the weapon alone is not enough.
            var unlocks = carried.FindAll(row => weapon.CompositeResults.Append(weapon.Id).All(row.WeaponList.Contains));
            // The first positive parameter gives the number: Param1 0 and Param2 5 make 2. With
            // neither positive it is 3. The list keeps the order of unlocks, on which the Zip
            // below relies.
            var unlocked = unlocks.Select(row => row.Param1 > 0 ? 1 : row.Param2 > 0 ? 2 : 3).ToList();
            // Numbers come from the last character of method names, so SpecialEffect2 gives 2 and
            // a name without a digit at its end makes int.Parse throw.
            var built = SpecialEffectsOf(weapon).ToList();
            foreach (var number in built.Except(unlocked))
                content.Expect(false, weapon, "Id", $"has a special effect {number} that no piece unlocks");
            foreach (var (row, number) in unlocks.Zip(unlocked))
                content.Expect(built.Contains(number), row, "Id", $"unlocks SpecialEffect{number}, but weapon {weapon.Id} has none");
        }

        foreach (var charm in content.All<DRAccessory>())
        {
            // QualitySkill and EquipmentEff run in parallel: the place of purple in one picks the
            // effect in the other. Without purple the place is -1, ElementAtOrDefault gives 0, and
            // effect 0 is looked up.
            var place = charm.QualitySkill.IndexOf((int)Quality.Purple);
            var atPurple = content.Find<DREquipmentEff>(charm.EquipmentEff.ElementAtOrDefault(place));
            content.Expect(charm.WeaponID.All(id => atPurple?.WeaponList.Contains(id) == true),
                charm, nameof(charm.WeaponID), "names a weapon that it does not improve from purple on");
        }
    }

    /// <summary>The special effects that the classes of a weapon's family have: those beside the one that its template names.</summary>
    private static IEnumerable<int> SpecialEffectsOf(DRWeapon weapon) => WeaponRules.ClassOf(weapon) is not { } own
        ? []
        : from type in own.Assembly.GetTypes()
          where type.Namespace == own.Namespace
          from method in type.GetMethods(BindingFlags.DeclaredOnly | BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)
          where method.Name.StartsWith("SpecialEffect", StringComparison.Ordinal)
          select int.Parse(method.Name[^1..]);

    private static void CheckMerges(GameContent content)
    {
        var merges = new Merges(content.All<DREquipComposite>(), content.All<DRAccessoryComposite>(), content.All<DRItem>());
        foreach (var row in content.All<DREquipment>())
        {
            // A row without a recipe passes, as does a recipe that takes copies. What fails is a
            // recipe that takes no copies and has no prop.
            var hasProp = merges.RecipeOf(row) is not { TakesCopies: false, Prop: null };
            var lowered = content.Find<DREquipment>(row.DemoteEquipId)?.QualityLevel ?? 0;
            content.Expect(hasProp, row, nameof(row.QualityLevel), "asks for materials for which no prop can stand in");
            // EquipComposite is looked up by quality level. If it has no row for that level, the
            // right side is null and even a lowered level of 0 is reported.
            content.Expect(lowered == content.Find<DREquipComposite>(row.QualityLevel)?.DemoteEquip,
                row, nameof(row.DemoteEquipId), "is not what EquipComposite lowers it to");
        }
    }

    /// <summary>Levels and chests give things, bags hold things, and things merge into better ones.</summary>
    private static void CheckSources(GameContent content)
    {
        var drops = new Drops(content.Find<DRDrop>, content.Complaints.Add);
        // Of the challenge boxes, the third alone counts as a source here.
        var fromLevels = content.All<DRLevel>().SelectMany(level => level.VictoryReward.Keys.Concat(level.ChallengeRewardBox3.Keys));
        var fromChests = content.All<DRShop>().SelectMany(shop => shop.BoxGuarantee.Values).SelectMany(drops.Yields);
        var found = new HashSet<int>();
        foreach (var id in fromLevels.Concat(fromChests.Select(thing => thing.type)))
            Find(id);
        foreach (var row in content.All<DREquipment>().Concat<GameDataRowBase>(content.All<DRAccessory>()))
            content.Expect(found.Contains(row.Id), row, "Id", "can't be had by play");

        void Find(int id)
        {
            // An id already found ends the walk, so drops or merges that lead back to themselves
            // can't recurse for ever.
            if (!found.Add(id))
                return;
            drops.Yields(content.Find<DRItem>(id)?.DropId ?? 0).ForEach(thing => Find(thing.type));
            // Follows the merge to its result. What is neither equipment nor accessory falls back
            // to its own id, which was just added, so the call returns at once.
            Find(content.Find<DREquipment>(id)?.CompositeResults ?? content.Find<DRAccessory>(id)?.CompositeResults ?? id);
        }
    }
}
