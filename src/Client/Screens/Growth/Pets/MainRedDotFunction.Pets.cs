namespace Gloamfield.Client.Ui;

public sealed partial class MainRedDotFunction
{
    /// <summary>The way to the pets is worth it. A level for one that rests is not: the food is better spent on who fights.</summary>
    /// <param name="type">A <see cref="PetType"/>.</param>
    public bool PetInfoRedDot(int type) => Global.FuncUnLock(Function.Pet) && Utils.Table.LoadAll<DRPet>()
        .Any(row => (type == (int)PetType.All || row.Type == type) && (IsPetDue(row.Id) || PetBattleRedDot((PetType)row.Type)));

    /// <summary>Anything can be paid for that this pet lacks.</summary>
    public bool PetRedDot(int id) => PetSkinActivityRedDot(id) || PetUpLevelRedDot(id) || PetUpStarRedDot(id) || PetUnlockRedDot(id);

    public bool PetUnlockRedDot(int id) => Global.GetPetInfo(id) is { Star: < 1 } && IsHeld(PetRow(id).ActivateItem);

    public bool PetUpLevelRedDot(int id) => Global.GetOwnedPet(id) is { } pet && pet.Level < Global.PetMaxLevel(id)
        && Utils.Table.Load<DRPetUpgrade>(pet.Level) is { } step && IsHeld(PetGrowth.LevelPrice(step));

    public bool PetUpStarRedDot(int id) =>
        Global.GetOwnedPet(id) is { Star: < PetGrowth.TopStar } && IsHeld(Global.GetPetStar(PetRow(id)).FragmentNum);

    public bool PetSkinActivityRedDot(int id) => Global.GetOwnedPet(id) is { } pet
        && PetRow(id).GuiseId.Except(pet.SkinList).Any(static skin => IsHeld(Utils.Table.Load<DRPetGuise>(skin)!.ActivateItem));

    /// <summary>The player has pets of this kind, and all of them rest.</summary>
    public bool PetBattleRedDot(PetType type)
    {
        var owned = Global.Pets.Where(pet => pet.Star > 0 && Utils.Table.Load<DRPet>(pet.PetId)?.Type == (int)type).ToList();
        return owned.Count > 0 && !owned.Exists(static pet => pet.Battle);
    }

    private bool IsPetDue(int id) => PetSkinActivityRedDot(id) || PetUpStarRedDot(id) || PetUnlockRedDot(id)
        || (Global.GetOwnedPet(id) is { Battle: true } && PetUpLevelRedDot(id));

    private static DRPet PetRow(int id) => Utils.Table.Load<DRPet>(id)!;

    private static bool IsHeld(Dictionary<int, int> price) =>
        price.Count > 0 && price.All(static part => Global.GetOwned(part.Key) >= part.Value);
}
