/*
 * Binds one pet of the table to a cell, whether the player has it or not. A null from GetOwnedPet
 * means not found yet and switches the cell to its dark form with a fragment count; otherwise the
 * level is shown, and a tag if the pet is in battle.
 */
namespace Gloamfield.Client.Screens.Growth;

/// <summary>A pet in its frame, with its level; one that is not found yet is a dark shape with the fragments gathered so far.</summary>
public sealed class AllPetPrefabItem : RecyclerBaseItem
{
    public ItemCommonPrefab cell = null!;

    public DRPet table { get; private set; } = null!;

    public override void UpdateViews(RecyclerBaseModel model)
    {
        var data = (AllPetPrefabModel)model;
        table = data.table;
        var pet = ClientEntry.Global.GetOwnedPet(table.Id);
        cell.ShowPicture(Figure.LargePet(Utils.Table.Load<DRPetGuise>(PetGrowth.Skin(table, pet))!.Icon), table.Quality);
        cell.OnClick = data.SelectPet;
        cell.IsPicked = data.IsSelected;
        cell.Quality.Active = table.Special;
        cell.redDot.Active = MainRedDotFunction.Instance.PetRedDot(table.Id);
        cell.IsUnknown = pet == null;
        // A pet that can be unlocked now has its dot and drops the lock.
        cell.IsLocked = pet == null && !cell.redDot.Active;
        if (pet is { Battle: true })
            cell.SetTag(Utils.Text.GetLanguageText(table.Type == (int)PetType.FuncPet ? "Pets_Helps" : "PetInfo_Battled"));

        // With 12 of 30 fragments the pill reads 12/30. An empty ActivateItem yields the pair (0,
        // 0), fails the > 0 test and gets no pill.
        if (pet != null)
            cell.SetLevel(pet.Level);
        else if (table.ActivateItem.FirstOrDefault() is (var fragment, > 0 and var needed))
            cell.SetPill($"{ClientEntry.Global.GetOwned(fragment)}/{needed}");
    }
}
