/*
 * Plugs a test feature into the server beside the real ones. Watch adds this assembly to the
 * options' Calls; from then on the listener methods write what they hear into WitnessNotes, which
 * is kept with the player like any other state, so tests can read it back or set its switches. The
 * two handlers serve the calls Reading and Granting, the first of which is declared as only
 * reading although its handler may try to write.
 */
using Gloamfield.Server.Calls;
using Gloamfield.Server.Levels;
using Gloamfield.Server.Mail;
using Gloamfield.Server.Shop;

namespace Gloamfield.Server.Tests.Players;

/// <summary>A feature that notes all it hears, and whose calls do what no call should.</summary>
public sealed class Witness : ITurnStep, IProgressListener, ISettlementListener, IOrderListener
{
    public static readonly Call<string, Nothing> Reading = new() { OnlyReads = true };
    public static readonly Call<Dictionary<int, int>, Nothing> Granting = new();

    public static Task<TestPlayer> Watch(int passed = 0) =>
        TestPlayer.Start(passed, options => options with { Calls = [.. options.Calls, typeof(Witness).Assembly] });

    public void Turn(Player player, Turn turn)
    {
        var notes = player.Get<WitnessNotes>();
        if (!turn.NewDay)
            return;

        // Builds one entry for a new day, with the larger periods that begin with it: a day that
        // also opens a week gives "day week".
        notes.Turns.Add("day" + (turn.NewWeek ? " week" : "") + (turn.NewMonth ? " month" : "") + (turn.NewRound ? " round" : ""));
        if (notes.WritesDaily)
            Post.Send(player, "title", "text");
        if (notes.PaysDaily)
            player.Goods.Grant(ItemIds.Gold, 1);
    }

    /// <summary>
    /// Replaces the earlier list, so only the latest report is kept; the kinds are sorted because a
    /// set promises no order.
    /// </summary>
    public void Progressed(Player player, IReadOnlySet<TaskMainType> kinds) => player.Get<WitnessNotes>().Risen = [.. kinds.Order()];

    public void Settled(Player player, Outcome outcome) => player.Get<WitnessNotes>().FirstWins.Add(outcome.IsFirstWin);

    public void Ordered(Player player, float price) => player.Get<WitnessNotes>().Prices.Add(price);

    private sealed class Read() : Handler<string, Nothing>(Reading)
    {
        public override Nothing Handle(Player player, string what)
        {
            // The named deeds try the different ways to change something: paying, altering a state
            // in place, replacing it whole, and altering or removing a piece. Any other word only
            // reads.
            Action deed = what switch
            {
                "gold" => () => player.Goods.Grant(ItemIds.Gold, 1),
                "state" => () => player.Get<EvolveData>().Commons++,
                "new state" => () => player.Set(new EvolveData { Commons = 1 }),
                "piece" => () => player.Inventory.All.First().Lvl++,
                "no piece" => () => player.Inventory.Remove(player.Inventory.All.First()),
                _ => () => _ = (player.Get<EvolveData>(), player.Get<RoleList>(), player.Inventory, player.Perks),
            };
            deed();
            return Nothing.Here;
        }
    }

    private sealed class Grant() : Handler<Dictionary<int, int>, Nothing>(Granting)
    {
        public override Nothing Handle(Player player, Dictionary<int, int> things)
        {
            player.Goods.Grant(things);
            return Nothing.Here;
        }
    }
}

/// <summary>
/// The two switches are off until a test sets them; they make Turn send a letter or pay one gold on
/// each new day.
/// </summary>
public sealed class WitnessNotes
{
    public bool WritesDaily { get; set; }

    public bool PaysDaily { get; set; }

    public List<string> Turns { get; } = [];

    public List<TaskMainType> Risen { get; set; } = [];

    public List<bool> FirstWins { get; } = [];

    public List<float> Prices { get; } = [];
}
