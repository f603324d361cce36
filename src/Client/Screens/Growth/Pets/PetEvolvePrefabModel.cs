namespace Gloamfield.Client.Screens.Growth;

/// <summary>One of a pet's six stars.</summary>
public sealed class PetEvolvePrefabModel(DRPetStarAttr row, int petStars) : RecyclerBaseModel
{
    public DRPetStarAttr table => row;

    /// <summary>How many the pet has.</summary>
    public int star => petStars;

    /// <summary>The pet has reached it just now, and that is still to be shown.</summary>
    public bool isUpStar { get; set; }
}
