/*
 * Carries one skin, its pet and a click callback to a list row, handing back the constructor
 * arguments unchanged.
 */
using Gloamfield.Shared.Schema;

namespace Gloamfield.Client.Screens.Growth;

/// <summary>One of a pet's skins.</summary>
public sealed class PetTurnedPrefabModel(DRPetGuise skin, Pet wearer, Action<DRPetGuise> clicked) : RecyclerBaseModel
{
    public DRPetGuise table => skin;

    public Pet pet => wearer;

    public Action<DRPetGuise> OnClickActiveBtn => clicked;
}
