namespace Gloamfield.Client.Screens.Growth;

/// <summary>A pet in the grid of its kind.</summary>
public sealed class AllPetPrefabModel(DRPet row, Action select, bool isSelected) : RecyclerBaseModel
{
    public DRPet table => row;

    public Action SelectPet => select;

    public bool IsSelected => isSelected;
}
