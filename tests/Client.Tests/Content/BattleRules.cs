/*
 * Checks the tables behind a battle for values that can be read but make no sense in play. Check
 * walks enemies, weapons, buffs, drops and level rules row by row, then the sounds as a whole.
 * Enemies and weapons are checked against each other: an enemy may carry only monster weapons, and
 * each monster weapon must belong to some enemy, both by way of AttacksOf. Faults are collected in
 * the GameContent, so one bad row does not hide the next.
 */
using Gloamfield.Client.Battles;
using Gloamfield.Client.Battles.Actors;
using Gloamfield.Client.Battles.Weapons;

namespace Gloamfield.Client.Tests.Content;

/// <summary>Enemies, weapons, buffs, drops, sounds and the rules that bend a battle.</summary>
internal static class BattleRules
{
    public static void Check(GameContent content)
    {
        foreach (var row in content.All<DREnemy>())
            CheckEnemy(content, row);
        foreach (var row in content.All<DRWeapon>())
            CheckWeapon(content, row);
        foreach (var row in content.All<DRBuff>())
            CheckBuff(content, row);
        foreach (var row in content.All<DRDrop>())
            CheckDrop(content, row);
        foreach (var row in content.All<DRLeveBuff>())
            content.ExpectMember<LevelBuffType>(row.Type, row, nameof(row.Type), "is no rule");
        CheckSounds(content);
    }

    private static void CheckEnemy(GameContent content, DREnemy row)
    {
        // One complaint covers the three columns, and it is filed under Hp whichever of them is at
        // fault.
        content.Expect(row is { Hp: > 0, Atk: > 0, Speed: > 0 }, row, nameof(row.Hp), "or Atk or Speed is 0");
        content.ExpectMember<Enemy.AI>(row.AI, row, nameof(row.AI), "is no behaviour");
        // Relies on the order of ActorType: the kinds of enemy must stay together between
        // EnemyNormal and EnemySummon.
        content.Expect((ActorType)row.EnemyCategory is >= ActorType.EnemyNormal and <= ActorType.EnemySummon,
            row, nameof(row.EnemyCategory), "is no kind of enemy");
        content.Expect(row.Weight is >= 0 and <= 1, row, nameof(row.Weight), "is not between 0 and 1");
        // An empty cell is allowed and means no debut movement.
        content.Expect(row.DebutAction == "" || WeaponRules.Movements.Contains(row.DebutAction),
            row, nameof(row.DebutAction), "is no Clip of any file in content/Skeletons");
        content.Expect(row.BirthOffset.Count is 0 or 2, row, nameof(row.BirthOffset), "is not x;y");
        content.Expect(row.RepelledAxis.Count is 0 or 2, row, nameof(row.RepelledAxis), "is not x;y");
        foreach (var weapon in AttacksOf(row))
            content.Expect(content.Find<DRWeapon>(weapon)?.Type == (int)WeaponGroupType.Monster,
                row, nameof(row.Skill), $"arms it with {weapon}, which is no enemy's weapon");
    }

    /// <summary>
    /// Both directions of the check between enemies and weapons use this list. A new column of
    /// attacks has to be added here, or its weapons would count as unused.
    /// </summary>
    private static IEnumerable<int> AttacksOf(DREnemy row) =>
        [.. row.Skill, .. row.ComboSkill, .. row.TriggerSkill, .. row.DeadSkill];

    private static void CheckWeapon(GameContent content, DRWeapon row)
    {
        content.ExpectMember<WeaponGroupType>(row.Type, row, nameof(row.Type), "is no kind of weapon");
        content.Expect(row.Id < (int)WeaponType.Gold,
            row, "Id", $"is too high: the turntable's own prizes begin at {(int)WeaponType.Gold}");
        content.Expect(row.SkillDirection.Count is 0 or 2, row, nameof(row.SkillDirection), "is not x;y");
        // Only the Normal case below looks into Compose, so partners on any other type are refused
        // here first.
        content.Expect(row.Compose.Count == 0 || row.Type == (int)WeaponGroupType.Normal,
            row, nameof(row.Compose), "names a partner, which only a weapon of type 1 has");
        switch ((WeaponGroupType)row.Type)
        {
            case WeaponGroupType.Normal:
                content.Expect(row.Desc.Count == Const.MaxWeaponLevel,
                    row, nameof(row.Desc), $"does not describe {Const.MaxWeaponLevel} levels");
                content.Expect(row.Compose.Count > 0, row, nameof(row.Compose), "names no partner, so it never evolves");
                // The two lists are read in pairs: each partner has the evolved weapon at the same
                // place in CompositeResults.
                content.Expect(row.Compose.Count == row.CompositeResults.Count,
                    row, nameof(row.Compose), "is not as long as CompositeResults");
                // A missing id gives null, and a comparison with null is false, so it fails like a
                // weapon of too high a type.
                content.Expect(row.Compose.All(id => content.Find<DRWeapon>(id)?.Type <= (int)WeaponGroupType.Passive),
                    row, nameof(row.Compose), "names a partner that no hero can have: it has to be of type 1 or 2");
                content.Expect(row.CompositeResults.All(id => content.Find<DRWeapon>(id)?.Type == (int)WeaponGroupType.Super),
                    row, nameof(row.CompositeResults), "is no evolved weapon");
                break;
            case WeaponGroupType.Passive:
                content.Expect(row.Desc.Count == Const.MaxWeaponLevel,
                    row, nameof(row.Desc), $"does not describe {Const.MaxWeaponLevel} levels");
                // One value per level, so that every level a passive weapon can reach has its
                // bonus.
                content.Expect(row.AdditionValue.Count == Const.MaxWeaponLevel,
                    row, nameof(row.AdditionValue), $"does not have {Const.MaxWeaponLevel} levels");
                // Both ends are excluded: Invalid and Count only mark the limits of the enum.
                content.Expect(row.AdditionType is > (int)PassiveType.Invalid and < (int)PassiveType.Count,
                    row, nameof(row.AdditionType), "raises nothing");
                break;
            case WeaponGroupType.Super or WeaponGroupType.PetSuper:
                content.Expect(row.Desc.Count == 1, row, nameof(row.Desc), "is not one text");
                // Searches all weapons for one that leads here, since an evolved weapon is only
                // reached through CompositeResults.
                content.Expect(content.All<DRWeapon>().Any(weapon => weapon.CompositeResults.Contains(row.Id)),
                    row, "Id", "is what no weapon evolves into: name it in a CompositeResults");
                break;
            case WeaponGroupType.Monster:
                content.Expect(row.EnemyWeaponData.Length > 0, row, nameof(row.EnemyWeaponData), "names no data");
                // The reverse of the check in CheckEnemy: a monster weapon that is in no enemy's
                // lists would never be used.
                content.Expect(content.All<DREnemy>().Any(enemy => AttacksOf(enemy).Contains(row.Id)),
                    row, "Id", "is no enemy's attack: name it in a Skill, ComboSkill or DeadSkill of Enemy.txt");
                break;
        }

        content.ExpectMember<WeaponAppearConditions>(row.AppearConditions, row, nameof(row.AppearConditions), "is no condition");
        // ConditionParam names a level, and the one after it must exist with Type 0. A value of 5
        // therefore needs level 6.
        if (row.AppearConditions == (int)WeaponAppearConditions.FuncLock)
            content.Expect(content.Find<DRLevel>(row.ConditionParam + 1) is { Type: 0 },
                row, nameof(row.ConditionParam), "is not a level that another one follows");
    }

    private static void CheckBuff(GameContent content, DRBuff row)
    {
        // None belongs to the enum and would pass a mere test for membership, so it is ruled out
        // separately.
        content.Expect(row.BuffType != (int)BuffType.None && Rules.IsMember<BuffType>(row.BuffType),
            row, nameof(row.BuffType), "does nothing");
        content.ExpectMember<BuffOverType>(row.OverType, row, nameof(row.OverType), "is no way to end");
        // Time matters only to a buff that ends by time; with other ways to end, 0 is fine.
        content.Expect(row.OverType != (int)BuffOverType.Time || row.Time > 0, row, nameof(row.Time), "ends at once");
        content.Expect(row.TriggerTime is 0 or >= 0.5f,
            row, nameof(row.TriggerTime), "is shorter than half a second, the shortest tick there is");
        content.Expect(row.OverlayTimes > 0, row, nameof(row.OverlayTimes), "never takes hold");

        // Splitting an empty cell gives one empty string, which stands for no change. Otherwise
        // there must be two parts, the first an attribute's number above 0 and below Count.
        bool IsChange(string[] parts) => parts is [""]
            || (parts.Length == 2 && int.TryParse(parts[0], out var id) && id is > 0 and < (int)ActorAttribute.Count);

        var share = row.PowerChange.Split('_');
        var amount = row.FixedPowerChange.Split('_');
        foreach (var (column, parts) in new[] { (nameof(row.PowerChange), share), (nameof(row.FixedPowerChange), amount) })
            content.Expect(IsChange(parts), row, column, "is not attribute_number");
        // A buff may change by share and by amount together, but only on one attribute: 2_0.1 goes
        // with 2_5, not with 3_5. If either cell is empty there is nothing to compare.
        content.Expect(share.Length < 2 || amount.Length < 2 || share[0] == amount[0],
            row, nameof(row.FixedPowerChange), "changes another attribute than PowerChange");
    }

    private static void CheckDrop(GameContent content, DRDrop row)
    {
        content.ExpectMember<DropType>(row.DropType, row, nameof(row.DropType), "is no way to roll");
        content.Expect(row.Count > 0, row, nameof(row.Count), "is never rolled");
        // Each entry must hold exactly two numbers. Only the weight is tested here, as a weight of
        // 0 could never be drawn.
        content.Expect(row.DropIDWeight.Select(Rules.Bracketed).All(entry => entry is [_, > 0]),
            row, nameof(row.DropIDWeight), "has an entry that is not (drop, weight above 0)");
        content.Expect(row.DropWeight.Select(Rules.Bracketed).All(entry => entry is [_, > 0, > 0]),
            row, nameof(row.DropWeight), "has an entry that is not (item, count, weight above 0)");
        content.Expect(DepthOf(content, row) <= 10, row, nameof(row.DropIDWeight), "leads through more than ten rows, or back to itself");
    }

    /// <summary>
    /// Counts the steps along the longest chain of drops, starting from 0 at the row itself. A row
    /// that leads nowhere returns its own depth, and ids without a row are skipped by OfType. Where
    /// A leads to B and B back to A, the count climbs to 11 and stops there, which ends the
    /// recursion and exceeds the limit of 10 in CheckDrop.
    /// </summary>
    private static int DepthOf(GameContent content, DRDrop row, int depth = 0) => depth > 10
        ? depth
        : row.DropIDWeight.Select(entry => content.Find<DRDrop>(Rules.Bracketed(entry).FirstOrDefault())).OfType<DRDrop>()
            .Select(next => DepthOf(content, next, depth + 1)).DefaultIfEmpty(depth).Max();

    private static void CheckSounds(GameContent content)
    {
        content.ExpectRowForEach<DRAudio, Audio.AudioIDType>();
        content.Expect<DRAudio>(content.All<DRAudio>().Any(row => row.Key == "uiSoundEft1"),
            "the click of buttons, \"uiSoundEft1\", is missing");
        // Add returns false for a key seen before, so the later of two equal rows is the one that
        // gets the complaint.
        var keys = new HashSet<string>();
        foreach (var row in content.All<DRAudio>())
        {
            content.Expect(keys.Add(row.Key), row, nameof(row.Key), "is taken");
            content.ExpectMember<Audio.Type>(row.Type, row, nameof(row.Type), "is no group of sounds");
            content.Expect(row.LimitCount >= (row.Type == (int)Audio.Type.Music ? 2 : 1),
                row, nameof(row.LimitCount), "is too low to be heard (music restarts need 2)");
        }
    }
}
