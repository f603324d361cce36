namespace Gloamfield.Client.Screens.Growth;

/// <summary>A hero in the list of all.</summary>
public sealed class AllRolePrefabModel(DRRole row, Action select, bool isSelected) : RecyclerBaseModel
{
    public DRRole table => row;

    public Action SelectRole => select;

    public bool IsSelected => isSelected;
}
