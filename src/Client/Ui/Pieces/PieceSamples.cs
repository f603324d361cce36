/*
 * Fills a page of pieces with made-up data as soon as it starts. Each call of Fill collects the
 * pieces of one type below this object and hands them over with their number, from which the
 * sample picks its state. Small pieces come before the larger ones that hold them, so a cell
 * inside a head or a bench is filled twice and the later, fitting content stays.
 */
namespace Gloamfield.Client.Ui;

/// <summary>Fills every piece below it with an example, each in another state than the one before: for the pages in Ui/Pieces.</summary>
public sealed class PieceSamples : Component
{
    private const int Bat = 310106;
    private const int Wand = 310409;
    private const int Ring = 410105;

    private static readonly int[] Things = [Bat, 320103, Ring, 340102, Wand, 410102, 350107, 360101, Const.GoldKeyID, 330111];
    private static readonly KeyValuePair<int, int>[] Rewards = [new(Const.DiamondID, 120), new(Const.GoldID, 8000), new(Bat, 1)];

    protected override void OnStarted()
    {
        Fill<ItemCommonPrefab>(ShowThing);
        Fill<RecyclerGridAdapter>(static (list, _) => list.SetItems(Things.Concat(Things).Select(static id => new ItemCommonModel(id, 4))));
        Fill<RewardStrip>(static (strip, _) => strip.Show(Rewards));
        Fill<PriceButton>(ShowPrice);
        Fill<ClaimButton>(static (button, i) => button.Show(StateOf(i)));
        // The first row is due with one reward, the second claimed with two and 20 medals, the
        // third at 12/20 with three.
        Fill<GoalRow>(static (row, i) => row.Show(Text("Task_37", 20), 12, 20, Rewards[..(1 + i % 3)], StateOf(i + 1), i % 2 * 20));
        Fill<DayCard>(static (card, i) => card.Show(i + 1, Rewards[..(i == 6 ? 3 : 1 + i % 2)], StateAt(i, due: 2)));
        Fill<BoxTrack>(ShowBoxes);
        Fill<Ladder>(static (ladder, _) => ladder.Show([.. Enumerable.Range(0, 20).Select(StepOf)]));
        Fill<Tab>(static (tab, i) => (tab.redDot.Active, tab.IsLocked) = (i == 1, i > 1 && i % 2 == 0));
        Fill<CostMaterialCommon>(static (line, i) => line.SetData(Utils.Table.Load<DRItem>(Rewards[i % 2].Key)!, 90 + i * 48_200, 120));
        Fill<StatLine>(static (line, i) => line.Show($"{346 + i * 700}", i % 3 == 2 ? null : $"{360 + i * 720}"));
        Fill<EffectRow>(static (row, i) => row.Show(Text(i % 2 == 0 ? "Effect_Healing15" : "Effect_KillHeal"), i + 2, i < 2));
        Fill<ItemHead>(ShowHead);
        Fill<Figure>(ShowFigure);
        Fill<MergeBench>(ShowMerge);
        // Comes after the tracks are filled, as it points at the fifth box.
        Fill<Bubble>(static (bubble, _) => bubble.PointAt(bubble.Object.Parent!.GetBelow<BoxTrack>()!.BoxAt(4)));
    }

    private static string Text(string key, params object[] args) => Utils.Text.GetLanguageText(key, args);

    /// <summary>
    /// Follows the order of the enum: 0 is to come, 1 due, 2 claimed, 3 to come again.
    /// </summary>
    private static RewardState StateOf(int number) => (RewardState)(number % 3);

    private static RewardState StateAt(int number, int due) =>
        number < due ? RewardState.Claimed : number == due ? RewardState.Due : default;

    /// <summary>
    /// Step 3, captioned 20, is the last one reached and the only one due, so the ladder opens
    /// there. The third lane is locked all the way.
    /// </summary>
    private static LadderStep StepOf(int i) => new(
        $"{5 * (i + 1)}", i <= 3, new(Rewards[1..2], StateAt(i, due: 3)), new(Rewards[..1], StateAt(i, due: 3)),
        new(Rewards[..2], default, IsLocked: true));

    private static void ShowThing(ItemCommonPrefab icon, int i)
    {
        icon.UpdateData(Things[i % Things.Length], 12);
        (icon.IsPicked, icon.redDot.Active, icon.IsGrey, icon.IsLocked, icon.IsUnknown) = (i == 1, i == 4, i == 6, i is 7 or 8, i == 7);
        icon.SetTag(i == 3 ? Text("PetInfo_Turned") : null);
        // The test of i comes first and keeps the index inside Things, which the first line wraps
        // instead. Levels are 24, 23, 21 and 20, as the ring at 2 gets none.
        if (i < 5 && Things[i] != Ring)
            icon.SetLevel(24 - i);
    }

    private static void ShowPrice(PriceButton button, int i)
    {
        // These are delegates, so only the chosen state runs. Eight states repeat from button 8
        // on.
        Action[] states =
        [
            () => button.ShowMoney("$4.99"), () => button.ShowCost(Const.DiamondID, 60), () => button.ShowCost(Const.GoldID, 2400, held: 5),
            () => button.ShowFilm(), button.ShowFree, () => button.ShowHeld(Const.GoldKeyID, 2, 1),
            () => button.ShowCoolDown(CountdownCommon.Now + 4000), button.ShowSoldOut,
        ];
        states[i % states.Length]();
        // Has to follow the state, since showing one clears the old price and the uses left.
        button.SetOldPrice(i == 1 ? "90" : null);
        if (i == 3)
            button.SetUsesLeft(2);
    }

    private static void ShowBoxes(BoxTrack track, int number)
    {
        // Boxes stand at 20 to 100. With 50 points the first is claimed and the second, at 40, is
        // due.
        track.Show([.. Enumerable.Range(0, 5).Select(static i => new TrackBox(20 * (i + 1), StateAt(i, due: 1)))], 50);
        track.points.Text = "50";
    }

    private static void ShowHead(ItemHead head, int number)
    {
        head.cell.UpdateData(Bat, 1);
        head.Show(Text("Gear_Bat"), quality: 4, qualityLevel: 6, Text("Gear_Bat_Desc"));
    }

    private static void ShowFigure(Figure figure, int i)
    {
        if (i == 1)
            figure.ShowPet("pets/penguin");
        else
            figure.ShowHero(i == 0 ? "Pip" : "Wren", i == 0 ? null : Utils.Table.Load<DREquipment>(Wand));
    }

    private static void ShowMerge(MergeBench bench, int number)
    {
        // Clear goes first, as it empties the cells and puts out the light. It leaves two material
        // cells in view, the second of them empty.
        bench.Clear();
        bench.main.UpdateData(Bat, 1);
        bench.materials[0].UpdateData(Bat, 1);
        bench.result.UpdateData(Bat + 1, 1);
        bench.ready.Active = true;
    }

    private void Fill<T>(Action<T, int> fill) where T : class
    {
        // The list is complete before the first fill, so pieces made while filling are left to
        // later calls.
        var pieces = new List<T>();
        Object.GetAllBelow(pieces, evenInactive: true);
        for (var i = 0; i < pieces.Count; i++)
            fill(pieces[i], i);
    }
}
