/*
 * Feeds the shared merge screen with charms and fills the bench from a single click. Candidates
 * builds the rows, Pick puts the clicked charm and its copies into CurSynEquip, and Merge sends
 * the names gathered there. A change of the charm list refreshes the rows through OnCharms.
 */
namespace Gloamfield.Client.Screens.Growth;

/// <summary>Merges charms. Only copies will do, so the player picks one and its copies follow.</summary>
public sealed class UIAccessorySys : MergeScreen
{
    protected override string Guide => "RelicMergeGuide";

    protected override bool HasMergeable => Global.InspectAccessory().Count > 0;

    protected override bool CanMergeAll => Global.IsSynEquip(isequip: false);

    protected override void OnInitDisplay()
    {
        base.OnInitDisplay();
        ChannelLogic.SendAnalyticsPageEvent(AnalyticsPage.AccessorySynthesis);
        this.Listen(() => GlobalComponent._AccessoryListUpdate += OnCharms, () => GlobalComponent._AccessoryListUpdate -= OnCharms);
    }

    protected override IEnumerable<SynthesisModel> Candidates()
    {
        // Charms on the bench head the list and skip the filter, so they stay within reach to be
        // taken back; OfType drops empty slots.
        var chosen = Global.CurSynEquip.OfType<SynModel>().Select(static stuff => new SynthesisModel(stuff));
        var mergeable = Main == null ? Global.InspectAccessory().ToHashSet() : [];
        // Tuples compare from left to right, so a mergeable charm outranks a better one that is
        // not. Once Main is set, mergeable is empty and these rows are locked.
        var others = Global.AccessoryList.Where(charm => FilterObj.Lets(charm) && !Global.FindCurSynList(new(accessory: charm)))
            .OrderByDescending(charm => (mergeable.Contains(charm), charm.Table.QualityLevel, charm.Table.Id))
            .Select(charm => new SynthesisModel(new(accessory: charm)) { RedDot = mergeable.Contains(charm), IsLocked = Main != null });
        return chosen.Concat(others);
    }

    protected override void Pick(SynModel stuff)
    {
        var main = stuff.accessory!;
        var needed = GlobalComponent.Merges.CopiesFor(main.Table);
        if (needed == 0)
        {
            Utils.UI.OpenUITips("Relic_AtItsBest");
            return;
        }

        // The main charm goes in before its copies. With needed at 2, three charms lie on the
        // bench, or fewer when the player lacks copies.
        Global.AddCurSynList(stuff);
        foreach (var copy in Global.AccessoryList.Where(charm => charm.Table == main.Table && charm.uid != main.uid).Take(needed))
            Global.AddCurSynList(new(accessory: copy));
    }

    /// <summary>
    /// Whichever charm is clicked, the whole bench is emptied, as the copies were chosen for the
    /// main one.
    /// </summary>
    protected override void TakeBack(SynModel stuff) => Global.ClearCurSynEquip();

    protected override (SynModel Likeness, string Name) Wanted()
    {
        var row = Main!.accessory!.Table;
        return (Main, Utils.GetNameOnNight(row.Quality, Utils.Text.GetLanguageText(row.Name)));
    }

    protected override async Task<bool> Merge() => await Global.RpcMergeAccessory(Global.CurSynNames) != null;

    protected override async Task<Utils.UIParameter.UIAutoSyn> MergeAll() => new() { AccessorieList = await Global.AutoSynAccessory() };

    private void OnCharms(Dictionary<string, AccessoryModel>? changed) => RefreshData();
}
