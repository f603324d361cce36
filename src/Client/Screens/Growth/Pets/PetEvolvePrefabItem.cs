/*
 * Draws one star row by comparing the pet's stars with the row's StarLv: reached, next or further
 * off. Showing the ani also clears isUpStar in the model, so binding the same model again, as when
 * scrolling, does not play it twice.
 */
namespace Gloamfield.Client.Screens.Growth;

/// <summary>What a star brings: an effect, and room for more levels. The next one is lit.</summary>
public sealed class PetEvolvePrefabItem : RecyclerBaseItem
{
    public Image card = null!;
    public Label desc = null!;
    public Label limit = null!;
    public Image[] starimg = [];
    public SceneObject mask = null!;
    public SceneObject reached = null!;
    public SceneObject ani = null!;

    public override void UpdateViews(RecyclerBaseModel model)
    {
        var data = (PetEvolvePrefabModel)model;
        var isReached = data.star >= data.table.StarLv;
        // A pet with 2 stars lights the row of star 3.
        card.Picture = Stage.Pictures.Find(data.table.StarLv == data.star + 1 ? "ui/card-lit" : "ui/card");
        desc.SetText(Utils.Table.Load<DREquipmentEff>(data.table.EffectId)!.Desc);
        limit.SetText("Pets_LevelLimit", data.table.MaxLv);
        (mask.Active, reached.Active) = (!isReached, isReached);
        (ani.Active, data.isUpStar) = (data.isUpStar, false);
        // The row of star 3 fills pictures 0 to 2, bright when reached and dark otherwise; the
        // rest stay empty.
        foreach (var (index, star) in starimg.Index())
            star.Picture = Stage.Pictures.Find(index >= data.table.StarLv ? "ui/star-empty" : isReached ? "ui/star" : "ui/star-night");
    }
}
