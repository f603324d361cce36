using System.Text;

namespace Gloamfield.Client.Tests.Battles.Enemies;

/// <summary>
/// Every attack in the weapon table keeps its word: the ground hurts where it is marked and nowhere else, and there is always a way out.
/// </summary>
public sealed class DangerTests
{
    private const int FirstOfEnemies = 3000; // in the weapon table
    private const float Near = 0.12f; // units to either side of an edge

    /// <summary>Where the hero waits for the attack: within the reach of some, at the feet of the enemy for others.</summary>
    private static readonly Vector2[] Baits = [new(3.7f, 0), new(2, 0), new(0.4f, 0)];

    private static readonly Vector2 AtItsFeet = new(0, -0.7f); // as near as a boss's body lets him

    internal static readonly DataTableStore Tables = Load();

    public static TheoryData<int, string> Attacks
    {
        get
        {
            var attacks = new TheoryData<int, string>();
            foreach (var row in Tables.Get<DRWeapon>()!)
            {
                if (row.Id >= FirstOfEnemies)
                    attacks.Add(row.Id, row.EnemyWeaponData);
            }

            return attacks;
        }
    }

    [Theory]
    [MemberData(nameof(Attacks))]
    public void The_ground_hurts_where_it_is_marked_and_nowhere_else(int attack, string name)
    {
        using var duel = new Duel(WielderOf(attack), attack);
        var faults = new StringBuilder();

        var (bait, struck) = Baits.Select(place => (place, Rehearse(duel, place))).FirstOrDefault(static found => found.Item2 != null);
        if (struck is { } blow)
            Compare(duel, bait, blow, faults);
        else if (duel.Ground.WasMarked)
            faults.AppendLine($"marks the ground and hurts nobody who waits at {string.Join(", ", Baits)}");

        Assert.True(faults.Length == 0, $"{attack} {name}, from {Vector2.Zero}:\n{faults}");
        Assert.Empty(duel.Errors);
    }

    [Theory]
    [MemberData(nameof(Attacks))]
    public void There_is_a_way_out(int attack, string name)
    {
        const int ways = 32;
        const int needed = 2;
        const int atLeast = 12; // steps in which one can see what comes
        using var duel = new Duel(WielderOf(attack), attack);

        duel.Begin(AtItsFeet);
        for (var step = 0; step < atLeast; step++)
            Assert.False(duel.Step(), $"{attack} {name}: hurts {step} steps after its sign who stands at {AtItsFeet}");

        foreach (var distance in (ReadOnlySpan<float>)[1.6f, 2, 2.5f, 3.2f, 4, 5])
        {
            var found = 0;
            for (var i = 0; i < ways && found < needed; i++)
            {
                var way = (ways / 4 + i * (ways / 2 + 1)) % ways; // to both sides first
                if (Escapes(duel, new Vector2(distance, 0), Transform.Direction(360f / ways * way)))
                    found++;
            }

            Assert.True(found >= needed, $"{attack} {name}: from {distance} units away {found} of {ways} ways lead out of it");
        }
    }

    /// <summary>Puts the hero to both sides of each edge, just before the blow.</summary>
    private static void Compare(Duel duel, Vector2 bait, Blow blow, StringBuilder faults)
    {
        if (blow.Marks.Count == 0)
            faults.AppendLine($"hurts at {bait}, where nothing is marked");
        foreach (var mark in blow.Marks.Take(2))
        {
            foreach (var place in mark.Along(Near))
            {
                if (!IsHurtAt(duel, bait, blow, place))
                    faults.AppendLine($"does not hurt at {place}, {Near} within its {mark.Kind}");
            }

            foreach (var place in mark.Along(-Near))
            {
                if (blow.Marks.TrueForAll(other => other.DepthOf(place) < -Near / 2) && IsHurtAt(duel, bait, blow, place))
                    faults.AppendLine($"hurts at {place}, {Near} outside its {mark.Kind}");
            }
        }
    }

    /// <summary>Finds out when and where the ground is struck; nothing when it isn't, or far from here.</summary>
    private static Blow? Rehearse(Duel duel, Vector2 bait)
    {
        const int longest = 240; // steps
        duel.Begin(bait);
        var (marks, full) = (new HashSet<Mark>(), int.MaxValue);
        for (var step = 0; step < longest; step++)
        {
            duel.Ground.Look();
            if (duel.Ground.IsFull)
                full = Math.Min(full, step - 1);
            if (step < full)
                marks.Clear();
            marks.UnionWith(duel.Ground.Marks);
            if (duel.StepOnGround())
                return new Blow(Math.Min(step, full), [.. marks]);
        }

        return null;
    }

    private static bool IsHurtAt(Duel duel, Vector2 bait, Blow blow, Vector2 place)
    {
        const int longest = 75; // steps: some of what is marked is struck later, and a charge takes its time
        duel.Begin(bait);
        for (var step = 0; step < blow.Step; step++)
            duel.Step();
        duel.Hero.SetPosition(place);
        for (var step = 0; step < longest; step++)
        {
            if (duel.StepOnGround())
                return true;
        }

        return false;
    }

    /// <summary>Lets the hero stand for a moment and then walk straight on.</summary>
    private static bool Escapes(Duel duel, Vector2 from, Vector2 way)
    {
        const int reaction = 15; // steps
        const int longest = 180;
        duel.Begin(from);
        for (var step = 0; step < longest; step++)
        {
            if (step == reaction)
                duel.Steer(way);
            if (duel.Step())
                return false;
        }

        return true;
    }

    /// <summary>Somebody who has that attack.</summary>
    private static DREnemy WielderOf(int attack)
    {
        var enemies = Tables.Get<DREnemy>()!;
        return enemies.FirstOrDefault(HasIt) ?? enemies.First(static row => row.Skill.Count > 0);

        bool HasIt(DREnemy row) => row.Skill.Concat(row.ComboSkill).Concat(row.TriggerSkill).Concat(row.DeadSkill).Contains(attack);
    }

    private static DataTableStore Load()
    {
        using var client = new TestClient();
        return DataTableStore.LoadFolder(Path.GetDirectoryName(client.Stage.Content.PathOf("Index/Tables/Weapon", ".txt"))!);
    }

    /// <summary>When and where the ground is struck.</summary>
    /// <param name="Step">The last one before it: some blows then run along their marks.</param>
    /// <param name="Marks">What is marked by then.</param>
    private readonly record struct Blow(int Step, List<Mark> Marks);
}
