namespace Gloamfield.Client.State;

// What can be merged, what is chosen for a merge, and merging all at one click.
public sealed partial class GlobalComponent
{
    private const int MostMergeRounds = 4;

    public static Merges Merges =>
        new(Utils.Table.LoadAll<DREquipComposite>(), Utils.Table.LoadAll<DRAccessoryComposite>(), Utils.Table.LoadAll<DRItem>());

    /// <inheritdoc cref="GameData.CurSynEquip"/>
    public SynModel?[] CurSynEquip => gameData.CurSynEquip;

    /// <inheritdoc cref="GameData.EquipReturnItem"/>
    public Dictionary<int, int> EquipReturnItem => gameData.EquipReturnItem;

    /// <summary>What the chosen gear takes.</summary>
    public MergeRecipe? CurRecipe => CurSynEquip[0]?.equip is { } main ? Merges.RecipeOf(main.Table) : null;

    /// <summary>How many materials the main piece takes; 0 while there is none.</summary>
    public int SynthsisNum => CurSynEquip[0]?.accessory is { } charm ? Merges.CopiesFor(charm.Table) : CurRecipe?.Count ?? 0;

    /// <summary>The main piece has all its materials.</summary>
    public bool IsSynReady => SynthsisNum > 0 && CurSynEquipNull() == 1 + SynthsisNum;

    /// <summary>The choice as the server is told it.</summary>
    public string[] CurSynNames => [.. CurSynEquip.OfType<SynModel>().Select(static slot => slot.Name)];

    /// <summary>Whether merging all at one click would do anything, with gear or else with charms.</summary>
    public bool IsSynEquip(bool isequip) => isequip
        ? _EquipList.Values.CountBy(static piece => piece.Table).Any(static row => Suffice(row.Value, Merges.CopiesAtOneClick(row.Key)))
        : _AccessoryList.Values.CountBy(static one => one.Table).Any(static row => Suffice(row.Value, Merges.CopiesAtOneClick(row.Key)));

    /// <summary>The gear that can take part in a merge now, as its main piece or as a material.</summary>
    /// <param name="data">The pieces to look at; without it, all.</param>
    public List<EquipModel> InspectEquip(List<EquipModel>? data = null)
    {
        data ??= EquipList;
        var owned = data.CountBy(static piece => piece.Table).ToDictionary();
        var mergeable = new HashSet<DREquipment>();
        foreach (var recipe in owned.Keys.Select(Merges.RecipeOf).OfType<MergeRecipe>())
        {
            var materials = owned.Keys.Where(recipe.Takes).ToList();
            var atHand = materials.Sum(row => owned[row]) - (recipe.Takes(recipe.Main) ? 1 : 0) + GetItemCount(recipe.Prop?.Id ?? 0);
            if (atHand >= recipe.Count)
                mergeable.UnionWith([recipe.Main, .. materials]);
        }

        return data.FindAll(piece => mergeable.Contains(piece.Table));
    }

    /// <summary>The charms that have enough copies to merge.</summary>
    public List<AccessoryModel> InspectAccessory() =>
    [
        .. _AccessoryList.Values.GroupBy(static charm => charm.Table)
            .Where(static copies => Suffice(copies.Count(), Merges.CopiesFor(copies.Key))).SelectMany(static copies => copies),
    ];

    /// <summary>Merges all lesser gear. The screens hear of it through <see cref="UpdateEquipAndAccList"/>.</summary>
    /// <returns>The ids of what has come of it.</returns>
    public Task<List<int>> AutoSynEquip() => MergeAll(TableType.Equip);

    /// <summary>As <see cref="AutoSynEquip"/>, for charms.</summary>
    public Task<List<int>> AutoSynAccessory() => MergeAll(TableType.Accessory);

    /// <summary>Lays something into the first empty slot, if there is one.</summary>
    public void AddCurSynList(SynModel choice)
    {
        if (Array.IndexOf(CurSynEquip, null) is >= 0 and var slot)
            CurSynEquip[slot] = choice;
    }

    /// <summary>Takes something out again. The materials go with the main piece.</summary>
    public void DelCurSynList(SynModel choice)
    {
        var slot = Array.FindIndex(CurSynEquip, choice.IsSame);
        if (slot == 0)
            ClearCurSynEquip();
        else if (slot > 0)
            CurSynEquip[slot] = null;
    }

    public bool FindCurSynList(SynModel choice) => Array.Exists(CurSynEquip, choice.IsSame);

    /// <summary>How many slots are filled.</summary>
    public int CurSynEquipNull() => CurSynEquip.Count(static slot => slot != null);

    public void ClearCurSynEquip() => Array.Clear(CurSynEquip);

    private static bool Suffice(int owned, int copiesNeeded) => copiesNeeded > 0 && owned > copiesNeeded;

    private async Task<List<int>> MergeAll(TableType kind)
    {
        var isGear = kind == TableType.Equip;
        var made = new Dictionary<string, int>();
        EquipReturnItem.Clear();
        gameData.IsAutoSyn = true;
        try
        {
            for (var round = 0; round < MostMergeRounds && IsSynEquip(isGear); round++)
            {
                if (await StartSynEquip(isGear ? Merges.AllGear : Merges.AllCharms) is not { } reply)
                    break; // the player has been told why
                foreach (var piece in reply.Equips)
                    made[piece.Uid] = piece.Cid;
            }
        }
        finally
        {
            gameData.IsAutoSyn = false;
        }

        return [.. made.Keys.Where(uid => _EquipList.ContainsKey(uid) || _AccessoryList.ContainsKey(uid)).Select(uid => made[uid])];
    }
}
