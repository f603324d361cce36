/*
 * Lists gear and merge props, and switches between two views of them by Global.CurRecipe. Without
 * a recipe MainPieces offers what can become the main piece; with one, Materials unlocks what that
 * recipe takes. Both draw on the filtering and sorting in Candidates, and a change of the gear
 * list refreshes the rows. Wanted describes the material to look for, and DearMaterial names the
 * first one that is worn or special.
 */
namespace Gloamfield.Client.Screens.Growth;

/// <summary>Merges gear. The player picks a main piece, then each material.</summary>
public sealed class UISynthesis : MergeScreen
{
    protected override string Guide => "EquipComnineUI_Guide";

    protected override bool HasMergeable => AutoSynEquip();

    protected override bool CanMergeAll => Global.IsSynEquip(isequip: true);

    /// <summary>Whether any of the player's gear can be merged now.</summary>
    public static bool AutoSynEquip() => Global.InspectEquip().Count > 0;

    protected override void OnInitDisplay()
    {
        base.OnInitDisplay();
        ChannelLogic.SendAnalyticsPageEvent(AnalyticsPage.Synthesis);
        this.Listen(() => GlobalComponent._EquipListUpdate += equipUpdate, () => GlobalComponent._EquipListUpdate -= equipUpdate);
    }

    protected override IEnumerable<SynthesisModel> Candidates()
    {
        // The main piece's part overrules the filter. Part 0 stands for all, so the test below
        // lets every part through; part 3 lets through gear and props of part 3 alone.
        var part = Main?.equip!.Table.Part ?? FilterObj.Chosen; // the filter lists "all", then the parts in their order
        var gear = Global.EquipList.Where(piece => piece.Table.CompositeResults != 0 && (part <= 0 || piece.Table.Part == part))
            .OrderByDescending(static piece => (piece.Table.QualityLevel, piece.Table.Id, piece.IsEquip, piece.Level));
        // Each unit of a stack becomes its own row, told apart by index: a stack of 3 gives 0, 1
        // and 2, and a stack of 0 gives none.
        var props =
            from stack in Global.GetEquipUpLevelItems()
            where stack.Table!.Type == (int)ItemType.EquipSyntheticProps && (part <= 0 || stack.Table.Part == part)
            from unit in Enumerable.Range(0, stack.Count)
            select new SynModel(item: stack.Table, index: unit);
        // Materials puts unlocked rows first, with props ahead of gear as they were joined; among
        // locked rows its second sort key turns that round, so gear precedes props. The main piece
        // stays unlocked by its uid, so that a click can take it back.
        return Global.CurRecipe is { } recipe ? Materials(recipe, gear, props) : MainPieces(gear, props);
    }

    protected override (SynModel Likeness, string Name) Wanted()
    {
        var recipe = Global.CurRecipe!;
        if (recipe.Prop is not { } prop)
        {
            var name = Utils.Text.GetLanguageText(recipe.Main.Name);
            return (new(new EquipModel(recipe.Main)), Utils.GetNameOnNight(recipe.Main.Quality, name));
        }

        // Options has "all" at 0, so a part's number is also its index.
        var (colour, part) = (Utils.GetPlainQualityName(prop.Quality, prop.QualityLevel), FilterObj.Options[recipe.Main.Part]);
        return (new(item: prop), Utils.GetNameOnNight(prop.Quality, $"{part} ({colour})"));
    }

    /// <summary>What he wears, or a special piece. Copies of the main piece live on in it.</summary>
    protected override string? DearMaterial() => Global.CurSynEquip.Skip(1)
        .Select(static slot => slot?.equip)
        .FirstOrDefault(static piece => piece != null && piece.Table != Main!.equip!.Table && (piece.IsEquip || piece.Table.Special))
        ?.Table.Name;

    protected override async Task<bool> Merge() => await Global.RpcMergeEquip(Global.CurSynNames) != null;

    protected override async Task<Utils.UIParameter.UIAutoSyn> MergeAll() => new() { EquipList = await Global.AutoSynEquip() };

    /// <summary>What can be merged now comes first.</summary>
    private static IEnumerable<SynthesisModel> MainPieces(IEnumerable<EquipModel> gear, IEnumerable<SynModel> props)
    {
        var mergeable = Global.InspectEquip().ToHashSet();
        // OrderByDescending is stable, so pieces with the same dot keep the order from Candidates.
        // Props are locked, since none can be the main piece.
        return gear.Select(piece => new SynthesisModel(new(piece)) { RedDot = mergeable.Contains(piece) })
            .OrderByDescending(static row => row.RedDot)
            .Concat(props.Select(static prop => new SynthesisModel(prop) { IsLocked = true }));
    }

    /// <summary>What the recipe takes comes first, props before gear.</summary>
    private static IEnumerable<SynthesisModel> Materials(MergeRecipe recipe, IEnumerable<EquipModel> gear, IEnumerable<SynModel> props) =>
        props.Select(prop => new SynthesisModel(prop) { IsLocked = prop.item != recipe.Prop })
            .Concat(gear.Select(piece => new SynthesisModel(new(piece))
            {
                IsLocked = piece.uid != Main!.Name && !recipe.Takes(piece.Table),
            }))
            .OrderBy(static row => (row.IsLocked, row.IsLocked && row.Stuff.item != null));

    private void equipUpdate(Dictionary<string, EquipModel>? changed) => RefreshData();
}
