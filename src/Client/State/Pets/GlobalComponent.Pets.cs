using Gloamfield.Shared.Schema;

namespace Gloamfield.Client.State;

// The player's pets. A pet that only a newer game knows counts for nothing.
public sealed partial class GlobalComponent
{
    public static event Action? _PetDataUpdate;

    /// <summary>The pets have changed without being asked to, as by a purchase.</summary>
    public Action? UpdatePetInfoPage { get; set; }

    /// <summary>Every pet there is; those with no star are not owned yet. Each reply brings new objects.</summary>
    public RspPetAction PetInfo { get; private set; } = new();

    public IList<Pet> Pets => PetInfo.Pets;

    public long PetFood => _Wallet.Food;

    private IEnumerable<(Pet Pet, DRPet Row)> OwnedPets =>
        from pet in Pets
        let row = Utils.Table.Load<DRPet>(pet.PetId)
        where pet.Star > 0 && row != null
        select (pet, row);

    /// <summary>Owned or not.</summary>
    public Pet? GetPetInfo(int id) => Pets.FirstOrDefault(pet => pet.PetId == id);

    /// <summary>None for a pet that the player does not have.</summary>
    public Pet? GetOwnedPet(int id) => GetPetInfo(id) is { Star: > 0 } pet ? pet : null;

    /// <summary>How it looks: the skin that it wears, or its usual one.</summary>
    public DRPetGuise? GetPetGuise(Pet pet) =>
        Utils.Table.Load<DRPet>(pet.PetId) is { } row ? Utils.Table.Load<DRPetGuise>(PetGrowth.Skin(row, pet)) : null;

    /// <summary>The row of its present star, or of the first while it has none.</summary>
    public DRPetStarAttr GetPetStar(DRPet row) => Utils.Table.Load<DRPetStarAttr>(PetGrowth.StarRowId(row, GetPetInfo(row.Id)))!;

    /// <summary>As far as its stars let it grow.</summary>
    public int PetMaxLevel(int id) => Utils.Table.Load<DRPet>(id) is { } row ? GetPetStar(row).MaxLv : 0;

    /// <summary>Those that go to battle.</summary>
    public List<Pet> GetPetBattleList() => [.. OwnedPets.Select(static owned => owned.Pet).Where(static pet => pet.Battle)];

    /// <summary>The one of them that fights.</summary>
    public Pet? GetPetBattle() =>
        OwnedPets.FirstOrDefault(static owned => owned.Pet.Battle && owned.Row.Type == (int)PetType.BattlePet).Pet;

    public bool HasPet() => OwnedPets.Any();

    /// <summary>Whether the player owns a special pet.</summary>
    public bool IsSPet() => OwnedPets.Any(static owned => owned.Row.Special);

    [InitialRequest(13)]
    public Task InitPetInfo() => RqcGetPetInfo(new ReqPetAction { Action = InventoryAction.PetGet }, null);

    /// <summary>The one call for all that is done with pets.</summary>
    /// <param name="callBack">Only called when the server has done it.</param>
    public async Task<RspPetAction?> RqcGetPetInfo(ReqPetAction petaction, Action? callBack)
    {
        if (petaction.Action == InventoryAction.PetUpgrade)
            SDKDefine.SetReason(SDKDefine.CR_PetLevUp);
        if (await Ask(C_SMsg.RpcPetAction, petaction) is not { } pets)
            return null;

        PetInfo = pets;
        callBack?.Invoke();
        AnnouncePets();
        return PetInfo;
    }

    public void UpdatePetData(PetList pets)
    {
        PetInfo.Pets.Clear();
        PetInfo.Pets.AddRange(pets.Pets);
        AnnouncePets();
    }

    private void UpdatePetInfo(string content)
    {
        PetInfo = Pushed<RspPetAction>("UpdatePetInfo:", content).LastOrDefault(PetInfo);
        AnnouncePets();
        UpdatePetInfoPage?.Invoke();
    }

    private void AnnouncePets()
    {
        heroModel.PetUpdate();
        _PetDataUpdate?.Invoke();
        RedDotManage.Instance.UpdateRedHot(RedDotType.PetInfo);
    }
}
