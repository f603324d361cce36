namespace Gloamfield.Server.Pets;

/// <summary>A player's pets. Those that he does not have yet are listed without a star.</summary>
public sealed class Kennel
{
    private readonly GameTables _tables;

    public Kennel(Player player)
    {
        (_tables, All) = (player.Tables, player.Get<RspPetAction>());
        foreach (var row in _tables.All<DRPet>())
        {
            if (!All.Pets.Any(pet => pet.PetId == row.Id))
                All.Pets.Add(new Pet { PetId = row.Id });
        }
    }

    public RspPetAction All { get; }

    public bool Has(DRPet row) => Listed(row).Star > 0;

    /// <summary>Refuses the call when the pet is not his.</summary>
    public Pet Owned(DRPet row) => Has(row) ? Listed(row) : throw new CallRefused(err.NotAllowed);

    /// <summary>The pet is his from now on, in the skin that it comes with.</summary>
    public void Welcome(DRPet row)
    {
        var pet = Listed(row);
        (pet.Star, pet.Level, pet.WearSkin) = (1, 1, row.GuiseId[0]);
        pet.SkinList.Add(pet.WearSkin);
    }

    /// <summary>One fighter and one helper go to battle: the other of its kind comes home.</summary>
    public void SendOut(DRPet row)
    {
        var chosen = Owned(row);
        foreach (var pet in All.Pets.Where(pet => _tables.Find<DRPet>(pet.PetId)?.Type == row.Type))
            pet.Battle = pet.PetId == chosen.PetId;
    }

    private Pet Listed(DRPet row) => All.Pets.First(pet => pet.PetId == row.Id);
}
