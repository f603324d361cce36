using Gloamfield.Client.Screens.Growth;

namespace Gloamfield.Client.Screens.Hub;

/// <summary>
/// What the tutorial teaches. A lesson is a chain of steps in the Guide table: first the way to a place, then the deeds there. Only
/// deeds are remembered, so a lesson that was broken off is led to again; and none is asked for that the player can't do or has done.
/// </summary>
public static class Lessons
{
    private const string WayPrefab = "GuideWay";

    // The steps that depend on the player's state

    private const int FirstChest = 152;
    private const int LastChest = 154;
    private const int LeaveChests = 155;
    private const int OpenBarnChest = 202;
    private const int Wear = 301;
    private const int Raise = 302;
    private const int ChooseFromBag = 311;
    private const int ChooseWorn = 321;
    private const int ChooseTalent = 351;
    private const int BuyTalent = 352;
    private const int CollectPatrol = 401;
    private const int UnlockPet = 501;
    private const int TakePet = 502;
    private const int ChoosePet = 512;
    private const int BackToBattle = 601;

    private enum Need { NotYet, Due, Past }

    private static GlobalComponent Global => ClientEntry.Global;

    private static MainRedDotFunction Dots => MainRedDotFunction.Instance;

    /// <summary>Whether a step is worth showing now. Deeds that the player has done by himself are finished on the way.</summary>
    public static bool IsDue(DRGuide step)
    {
        foreach (var deed in OpenDeeds(step))
        {
            if (deed.Prev > 0 && !IsOver(Utils.Table.Load<DRGuide>(deed.Prev)!))
                return false;
            if (!IsOver(deed))
                return NeedOf(deed.Id) == Need.Due && (deed == step || IsWay(step));
        }

        return false;
    }

    /// <param name="withRest">The rest of its lesson as well.</param>
    public static void Finish(DRGuide step, bool withRest)
    {
        foreach (var done in withRest ? OpenDeeds(step).ToList() : [step])
            Global.SetGuideID(done.Id, done.Desc);
        foreach (var way in Utils.Table.LoadAll<DRGuide>().Where(static row => IsWay(row) && !OpenDeeds(row).Any()))
            Global.SetGuideID(way.Id, way.Desc);
    }

    /// <summary>The control of a step: its marker's own, one below that the table names, or the one that fits the player's state.</summary>
    public static Touchable? Aim(DRGuide step, SceneObject marker) => step.Id switch
    {
        ChooseTalent => marker.GetAbove<TalentPage>()!.NodeOf(1)?.button,
        BuyTalent when marker.GetAbove<TalentPage>()!.info.adBtn is { Object.Active: true } free && Global.HasAddTalentAd() => free,
        ChooseFromBag => Below<EquipPrefab>(marker).Where(static cell => cell.data?.Equip != null) // a list fills its cells a step late
            .MaxBy(static cell => cell.data.Equip!.Table.Quality)?.Get<Touchable>(),
        ChooseWorn => Below<EquipObj>(marker).Find(static slot => CanRaise(slot.CurModel))?.cell.Get<Touchable>(),
        Raise when !CanRaise(marker.GetAbove<UIEquipInfor>()!.DisplayData.model) => null,
        ChoosePet or UnlockPet when !Dots.PetUnlockRedDot(marker.GetAbove<UIPetInfo>()!.curtable.Id) => null,
        ChoosePet or TakePet when marker.GetAbove<UIPetInfo>()!.petlock.Object.Active => null,
        _ => Below<Touchable>(marker).Find(control => step.RayAll || step.UIObject == "" || control.Object.Name == step.UIObject),
    };

    private static Need NeedOf(int deed) => deed switch
    {
        >= FirstChest and <= LastChest => Either(
            past: Global.RealBoxIndex > deed - FirstChest, due: Global.RealBoxIndex == deed - FirstChest && Dots.IsChapterBox()),
        LeaveChests => Either(past: Global.LevelNow > 2, due: HasBarnKey() && !Dots.IsChapterBox() && Global.FuncUnLock(Function.Shop)),
        OpenBarnChest => Either(
            past: Global.GetAllPartEquipData(EquipPart.Weapon).Exists(static weapon => weapon.Table.Quality > 1),
            due: HasBarnKey()), // his diamonds are his own to spend
        Wear => Either(past: Global.GetWearAllEquipData().Count > 0, due: Global.EquipList.Count > 0),
        Raise => Either(past: Global.EquipList.Exists(static piece => piece.Level > 1), due: Global.EquipList.Exists(CanRaise)),
        BuyTalent => Either(past: Global._EvolveInfo.Commons > 0, due: Dots.IsTalentRedDot()),
        CollectPatrol => Either(past: Global._LevelInfo.PatrolCount > 0, due: Global.PatrolTime >= Global.PatrolRow.SingleTime),
        UnlockPet => Either(past: Global.HasPet(), due: Utils.Table.LoadAll<DRPet>().Any(static pet => Dots.PetUnlockRedDot(pet.Id))),
        TakePet => Either(past: Global.GetPetBattleList().Count > 0, due: Global.HasPet()),
        BackToBattle => Either(past: Global.LevelNow > 2, due: true),
        _ => Need.Due,
    };

    private static Need Either(bool past, bool due) => past ? Need.Past : due ? Need.Due : Need.NotYet;

    private static bool IsWay(DRGuide step) => step.GuidePrefab == WayPrefab;

    private static bool IsOver(DRGuide deed)
    {
        if (!Global.GuideComplete(deed.Id) && NeedOf(deed.Id) == Need.Past)
            Finish(deed, withRest: false);
        return Global.GuideComplete(deed.Id);
    }

    /// <summary>What is left to do in a lesson, from a step on.</summary>
    private static IEnumerable<DRGuide> OpenDeeds(DRGuide from)
    {
        for (var step = from; step != null; step = step.Next > 0 ? Utils.Table.Load<DRGuide>(step.Next) : null)
        {
            if (!IsWay(step) && !Global.GuideComplete(step.Id))
                yield return step;
        }
    }

    private static bool CanRaise(EquipModel? piece) => piece is { IsEquip: true } && Global.CanUpLevel(piece);

    private static bool HasBarnKey() =>
        Global.GetOwned(Utils.Table.LoadAll<DRShop>().First(static row => row.Type == (int)StoreType.NormalSupplyBox).ItemId) > 0;

    private static List<T> Below<T>(SceneObject marker) where T : class
    {
        var found = new List<T>();
        marker.GetAllBelow(found);
        return found;
    }
}
