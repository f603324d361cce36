namespace Gloamfield.Client.Screens.Hub;

/// <summary>
/// What the tutorial teaches. A lesson is a chain of steps in the Guide table: first the way to a place, then the deeds there. Only
/// deeds are remembered, so a lesson that was broken off is led to again; and none is asked for that the player can't do or has done.
/// </summary>
public static class Lessons
{
    /// <summary>Stands among the finished steps once the player has skipped them all.</summary>
    public const int SkippedOnce = 100;

    // The steps that depend on the player's state, or for which their place opens ready

    public const int Wear = 301;
    public const int BuyTalent = 352;
    public const int UnlockPet = 501;
    private const int OpenFirstChest = 152;
    private const int OpenBarnChest = 202;
    private const int CollectPatrol = 401;
    private const int TakePet = 502;

    private const string WayPrefab = "GuideWay";

    private enum Need { NotYet, Due, Past }

    private static GlobalComponent Global => ClientEntry.Global;

    private static MainRedDotFunction Dots => MainRedDotFunction.Instance;

    /// <summary>
    /// Whether a step is worth showing now. Deeds that the player has done by himself are finished on the way. What follows in a
    /// lesson is shown to whoever follows it, and to nobody who came by himself.
    /// </summary>
    public static bool IsDue(DRGuide step)
    {
        if (Utils.Table.LoadAll<DRGuide>().Any(row => row.Next == step.Id) && ClientEntry.Guide.NextStep != step.Id)
            return false;
        foreach (var deed in OpenDeeds(step))
        {
            if (deed.Prev > 0 && !IsOver(Utils.Table.Load<DRGuide>(deed.Prev)!))
                return false;
            if (!IsOver(deed))
                return NeedOf(deed.Id) == Need.Due && (deed == step || IsWay(step));
        }

        return false;
    }

    public static void Finish(DRGuide step)
    {
        Global.SetGuideID(step.Id, step.Desc);
        foreach (var way in Utils.Table.LoadAll<DRGuide>().Where(static row => IsWay(row) && !OpenDeeds(row).Any()))
            Global.SetGuideID(way.Id, way.Desc);
    }

    public static void FinishAll()
    {
        foreach (var step in Utils.Table.LoadAll<DRGuide>())
            Global.SetGuideID(step.Id, step.Desc);
    }

    /// <summary>The first step of a chain that is still to do, from one on; 0 for none.</summary>
    public static int FirstOpen(int id) => Chain(id).FirstOrDefault(static step => IsWay(step) || !IsOver(step))?.Id ?? 0;

    /// <summary>All that a lesson can still ask for.</summary>
    public static IEnumerable<int> StepsFrom(DRGuide way) =>
        Chain(way.Id).Where(static step => IsWay(step) || !IsOver(step)).Select(static step => step.Id);

    /// <summary>The deed that a lesson builds on, 0 for none.</summary>
    public static int Before(DRGuide way) => Chain(way.Id).First(static step => !IsWay(step)).Prev;

    /// <summary>The control of a step: its marker's own, or one below that the table names.</summary>
    public static Touchable? Aim(DRGuide step, SceneObject marker)
    {
        var controls = new List<Touchable>();
        marker.GetAllBelow(controls);
        return controls.Find(control => step.RayAll || step.UIObject == "" || control.Object.Name == step.UIObject);
    }

    private static Need NeedOf(int deed) => deed switch
    {
        OpenFirstChest => Either(past: Global.RealBoxIndex > 0, due: Dots.IsChapterBox()),
        OpenBarnChest => Either(
            past: Global.GetAllPartEquipData(EquipPart.Weapon).Exists(static weapon => weapon.Table.Quality > 1),
            due: HasBarnKey()), // his diamonds are his own to spend
        Wear => Either(past: Global.GetWearAllEquipData().Count > 0, due: Global.EquipList.Count > 0),
        BuyTalent => Either(past: Global._EvolveInfo.Commons > 0, due: Dots.IsTalentRedDot()),
        CollectPatrol => Either(past: Global._LevelInfo.PatrolCount > 0, due: Global.PatrolTime >= Global.PatrolRow.SingleTime),
        UnlockPet => Either(past: Global.HasPet(), due: Utils.Table.LoadAll<DRPet>().Any(static pet => Dots.PetUnlockRedDot(pet.Id))),
        TakePet => Either(past: Global.GetPetBattleList().Count > 0, due: Global.HasPet()),
        _ => Need.Due,
    };

    private static Need Either(bool past, bool due) => past ? Need.Past : due ? Need.Due : Need.NotYet;

    private static bool IsWay(DRGuide step) => step.GuidePrefab == WayPrefab;

    private static bool IsOver(DRGuide deed)
    {
        if (!Global.GuideComplete(deed.Id) && NeedOf(deed.Id) == Need.Past)
            Finish(deed);
        return Global.GuideComplete(deed.Id);
    }

    /// <summary>What is left to do in a lesson, from a step on.</summary>
    private static IEnumerable<DRGuide> OpenDeeds(DRGuide from) =>
        Chain(from.Id).Where(static step => !IsWay(step) && !Global.GuideComplete(step.Id));

    private static IEnumerable<DRGuide> Chain(int id)
    {
        for (var step = Utils.Table.Load<DRGuide>(id); step != null; step = Utils.Table.Load<DRGuide>(step.Next))
            yield return step;
    }

    private static bool HasBarnKey() =>
        Global.GetOwned(Utils.Table.LoadAll<DRShop>().First(static row => row.Type == (int)StoreType.NormalSupplyBox).ItemId) > 0;
}
