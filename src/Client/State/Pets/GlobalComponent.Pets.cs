using Gloamfield.Client.Util;
using Gloamfield.Shared.Schema;
using Gloamfield.Shared.Tables;

namespace Gloamfield.Client.State;

// The player's pets.
public sealed partial class GlobalComponent
{
    /// <summary>Every pet there is; those with no star are not owned yet.</summary>
    public RspPetAction PetInfo { get; private set; } = new();

    /// <summary>Those that go to battle.</summary>
    public List<Pet> GetPetBattleList() => [.. PetInfo.Pets.Where(static pet => pet is { Star: > 0, Battle: true })];

    /// <summary>The one of them that fights.</summary>
    public Pet? GetPetBattle() =>
        GetPetBattleList().Find(static pet => Utils.Table.Load<DRPet>(pet.PetId)?.Type == (int)TableDefine.PetType.BattlePet);

    public bool HasPet() => PetInfo.Pets.Any(static pet => pet.Star > 0);

    /// <summary>Whether the player owns a special pet.</summary>
    public bool IsSPet() => PetInfo.Pets.Any(static pet => pet.Star > 0 && Utils.Table.Load<DRPet>(pet.PetId) is { Special: true });

    /// <summary>What all pets together add, by attribute.</summary>
    public Dictionary<int, int> GetBattlePetAdd() => [];

    /// <summary>Ids of the effects that pets grant.</summary>
    public List<int> GetPetEffect() => [];
}
