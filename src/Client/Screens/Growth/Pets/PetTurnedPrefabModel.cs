using Gloamfield.Client.Ui;
using Gloamfield.Shared.Schema;
using Gloamfield.Shared.Tables;

namespace Gloamfield.Client.Screens.Growth;

/// <summary>One of a pet's skins.</summary>
public sealed class PetTurnedPrefabModel(DRPetGuise skin, Pet wearer, Action<DRPetGuise> clicked) : RecyclerBaseModel
{
    public DRPetGuise table => skin;

    public Pet pet => wearer;

    public Action<DRPetGuise> OnClickActiveBtn => clicked;
}
